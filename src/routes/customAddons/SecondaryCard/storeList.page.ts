import { defineLedger } from '@/modules/ledger/defineLedger'
import type { PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import { nearPlace } from '@/utils/place/nearPlace'
import { secondaryCardApi } from './api'
import { storeRow } from './storeRow'

/** The stores where a card can be used. */
export default withQuery({ secondary_card_id: 0, order_no: '' }, (card) =>
  defineLedger({
    title: '适用门店',
    list: (page: PageQuery) =>
      secondaryCardApi.stores({ ...page, ...nearPlace(), id: card.secondary_card_id }),
    limit: 10,
    // Choosing who serves locates the phone: what was told before is no distance from there.
    reload: 'list',
    row: (store) => storeRow(store, card),
  }),
)

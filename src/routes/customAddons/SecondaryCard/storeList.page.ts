import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { nearPlace } from '@/utils/place/nearPlace'
import { secondaryCardApi } from './api'
import { storeRow } from './storeRow'

/** The stores where a card can be used. */
export default withQuery({ secondary_card_id: 0, order_no: '' }, (card) =>
  defineLedger({
    title: '适用门店',
    list: secondaryCardApi.stores,
    query: { ...nearPlace(), id: card.secondary_card_id },
    limit: 10,
    row: (store) => storeRow(store, card),
  }),
)

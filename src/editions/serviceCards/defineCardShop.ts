import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { Endpoint } from '@/utils/server/contract'
import type { CardOnSale } from './records'
import SaleCard from './SaleCard.vue'

/** The cards that an add-on sells; each opens `cardDetail` beside the list. */
export const defineCardShop = (
  list: Endpoint<PageQuery & { name?: string }, PageList<CardOnSale>>,
  share?: (card: CardOnSale) => unknown,
) =>
  defineLedger({
    title: '次卡专区',
    list,
    limit: 10,
    filters: [{ kind: 'search', placeholder: '请输入卡名', query: (name: string) => ({ name }) }],
    key: ({ id }) => id,
    row: (card) =>
      h(SaleCard, {
        card,
        share: share && (() => share(card)),
        onClick: () => openPage('./cardDetail', { id: card.id }),
      }),
  })

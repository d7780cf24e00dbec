import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { businessCardApi } from './api'
import CardRow from './CardRow.vue'
import { departmentFilter } from './departmentFilter'
import type { CardEdition } from './editions'
import OwnCardBar from './OwnCardBar.vue'

/** The cards of the organisation. */
export const defineCardList = ({ home }: CardEdition) =>
  defineLedger({
    title: '名片夹',
    info: businessCardApi.departments,
    // Whether somebody has a card is known only then.
    panel: ({ is_create }) =>
      is_create === undefined ? undefined : h(OwnCardBar, { home, isCreated: is_create === 1 }),
    list: businessCardApi.list,
    filters: departmentFilter,
    limit: 10,
    key: ({ id }) => id,
    row: (card) => h(CardRow, { card, home }),
    emptyText: '暂时没有更多名片',
    reload: 'show',
  })

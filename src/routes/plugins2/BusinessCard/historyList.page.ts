import { h } from 'vue'
import { businessCardApi } from '@/editions/businessCards/api'
import CardRow from '@/editions/businessCards/CardRow.vue'
import { businessCard } from '@/editions/businessCards/editions'
import { defineLedger } from '@/modules/ledger/defineLedger'

export default defineLedger({
  title: '我浏览过的名片',
  list: businessCardApi.history,
  limit: 10,
  key: ({ id }) => id,
  row: (card) => h(CardRow, { card, home: businessCard.home }),
  emptyText: '还没有浏览过名片',
  reload: 'list',
})

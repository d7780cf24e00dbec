import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { familyCardApi } from '../api'
import CardUsage from './CardUsage.vue'

export default withQuery({ id: 0 }, (card) =>
  defineLedger({
    title: '使用记录',
    list: familyCardApi.usages,
    query: card,
    filters: [{ kind: 'month', query: (month) => ({ month }) }],
    row: (usage) => h(CardUsage, { usage }),
    emptyText: '暂无使用记录',
  }),
)

import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import PersonLine from '@/modules/records/PersonLine.vue'
import RecordTable from '@/modules/records/RecordTable.vue'
import { recommenApi } from './api'
import RecommendTabs from './RecommendTabs.vue'
import { withUnit } from '@/modules/records/recordParts'

export default defineLedger({
  title: '推荐有奖',
  panel: () => h(RecommendTabs),
  list: recommenApi.ranking,
  rows: (people) =>
    h(RecordTable, {
      heads: ['排名', '用户', '推荐新人'],
      rows: people.map(({ rank, num, ...person }) => [rank, h(PersonLine, { person }), withUnit(num, '人')]),
    }),
})

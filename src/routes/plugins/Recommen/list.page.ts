import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import ActivityCard from './ActivityCard.vue'
import { recommenApi } from './api'
import RecommendTabs from './RecommendTabs.vue'

export default defineLedger({
  title: '推荐有奖',
  panel: () => h(RecommendTabs),
  list: recommenApi.activities,
  row: (activity) => h(ActivityCard, { activity }),
})

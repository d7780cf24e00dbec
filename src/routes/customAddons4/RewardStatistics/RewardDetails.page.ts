import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { ListType, rewardStatisticsApi } from './api'
import RewardItem from './RewardItem.vue'

/** `current` is the tab that the reward stands under: 0 isn't settled yet. */
export default withQuery({ current: 0, rId: 0 }, ({ current, rId }) =>
  defineLedger({
    title: '奖励详情',
    list:
      current === 0 ? rewardStatisticsApi.getUnSettlementOrderList : rewardStatisticsApi.getRewardOrderList,
    query: { r_id: rId, list_type: ListType.rewards },
    limit: 10,
    row: (item) => h(RewardItem, { item, isSettled: current !== 0 }),
  }),
)

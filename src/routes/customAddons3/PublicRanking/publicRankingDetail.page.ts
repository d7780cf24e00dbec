import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import { keepDecimal } from '@/utils/values/money'
import { publicRankingApi, RankingListType } from './api'
import RankingProgressInfo from './RankingProgressInfo.vue'

export default withQuery({}, () => {
  /** Without its settings the page only lacks the way to the exchange. */
  const setting = useLoad(() => publicRankingApi.getPublicRankingConfig(), {
    immediate: false,
    isPart: true,
  })

  return defineLedger({
    title: '详情',
    async info() {
      const [member] = await Promise.all([publicRankingApi.getPublicRankingMemberInfo(), setting.load()])
      return member
    },
    head: ({ total_rewards = 0, remaining_equity_value = 0 }) => ({
      person: false,
      figures: [
        { title: '获得奖励', value: keepDecimal(total_rewards) },
        { title: '权益值', value: keepDecimal(remaining_equity_value) },
      ],
      lines: setting.data?.equity_exchange_enabled
        ? [{ name: '权益转出', opens: './equityTransferOut' }]
        : [],
    }),
    tabs: ({ total_ranking_orders, queueing_counts, issuing_counts, complete_counts }) =>
      [
        { name: '全部', count: total_ranking_orders, type: RankingListType.all },
        { name: '排队中', count: queueing_counts, type: RankingListType.queueing },
        { name: '发放中', count: issuing_counts, type: RankingListType.issuing },
        { name: '已完成', count: complete_counts, type: RankingListType.complete },
      ].map(({ name, count = 0, type }) => ({ name: `${name} ${count}`, query: { type } })),
    list: publicRankingApi.getPublicRankingDetail,
    limit: 10,
    emptyText: '您还没有参加活动哦~',
    row: (schedulingDetail) =>
      h(RankingProgressInfo, {
        schedulingDetail,
        onClick: () => openPage('./schedulingDetail', { id: schedulingDetail.id }),
      }),
  })
})

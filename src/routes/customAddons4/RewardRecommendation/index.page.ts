import { handleTime } from '@/utils/values/dates'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { orderedGoods } from '@/modules/records/recordParts'
import { rewardRecommendationApi, SettlementStatus } from './api'

export default defineLedger({
  title: '推荐奖励',
  info: rewardRecommendationApi.getUserInfo,
  whenOff: 'notice',
  head: (info) => ({
    figures: [
      { title: '待结算', value: info.unsettled_score },
      { title: '已结算', value: info.score },
    ],
  }),
  tabs: [
    {
      name: '待结算',
      query: { settlement_status: SettlementStatus.pending },
      caption: (info) => `当前单笔奖励最高可得：${info.max_price || '--'}积分`,
    },
    { name: '已结算', query: { settlement_status: SettlementStatus.settled } },
  ],
  list: rewardRecommendationApi.getListData,
  limit: 5,
  reload: 'show',
  row: ({ order_no, score, user, order }) => ({
    ...orderedGoods({ ...order, order_no, user }),
    lines: {
      商品实付款: order ? order.goods_price || 0 : '',
      奖励积分: score || 0,
      下单时间: handleTime(order?.created_at),
    },
  }),
})

import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { qrCodeQueueApi, QrQueueRewardType } from '../../api'

export default defineLedger({
  title: '奖励明细',
  info: qrCodeQueueApi.getUserInfo,
  head: ({ total_commission, total_coupons }) => ({
    person: false,
    figures: [
      { title: '累计获得佣金', value: total_commission || 0 },
      { title: '累计获得优惠券', value: total_coupons || 0 },
    ],
  }),
  list: qrCodeQueueApi.getRewardList,
  query: { title: '' },
  limit: 10,
  filters: [{ kind: 'search', placeholder: '请输入活动名称', query: (title) => ({ title }) }],
  row: ({ exit_reward_type, exit_reward, coupon_name, ...reward }) => ({
    ...(exit_reward_type === QrQueueRewardType.commission
      ? { title: '奖励金额', amount: { text: `+${exit_reward || 0}`, tone: 'good' as const } }
      : { title: '奖励优惠券', amount: { text: coupon_name || '--' } }),
    lines: {
      所属活动: reward.activity_title || '--',
      奖励时间: handleTime(reward.created_at),
      奖励类型: reward.award_type_text || '--',
    },
  }),
})

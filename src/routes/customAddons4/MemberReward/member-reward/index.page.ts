import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, signed } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { IsSettle, memberRewardApi } from '../api'

const buyerText = (buyer?: { nickname?: string; id?: number } | null) =>
  buyer ? `${buyer.nickname ?? ''} ID:${buyer.id ?? ''}` : ''

export default defineLedger({
  title: '会员奖励',
  info: async () => (await memberRewardApi.summary())?.info ?? {},
  whenOff: 'notice',
  head: (info) => ({
    person: personOf(info, info.level_name),
    figures: [
      { title: '已结算', value: info.total_money },
      { title: '待结算', value: info.frozen_money },
    ],
  }),
  tabs: [
    { name: '已结算', query: { is_settle: IsSettle.settled } },
    { name: '待结算', query: { is_settle: IsSettle.pending } },
  ],
  list: memberRewardApi.rewards,
  row: ({ award_text, money, created_at, order_info }) => ({
    title: `奖励类型: ${award_text ?? ''}`,
    amount: signed('add', money),
    lines: {
      订单编号: order_info?.order_no ?? '',
      下单用户: buyerText(order_info?.base_user),
      下单时间: handleTime(created_at),
    },
  }),
})

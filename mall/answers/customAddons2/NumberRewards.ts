import { numberRewardsApi } from '@/routes/customAddons2/NumberRewards/api'
import { answer } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/teamOrders'
import type { TeamOrder } from '../../stock/teamOrders'

sample('/customAddons2/NumberRewards/numberRewards', {}, { title: '佣金奖励' })

const reward = ({ cents }: TeamOrder) => perCent(cents, 6)

answer(numberRewardsApi.getNumberRewards, (_, visit) => {
  const orders = teamOrdersOf(visit)
  const settled = sumOf(
    orders.filter(({ isSettled }) => isSettled),
    reward,
  )
  const total = sumOf(orders, reward)
  return {
    frozen_commission: priceText(total - settled),
    commission: priceText(settled),
    total_commission: priceText(total),
  }
})

answer(numberRewardsApi.getNumberRewardsList, ({ status, ...page }, visit) => {
  const orders = teamOrdersOf(visit).filter(
    ({ isSettled }) => !status || isSettled === (status === 'settled'),
  )
  return paged(
    orders.map((order) => ({
      orderUser: { ...order.buyer, level_text: order.buyer.level_name },
      settlement_status: Number(order.isSettled),
      settlement_status_text: order.isSettled ? '已结算' : '未结算',
      order_no: order.no,
      orderDetail: { goods_price: priceText(order.cents) },
      money: priceText(reward(order)),
      order: { pay_time_text: timeText(order.at) },
    })),
    page,
  )
})

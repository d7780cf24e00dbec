import { equalSubsidyApi, SettleFilter } from '@/routes/customAddons2/EqualSubsidy/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/teamOrders'
import type { TeamOrder } from '../../stock/teamOrders'

sample('/customAddons2/EqualSubsidy/index', {}, { title: '平级补贴' })

const commission = ({ cents }: TeamOrder) => perCent(cents, 5)
const score = ({ cents }: TeamOrder) => Math.floor(cents / 1000)

answer(equalSubsidyApi.getEqualInfo, (_, visit) => {
  const settled = teamOrdersOf(visit).filter(({ isSettled }) => isSettled)
  const unsettled = teamOrdersOf(visit).filter(({ isSettled }) => !isSettled)
  return {
    total_commission: priceText(sumOf(settled, commission)),
    total_score: sumOf(settled, score),
    total_digital: '0.00',
    total_unsettle_commission: priceText(sumOf(unsettled, commission)),
    total_unsettle_score: sumOf(unsettled, score),
    total_unsettle_digital: '0.00',
  }
})

answer(equalSubsidyApi.getEqualList, ({ settle_status, ...page }, visit) => {
  const filter = Number(settle_status)
  const orders = teamOrdersOf(visit).filter(
    ({ isSettled }) => filter === SettleFilter.all || isSettled === (filter === SettleFilter.settled),
  )
  return paged(
    orders.map((order) => ({
      order_no: order.no,
      settle_status: Number(order.isSettled),
      settle_status_text: order.isSettled ? '已结算' : '未结算',
      commission: priceText(commission(order)),
      score: score(order),
      digital: '0.00',
      reward_type_text: order.buyer.level_name,
      source_text: `${order.buyer.nickname}的订单`,
      created_at: Math.floor(order.at / 1000),
    })),
    page,
  )
})

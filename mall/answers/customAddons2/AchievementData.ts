/*
 * Sums purchases within the asked dates, for the visitor and for two tiers of customers. The
 * visitor's own figure comes from paid orders in the order store, the others from the orders each
 * customer carries. The second call breaks the first tier down by customer.
 */
import { achievementDataApi } from '@/routes/customAddons2/AchievementData/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { orders } from '../../stock/orders/orders'
import { isWithin } from '../../stock/people/teamFigures'
import { sumOf } from '../../stock/people/teamOrders'
import { briefly } from '../../stock/people/people'

sample('/customAddons2/AchievementData/index', {}, { title: '业绩数据' })

answer(achievementDataApi.getUserData, ({ start, end }, visit) => {
  // The test reads a moment from a field called at, which customer orders have; the visitor's own
  // orders keep it in paidAt and have to be wrapped first.
  const isAsked = isWithin({ startDate: start, endDate: end })
  const own = visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .filter(({ paidAt }) => isAsked({ at: paidAt }))
  // Each tier is summed alone, so the team figure does not contain the second tier.
  const boughtBy = (tier: 1 | 2) =>
    priceText(
      sumOf(
        customersOf(visit, tier).flatMap((customer) => customer.orders.filter(isAsked)),
        ({ cents }) => cents,
      ),
    )
  return {
    person_achievement: priceText(sumOf(own, ({ price }) => price.total)),
    team_achievement: boughtBy(1),
    small_area_achievement: boughtBy(2),
  }
})

answer(achievementDataApi.getCapitalList, ({ start, end, ...page }, visit) =>
  paged(
    customersOf(visit, 1).map((customer) => ({
      user: { ...briefly(customer), level_name: customer.level_name },
      total_achievement: priceText(
        sumOf(customer.orders.filter(isWithin({ startDate: start, endDate: end })), ({ cents }) => cents),
      ),
    })),
    page,
  ),
)

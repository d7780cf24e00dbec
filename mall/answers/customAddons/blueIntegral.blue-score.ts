/*
 * Answers the list of point changes, made from the visitor's team orders, together with their
 * balance.
 */
import { blueScoreApi } from '@/routes/customAddons/blueIntegral/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/blueIntegral/index', {}, { title: '蓝色积分', as: 'promoter' })

answer(blueScoreApi.changes, (page, visit) => {
  const changes = teamOrdersOf(visit).map((order, index) => {
    // Every fourth change is a purchase that was paid with points.
    const isGain = index % 4 !== 3
    // An order of 20000 cents brings 2000 as a gain but takes 1000 as a payment.
    return { order, isGain, cents: perCent(order.cents, isGain ? 10 : 5) }
  })
  // The total is summed over all changes before paging, so it is the same on every page. Gains of
  // 1000, 2000 and 3000 and a payment of 500 leave 5500 cents.
  return {
    total_integral: priceText(sumOf(changes, ({ isGain, cents }) => (isGain ? cents : -cents))),
    from_type: { '1': '消费赠送', '2': '积分抵扣' },
    ...paged(
      changes.map(({ order, isGain, cents }) => ({
        from_type: isGain ? '1' : '2',
        change_type: isGain ? 'add' : 'sub',
        change_num: `${isGain ? '+' : '-'}${priceText(cents)}`,
        order_no: order.no,
        created_at: order.time,
      })),
      page,
    ),
  }
})

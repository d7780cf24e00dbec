/*
 * Answers the product selection pages: the commission earned on team orders and the list of bound
 * goods. Summary and reward list both read `commission`, while the goods list is cut from the
 * front of the catalogue.
 */
import { productSelectorApi, RewardFilter } from '@/routes/customAddons/ProductSelector/api'
import { answer } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/ProductSelector/index', {}, { title: '选品奖励', as: 'promoter' })
sample('/customAddons/ProductSelector/bindProduct', {}, { as: 'promoter' })

/**
 * Two per cent of the order's cents, so 15000 cents earn 300.
 */
const commission = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 2))

answer(productSelectorApi.summary, (_, visit) => {
  const { unsettled, settled, total } = commission.sums(visit)
  return {
    settlement_time: '订单完成14天后',
    frozen_commission: unsettled,
    commission: settled,
    total_commission: total,
  }
})

answer(productSelectorApi.rewards, ({ type, ...page }, visit) =>
  paged(
    commission.records(visit, type, RewardFilter).map((order, index) => ({
      id: index + 1,
      order: { order_no: order.no },
      settlement_time_text: timeText(order.settlesAt),
      reward_money: order.amount,
      settlement_status: Number(order.isSettled),
      settlement_status_text: order.status_text,
    })),
    page,
  ),
)

/**
 * Used both as the reported total and as the cut of the list. The two agree as long as the
 * catalogue has at least twelve goods.
 */
const bound = 12

answer(productSelectorApi.goodsTotal, () => ({ total: bound }))

// Dates and numbers are derived from the position: the first item dates from three days ago, the
// second from six, and the sixth (index 5) gets 35 % 31 = 4.
answer(productSelectorApi.goods, (page, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({})
      .slice(0, bound)
      .map((goods, index) => ({
        created_at_text: timeText(visit.now - (index + 1) * 3 * dayMs),
        goods: { cover_pic: goods.gallery[0], goods_name: goods.name, price: priceText(goods.price) },
        statistics: { num: (index * 7) % 31 },
      })),
    page,
  ),
)

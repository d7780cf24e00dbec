import { directBonusApi } from '@/routes/customAddons/DirectBonus/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/teamOrders'
import type { TeamOrder } from '../../stock/teamOrders'

sample('/customAddons/DirectBonus/directBonus', {}, { title: '直推奖' })

const bonus = ({ cents }: TeamOrder) => perCent(cents, 10)

answer(directBonusApi.getBonusInfo, (_, visit) => {
  const orders = teamOrdersOf(visit)
  const settled = sumOf(
    orders.filter(({ isSettled }) => isSettled),
    bonus,
  )
  const total = sumOf(orders, bonus)
  return {
    is_enable: 1,
    frozen_money: priceText(total - settled),
    money: priceText(settled),
    total_money: priceText(total),
  }
})

answer(directBonusApi.getBonusList, ({ status, ...page }, visit) => {
  const orders = teamOrdersOf(visit).filter(
    ({ isSettled }) => !status || isSettled === (status === 'settled'),
  )
  return paged(
    orders.map((order) => ({
      user: order.buyer,
      settlement_status: Number(order.isSettled),
      goods_name: order.goods.map(({ goods_name }) => goods_name).join('、'),
      goods_price: priceText(order.cents),
      money: priceText(bonus(order)),
      order_no: order.no,
      created_at: Math.floor(order.at / 1000),
    })),
    page,
  )
})

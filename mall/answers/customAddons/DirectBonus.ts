import { directBonusApi } from '@/routes/customAddons/DirectBonus/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/DirectBonus/directBonus', {}, { title: '直推奖' })

const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 10))

answer(directBonusApi.getBonusInfo, (_, visit) => {
  const { settled, unsettled, total } = bonus.sums(visit)
  return { is_enable: 1, frozen_money: unsettled, money: settled, total_money: total }
})

answer(directBonusApi.getBonusList, ({ status, ...page }, visit) =>
  paged(
    bonus.records(visit, status, { settled: 'settled', unsettled: 'unsettled' }).map((order) => ({
      user: { ...order.buyer, mobile: order.mobile },
      settlement_status: Number(order.isSettled),
      goods_name: order.goods_name,
      goods_price: order.price,
      money: order.amount,
      order_no: order.no,
      created_at: order.seconds,
    })),
    page,
  ),
)

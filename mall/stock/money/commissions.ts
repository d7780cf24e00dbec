import { CommissionList } from '@/utils/api/records/promotion'
import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { isDistributor } from '../people/distributors'
import { commissionOf, perCent, teamOrdersOf } from '../people/teamOrders'

/** What the purchases of friends have brought in, settled or not, as programmes list it. */
export function commissionsOf(visit: Visit, type: CommissionList | string) {
  if (!isDistributor(visit)) return []
  const isSettled = Number(type) === CommissionList.settled
  return teamOrdersOf(visit)
    .filter((order) => order.isSettled === isSettled)
    .map((order, index) => ({
      goods_name: order.goods.map(({ goods_name }) => goods_name).join('、'),
      goods_price: priceText(order.cents),
      change_num: priceText(commissionOf(order)),
      order_no: order.no,
      source_text: '直推佣金',
      // Now and then a commission comes in parts.
      ...(index % 4 === 1 && {
        is_regular_bonus: 1,
        regular_bonus_freeze_commission: priceText(perCent(commissionOf(order), 60)),
        regular_bonus_unfreeze_commission: priceText(commissionOf(order) - perCent(commissionOf(order), 60)),
      }),
    }))
}

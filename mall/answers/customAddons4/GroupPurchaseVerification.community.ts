/*
 * Lets the head of a community pickup point sign off orders by their code and look through those
 * already signed. pointOf decides who may do so and supplies the orders. signReceive checks
 * permission, code, earlier signing and state in that order, and only then changes the order;
 * getSignList reads the signing time.
 */
import { NoPickup } from '@/modules/writeOff/noPickup'
import { groupPurchaseVerificationApi as signApi } from '@/routes/customAddons4/GroupPurchaseVerification/api'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { answer, refuse } from '../../engine'
import { dayText, isBetween, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { pointOf } from '../../stock/shops/communityPoint'

sample('/customAddons4/GroupPurchaseVerification/index', {}, { title: '团购核销' })
sample('/customAddons4/GroupPurchaseVerification/list', {}, { title: '团购核销记录' })

answer(signApi.checkPermission, (_, visit) =>
  pointOf(visit) ? { has_permission: 1 } : { has_permission: 0, message: '您还不是自提点团长，暂无核销权限' },
)

/** The clerks' page sends the code as `order_no`, the office of the point as `order_id`. */
interface Scanned {
  order_no?: string
  order_id?: string
}

answer(signApi.signReceive, ({ order_no, order_id }: Scanned, visit) => {
  // The type goes along with the message, telling the reasons for a refusal apart.
  const refused = (msg: string, type: number) => refuse(msg, 1, { type })
  const point = pointOf(visit) ?? refused('暂无核销权限', NoPickup.notClerk)
  const code = order_no ?? order_id
  // A code of TG and digits has the right form but matches no order of this point; any other form
  // counts as unreadable.
  const order =
    point.orders.find(({ no }) => no === code) ??
    (/^TG\d+$/.test(code ?? '')
      ? refused('订单不存在', NoPickup.noOrder)
      : refused('无法识别该核销码', NoPickup.unreadable))
  // Tested before the status, so a second scan is told that the order was already signed.
  if (order.signedAt) refuse('该订单已核销')
  if (point.statusOf(order) !== OrderStatus.shipped || order.shipping !== ShippingType.pickup)
    refused('该订单不在待自提状态', NoPickup.noOrder)
  point.sign(order, visit.user)
  visit.msg = '核销成功'
  return null
})

answer(signApi.getSignList, ({ order_no, start_date, end_date, ...page }, visit) => {
  const point = pointOf(visit)
  // Unsigned orders drop out first, so the date test and the sort have a time to work with.
  const found = (point?.orders ?? [])
    .filter(
      ({ no, signedAt }) =>
        signedAt && no.includes(order_no) && isBetween(dayText(signedAt), start_date, end_date),
    )
    .sort((a, b) => b.signedAt - a.signedAt)
  return paged(
    found.map(({ no, goods, num, signedAt }) => ({
      order_no: no,
      goods_list: [{ pic_url: goods.gallery[0], goods_name: goods.name, goods_attr_name: '标准装', num }],
      sign_time: timeText(signedAt),
      head_name: point?.settings.store_name,
    })),
    page,
  )
})

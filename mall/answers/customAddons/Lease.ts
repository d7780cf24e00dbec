import { leaseApi } from '@/editions/lease/leaseApi'
import { answer } from '../../engine'
import { orders } from '../../stock/orders/orders'
import { create, preview } from '../trade'

answer(leaseApi.order.preview, (request, visit) => ({
  ...preview(request, visit),
  shipping_type: 1,
  shipping_type_list: { 1: '快递配送' },
  comconfirm_content: '购买本商品可获得一次活动参与权益，是否参与？',
}))
answer(leaseApi.order.create, create)
answer(leaseApi.order.close, ({ order_id }, visit) => {
  const book = visit.of(orders)
  for (const id of order_id) book.cancel(book.own(visit.user.user_id, id))
  return null
})
answer(leaseApi.account, () => ({ num: 1 }))

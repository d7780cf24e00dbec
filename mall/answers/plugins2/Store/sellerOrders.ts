import { sellerOrderApi, sellerRefundApi } from '@/routes/plugins2/Store/adminOrder/api'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orderById } from '../../../stock/orders/orderBook'
import { isWanted, orderRecord, sellerRecord, sellerTexts } from '../../../stock/orders/orderReplies'
import { orders } from '../../../stock/orders/orders'
import { carriers } from '../../../stock/orders/parcels'
import { refunds } from '../../../stock/orders/refunds'
import { staff } from '../../../stock/people/staff'
import { answerSeller, refundTexts, soldRecord } from '../../refunds'

const asStaff = { staff: 'store' } as const
sample('/plugins2/Store/adminOrder/list', { tabIndex: 2 }, { ...asStaff, title: '店铺订单' })
sample('/plugins2/Store/adminOrder/orderDetail', { id: 8 }, asStaff)
sample('/plugins2/Store/adminOrder/refundList', {}, asStaff)
sample('/plugins2/Store/admin/refundDetail', { id: 3 }, asStaff)
sample('/plugins2/Store/admin/refundDetail', { id: 4 }, asStaff)

answer(sellerOrderApi.list, ({ order_status, keyword, ...page }, visit) => {
  const store = staff.store.caller(visit)
  const { mall } = visit
  const all = mall.of(orders).ofStore(store.id)
  const count = (status: number) => all.filter((order) => isWanted(mall, order, status)).length
  const found = all.filter((order) => isWanted(mall, order, order_status, keyword))
  return {
    ...paged(
      found.map((order) => orderRecord(order, mall)),
      page,
    ),
    ...sellerTexts,
    mall_name: store.store_name,
    mall_logo: store.logo_img,
    // A state without orders is left out.
    stat_tab: [999, OrderStatus.unpaid, OrderStatus.paid, OrderStatus.shipped]
      .map((order_status) => ({ order_status, num: count(order_status) }))
      .filter(({ num }) => num),
  }
})

const ownOrder = (id: number | string, visit: Visit) =>
  orderById(visit.of(orders).ofStore(staff.store.caller(visit).id), id)

answer(sellerOrderApi.detail, ({ order_id }, visit) => ({
  ...sellerRecord(ownOrder(order_id, visit), visit.mall),
  ...sellerTexts,
}))
answer(sellerOrderApi.carriers, () => [...carriers])
answer(sellerOrderApi.send, ({ order_id, express, express_no }, visit) => {
  const waybill = express && express_no ? { carrier: express, number: express_no } : undefined
  visit.of(orders).send(ownOrder(order_id, visit), waybill)
  visit.msg = '发货成功'
  return null
})

// --- what comes back ---

function ownRefund(id: number | string, visit: Visit) {
  const store = staff.store.caller(visit)
  const found = visit.of(refunds).ofStore(store.id)
  return found.find((refund) => refund.id === Number(id)) ?? refuse('售后单不存在')
}

answer(sellerRefundApi.list, (page, visit) => {
  const store = staff.store.caller(visit)
  const cases = visit.of(refunds).ofStore(store.id)
  return {
    ...paged(
      cases.map((refund) => soldRecord(refund, visit)),
      page,
    ),
    mall_name: store.store_name,
    refund_status_text: refundTexts,
  }
})
answerSeller(sellerRefundApi, ownRefund)

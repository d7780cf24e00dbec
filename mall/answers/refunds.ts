/*
 * Answers refunds for both sides: shoppers ask, follow, withdraw and send goods back, while
 * sellers agree, refuse and take goods back. Several suppliers' pages use the same handlers,
 * registered in loops over their APIs. All changes go through the refunds store, and each handler
 * first finds the case among those of the caller. The two record functions then shape a case for
 * its reader. Calls that both sides share try the seller's cases first and fall back to the
 * shopper's own.
 */
import { refundApi } from '@/modules/refunds/refundApi'
import type { sellerRefundApi } from '@/routes/plugins2/Store/adminOrder/api'
import { juheShopRefundApi } from '@/routes/plugins/JuheShop/api'
import { krJuheRefundApi } from '@/routes/plugins/KrJuhe/api'
import { starChainRefundApi } from '@/routes/plugins/StarChain/api'
import { mallApi } from '@/utils/api'
import { dravikMerchant } from '@/utils/session/backOffices'
import { OrderStatus } from '@/utils/api/records/order'
import { RefundStatus, RefundType, type RefundRecord } from '@/utils/api/records/refund'
import { answer, refuse, type Visit } from '../engine'
import { priceText, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { buyerOf, orderRecord } from '../stock/orders/orderReplies'
import { orders } from '../stock/orders/orders'
import { carriers } from '../stock/orders/parcels'
import { paidFor, refundReasons, refunds, refundTypes, type Refund } from '../stock/orders/refunds'
import { staff } from '../stock/people/staff'
import { stores } from '../stock/shops/stores'

sample('/plugins/pages/refund/index', { order_detail_id: 300, shipping_status: 1 })
sample('/plugins/pages/refund/detail', { orderId: 200 })
sample('/plugins/pages/refund/detail', { orderId: 201 })
sample('/plugins/pages/refund/logistics-num', { id: 1 })
for (const supplier of ['KrJuhe', 'JuheShop', 'StarChain']) {
  const query = { order_detail_id: 300, shipping_status: 1 }
  sample(`/plugins/${supplier}/refund`, query)
  sample(`/plugins/${supplier}/refundSubmit`, { ...query, status: 2, reasonindex: 1 })
}

/**
 * The id may arrive as text from a page address, so it is made a number before the strict
 * comparison. A line that isn't in the order is refused.
 */
const lineOf = (order: Refund['order'], lineId: number | string, visit: Visit) =>
  orderRecord(order, visit.mall).detail.find(({ id }) => id === Number(lineId)) ?? refuse('商品不存在')

// --- asking for it ---

for (const source of [refundApi, krJuheRefundApi, juheShopRefundApi, starChainRefundApi]) {
  answer(source.toRefundSubmit, ({ order_detail_id }, visit) => {
    const { order, line } = visit.of(refunds).line(visit.user.user_id, order_detail_id)
    // Any status other than paid counts as having left; a request for returning goods is only
    // offered then.
    const hasLeft = visit.of(orders).statusOf(order) !== OrderStatus.paid
    // The price shown is what was paid for this line, which replaces the one in the order's
    // record. Keys of refundTypes come out as text and are made numbers before they are compared
    // with RefundType.
    return {
      goods_info: {
        ...lineOf(order, order_detail_id, visit),
        goods_price: priceText(paidFor(order, line)),
      },
      feedback_type: Object.entries(refundTypes)
        .map(([type, name]) => ({ type: Number(type), name, reason: refundReasons }))
        // What is done for somebody can't be sent back, and neither can goods that haven't left.
        .filter(({ type }) => type === RefundType.money || (hasLeft && !order.isService)),
      feedback_pick: [],
    }
  })
  answer(source.doRefundSubmit, (request, visit) => ({
    id: visit.of(refunds).ask(visit.user.user_id, request).id,
  }))
}

// --- requests that exist ---

export const refundTexts = {
  [RefundStatus.applied]: '待商家处理',
  [RefundStatus.agreed]: '商家已同意',
  [RefundStatus.returning]: '待商家收货',
  [RefundStatus.awaitingShipment]: '待商家发货',
  [RefundStatus.completed]: '售后完成',
  [RefundStatus.refused]: '商家已拒绝',
}

/**
 * Kept as JSON text because saler_address is a string in the record.
 */
const warehouse = JSON.stringify({
  name: '青禾售后',
  mobile: '13800000099',
  address: '浙江省杭州市余杭区仓前街道青禾仓库 2 号门',
})

/** A case as its shopper and its merchant see it. */
export function refundRecord(refund: Refund, visit: Visit): RefundRecord {
  // A withdrawn case has no status of its own. It is shown under refused with another text, so its
  // status must be refused for the label to be found, and the steps use the same replacement. The
  // return address is given only while the case is agreed, when goods are to be sent; in other
  // states it is empty.
  return {
    id: refund.id,
    type: refund.type,
    refund_status: refund.status,
    refund_status_map: refund.isWithdrawn ? { [RefundStatus.refused]: '已撤销' } : refundTexts,
    refund_price: priceText(refund.cents),
    num: refund.count,
    orderDetail: lineOf(refund.order, refund.lineId, visit),
    step: refund.steps.map(({ at, status, content }) => ({
      status,
      created_at: timeText(at),
      content: JSON.stringify(content),
    })),
    step_status_map: refund.isWithdrawn ? { ...refundTexts, [RefundStatus.refused]: '已撤销' } : refundTexts,
    saler_address: refund.status === RefundStatus.agreed ? warehouse : '',
  }
}

/** Sellers are told whose it is. */
export const soldRecord = (refund: Refund, visit: Visit): RefundRecord => ({
  ...refundRecord(refund, visit),
  order: { order_no: refund.order.no, ...buyerOf(refund.order, visit.mall) },
})

/** Shoppers are told with the goods line what they have asked for. */
function ownRecord(refund: Refund, visit: Visit): RefundRecord {
  // The type is taken out here, while sellers keep it through soldRecord.
  const { type: _, ...record } = refundRecord(refund, visit)
  return record
}

const { cancelRefund, refundCancel, refundDetail, refundTakeDelivery } = mallApi.order

// Each row also names the mall or store of its order, and the status texts are sent once beside
// the page.
answer(refundApi.list, (page, visit) => ({
  ...paged(
    visit
      .of(refunds)
      .ofUser(visit.user.user_id)
      .map((refund) => ({
        ...ownRecord(refund, visit),
        mall_name: orderRecord(refund.order, visit.mall).mall_name,
      })),
    page,
  ),
  refund_status_text: refundTexts,
}))
answer(refundDetail, (named, visit) => ownRecord(visit.of(refunds).find(visit.user.user_id, named), visit))

/** A case of the store that whoever calls runs, by either of their logins, where others have bought. */
function sold(id: number | string, visit: Visit) {
  const { mall, guest } = visit
  // With the merchant's session header the store comes from the staff login; otherwise it is the
  // store owned by the visiting user. Whoever has no store gets no cases.
  const own = visit.header(dravikMerchant.session.header)
    ? staff.dravik.caller(visit)
    : mall.of(stores).find(({ ownerId }) => ownerId === visit.user.user_id)
  const cases = own ? mall.of(refunds).ofStore(own.id) : []
  // Cases the guest bought themselves are left out, so that a seller who shops in their own store
  // is treated as the shopper there. Without a guest nothing is left out this way.
  return cases.find((refund) => refund.id === Number(id) && refund.order.userId !== guest?.user_id)
}

for (const call of [cancelRefund, refundCancel]) {
  answer(call, (named, visit) => {
    // The seller's case wins if there is one. Otherwise the case is looked up among the shopper's
    // own, with everything the request names, not only the id.
    visit.of(refunds).withdraw(sold(named.id, visit) ?? visit.of(refunds).find(visit.user.user_id, named))
    visit.msg = '已撤销'
    return null
  })
}
answer(refundTakeDelivery, (named, visit) => {
  // One call has two meanings: for a seller the returned goods have arrived, for a shopper the
  // goods sent to them have.
  const givenBack = sold(named.id, visit)
  if (givenBack) visit.of(refunds).takeBack(givenBack)
  else visit.of(refunds).takeDelivery(visit.of(refunds).find(visit.user.user_id, named))
  return null
})

// --- what sellers decide ---

type SellerCalls = Pick<typeof sellerRefundApi, 'detail' | 'agree' | 'refuse' | 'takeBack'>

/** `own` finds a case of the seller who calls. */
export function answerSeller(calls: SellerCalls, own: (id: number, visit: Visit) => Refund) {
  // Finding the case is left to own, which must not return for a case of another seller, since
  // nothing here checks it again. The two flags follow the status: an applied case can be
  // answered, a returning one taken back, and never both at once.
  answer(calls.detail, ({ id }, visit) => {
    const refund = own(id, visit)
    return {
      ...soldRecord(refund, visit),
      can_answer: refund.status === RefundStatus.applied ? 1 : 0,
      can_take_back: refund.status === RefundStatus.returning ? 1 : 0,
    }
  })
  answer(calls.agree, ({ id }, visit) => {
    visit.of(refunds).agree(own(id, visit))
    return null
  })
  answer(calls.refuse, ({ id, reason }, visit) => {
    visit.of(refunds).refuse(own(id, visit), reason)
    return null
  })
  answer(calls.takeBack, ({ id }, visit) => {
    visit.of(refunds).takeBack(own(id, visit))
    return null
  })
}

// --- goods on their way back ---

for (const source of [refundApi, juheShopRefundApi, starChainRefundApi]) {
  // Copied into a new array, so a change to the reply can't reach the shared list of carriers.
  answer(source.carriers, () => [...carriers])
  answer(source.sendBack, ({ id, express, express_no }, visit) => {
    // The case is searched among the visitor's own, so the id of somebody else's case doesn't lead
    // to it.
    visit.of(refunds).sendBack(visit.of(refunds).find(visit.user.user_id, { id }), express, express_no)
    return null
  })
}

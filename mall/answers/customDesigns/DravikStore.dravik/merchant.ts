/*
 * Answers the pages on which a store's own staff work: login, password, orders, refunds and the
 * codes of collected goods. Login turns an account and password into a token for the store. The
 * later calls get the store from staff.dravik.caller and look up orders, refunds and write-offs by
 * its id, not by one from the request. Replies come from shared record builders and are then
 * fitted to a store that delivers by itself.
 */
import {
  merchantClerkApi,
  merchantLoginApi,
  merchantOrderApi,
  merchantPasswordApi,
} from '@/routes/customDesigns/DravikStore/merchant/api'
import { OrderStatus, ShippingType, type OrderRecord } from '@/utils/api/records/order'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orderById } from '../../../stock/orders/orderBook'
import { buyerOf, orderRecord, sellerRecord, sellerTexts } from '../../../stock/orders/orderReplies'
import { orders, type Order } from '../../../stock/orders/orders'
import { clerkRecord, writeOffs } from '../../../stock/orders/writeOffs'
import { refunds } from '../../../stock/orders/refunds'
import { refuseLogin } from '../../../stock/people/callers'
import { staff } from '../../../stock/people/staff'
import { storeById, stores } from '../../../stock/shops/stores'
import { refundRecord, refundTexts, soldRecord } from '../../refunds'
import { staffPasswords } from '../../staffPasswords'

const merchant = '/customDesigns/DravikStore/merchant'
const asStaff = { staff: 'dravik' } as const
sample(`${merchant}/index`, {}, { ...asStaff, title: 'O2O商家管理' })
sample(`${merchant}/order/orderList`, { tabIndex: 3 }, asStaff)
sample(`${merchant}/order/orderDetail`, { id: 8, type: 'admin' }, asStaff)
sample(`${merchant}/order/orderDetail`, { id: 10, type: 'admin' }, asStaff)
sample(`${merchant}/WriteOff/index`, { type: 'admin', store_id: 1 }, asStaff)
sample(`${merchant}/WriteOff/index`, { tabIndex: 1 }, asStaff)
sample(`${merchant}/WriteOff/detail`, { id: 3 }, asStaff)

sample(`${merchant}/order/refundList`, {}, asStaff)
sample(`${merchant}/order/refundDetail`, { id: 3 }, asStaff)
sample(`${merchant}/order/refundDetail`, { id: 4 }, asStaff)
sample(`${merchant}/login`)
sample(`${merchant}/setting/index`, {}, asStaff)
sample(`${merchant}/setting/changePwd`, {}, asStaff)

// --- who works there ---

const isPassword = staffPasswords(merchantPasswordApi, (visit) => staff.dravik.caller(visit).shop_mobile)

answer(merchantLoginApi.login, ({ username, password }, visit) => {
  const store = visit.of(stores).find(({ account }) => account === username)
  // An unknown account and a wrong password end in the same refusal, so the reply does not tell
  // which it was. refuseLogin must not return, because the next line reads store.id.
  if (!store || !isPassword(username, password, visit)) refuseLogin()
  return { access_store_token: staff.dravik.tokenOf(store.id) }
})

// --- what is delivered ---

const listTexts = {
  order_status_list: {
    ...sellerTexts.order_status_list,
    [OrderStatus.paid]: '待配送',
    [OrderStatus.shipped]: '配送中',
    [OrderStatus.received]: '已送达',
    [OrderStatus.awaitingPickup]: '待自提',
  },
  shipping_type_list: { [ShippingType.pickup]: '到店自提', [ShippingType.local]: '同城配送' },
}

/** An O2O store delivers by itself, or has its goods collected. */
function merchantOrder<Record extends OrderRecord>(order: Order, record: Record) {
  // Only a paid order for collection gets the waiting status. A paid order for delivery stays
  // paid, which the list shows as '待配送', and an unpaid one for collection keeps its status.
  const isWaiting = order.isPickup && record.order_status === OrderStatus.paid
  return {
    ...record,
    order_status: isWaiting ? OrderStatus.awaitingPickup : record.order_status,
    shipping_type: order.isPickup ? ShippingType.pickup : ShippingType.local,
  }
}

/**
 * Stands for no narrowing. The filter looks for the wanted status in the pair of 999 and the
 * order's own, so 999 matches every row and another number only rows of that status. The
 * comparison is strict, so order_status must arrive as a number.
 */
const all = 999
answer(merchantOrderApi.list, ({ order_status, keyword = '', ...page }, visit) => {
  const { id } = staff.dravik.caller(visit)
  // Orders are converted before they are filtered, so the filter sees the statuses the page shows:
  // asking for paid orders leaves out those awaiting collection.
  const rows = visit
    .of(orders)
    .ofStore(id)
    .map((order) => ({
      ...merchantOrder(order, orderRecord(order, visit.mall)),
      ...buyerOf(order, visit.mall),
    }))
    .filter((order) => [all, order.order_status].includes(order_status) && order.order_no.includes(keyword))
  return { ...paged(rows, page), ...listTexts }
})

/**
 * The search runs over the orders of the caller's store alone, so the id of another store's order
 * finds nothing to show or deliver.
 */
const ownOrder = (id: number | string, visit: Visit) =>
  orderById(visit.of(orders).ofStore(staff.dravik.caller(visit).id), id)

answer(merchantOrderApi.detail, ({ id }, visit) => {
  const order = ownOrder(id, visit)
  const { latitude, longitude } = storeById(visit.mall, order.storeId)
  // The undefined below overrides the value that sellerRecord may have set, and an undefined field
  // drops out when the reply becomes JSON.
  return {
    order: {
      ...merchantOrder(order, sellerRecord(order, visit.mall)),
      payment_remaining_seconds: undefined,
      close_time: 30,
      dravik_store: { latitude, longitude },
    },
    payment_type_list: sellerTexts.payment_type_list,
    shipping_type_list: listTexts.shipping_type_list,
  }
})
answer(merchantOrderApi.takeDelivery, ({ id }, visit) => {
  const order = ownOrder(id, visit)
  const book = visit.of(orders)
  // One tap covers both steps. An order that is only paid has to be sent before it is received;
  // one already on its way goes straight to the receipt.
  if (book.statusOf(order) === OrderStatus.paid) book.send(order, undefined)
  book.receive(order)
  return null
})

// --- what comes back ---

const refundsOf = (visit: Visit) => visit.of(refunds).ofStore(staff.dravik.caller(visit).id)

answer(merchantOrderApi.refunds, (page, visit) => ({
  ...paged(
    refundsOf(visit).map((refund) => refundRecord(refund, visit)),
    page,
  ),
  refund_status_list: refundTexts,
}))
answer(merchantOrderApi.refund, ({ id }, visit) => {
  // The ids are compared strictly, and refuse throws, so found is a real refund from here on.
  const found = refundsOf(visit).find((refund) => refund.id === id) ?? refuse('售后单不存在')
  // soldRecord puts both text maps inside the refund, while the page wants them beside it.
  const { refund_status_map, step_status_map, ...refund } = soldRecord(found, visit)
  return { refund, refund_status_map, step_status_map }
})

// --- what is collected ---

answer(merchantClerkApi.writeOff, ({ clerk_code }, visit) => {
  const { id } = staff.dravik.caller(visit)
  if (!clerk_code) refuse('请输入预约码')
  // The store's id goes along with the code. The success message is set afterwards, so a write
  // that throws leaves none behind.
  visit.of(writeOffs).write(clerk_code, id)
  visit.msg = '核销成功'
  return null
})
answer(merchantClerkApi.log, (page, visit) => {
  const { id } = staff.dravik.caller(visit)
  return paged(visit.of(writeOffs).ofStore(id).map(clerkRecord), page)
})
answer(merchantClerkApi.record, ({ id }, visit) => {
  const store = staff.dravik.caller(visit)
  // As with orders, the store's id is part of the search, not only the id from the request.
  const found = visit.of(writeOffs).find(id, store.id)
  const { order_no, detail, pay_money, created_at, pay_time, mobile } = sellerRecord(found.order, visit.mall)
  // The fields below are laid over the clerk record. Only an order for collection has a code to
  // show; for others clerk_code is undefined.
  return {
    ...clerkRecord(found),
    detail,
    order: {
      pay_money,
      clerk_code: found.order.isPickup ? visit.of(writeOffs).codeOf(found.order) : undefined,
      created_at,
      pay_time,
    },
    user: { mobile },
    order_no,
    store_name: store.store_name,
    logo_img: store.logo_img,
  }
})

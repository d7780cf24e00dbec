import { addressText } from '@/modules/account/addresses'
import { clerkApi, type ClerkApi, type WriteOffOrder } from '@/modules/writeOff/api'
import { storeClerkApi } from '@/routes/plugins2/Store/writeoff/api'
import { answer, type Visit } from '../../../engine'
import { timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orderRecord } from '../../../stock/orders/orderReplies'
import type { Order } from '../../../stock/orders/orders'
import { staff } from '../../../stock/people/staff'
import { staffedStore } from '../../../stock/shops/stores'
import { clerkRecord, writeOffs } from '../../../stock/orders/writeOffs'

const asStaff = { staff: 'store' } as const
sample('/plugins2/Store/writeoff/index', { type: 'admin', store_id: 1 }, asStaff)
sample('/plugins2/Store/writeoff/index', { type: 'admin', tabIndex: 1 }, asStaff)
sample('/plugins2/Store/writeoff/detail', { type: 'admin', clerk_code: '21000010' }, asStaff)
sample('/plugins2/Store/writeoff/detail', { id: 3 })
sample('/plugins2/Store/writeoff/detail', { clerk_code: '11' })

function orderOf(order: Order, visit: Visit): WriteOffOrder {
  const record = orderRecord(order, visit.mall)
  return {
    id: order.id,
    logo_img: record.mall_logo,
    store_name: record.mall_name ?? '',
    detail: record.detail,
    pay_money: record.pay_money,
    clerk_code: order.isPickup ? visit.of(writeOffs).codeOf(order) : undefined,
    created_at: record.created_at,
    pay_time: record.pay_time ?? '',
    mobile: record.mobile,
    receiver_name: record.receiver_name,
    region_name: order.address && addressText(order.address),
  }
}

/** Clerks and the back office write off in a store: `storeOf` says in which, and turns others away. */
function answerClerks(api: ClerkApi, storeOf: (visit: Visit) => number) {
  answer(api.order, ({ clerk_code }, visit) =>
    orderOf(visit.of(writeOffs).waiting(clerk_code, storeOf(visit)), visit),
  )
  answer(api.writeOff, ({ clerk_code }, visit) => {
    visit.of(writeOffs).write(clerk_code, storeOf(visit))
    visit.msg = '核销成功'
    return null
  })
  answer(api.log, (page, visit) => {
    return paged(visit.of(writeOffs).ofStore(storeOf(visit)).map(clerkRecord), page)
  })
  answer(api.logOrder, ({ id }, visit) => {
    const { order, at } = visit.of(writeOffs).find(id, storeOf(visit))
    return { ...orderOf(order, visit), appointment_time: timeText(at) }
  })
}

answerClerks(storeClerkApi, (visit) => staff.store.caller(visit).id)
answerClerks(clerkApi, (visit) => {
  visit.of(writeOffs).caller(visit)
  return staffedStore
})

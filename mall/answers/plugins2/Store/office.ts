import {
  CashierPayStatus,
  storeAdminApi,
  storeLoginApi,
  type CashierLogRow,
} from '@/routes/plugins2/Store/admin/api'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, isBetween, priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { cashierOrders, type CashierOrder } from '../../../stock/money/cashierOrders'
import { demoPeople, people } from '../../../stock/people/people'
import { refuseLogin } from '../../../stock/people/callers'
import { staff } from '../../../stock/people/staff'
import { stores } from '../../../stock/shops/stores'
import { orderById } from '../../../stock/orders/orderBook'

const asStaff = { staff: 'store' } as const
sample('/plugins2/Store/admin/login')
sample('/plugins2/Store/admin/store', {}, { ...asStaff, title: '商家管理' })
sample('/plugins2/Store/admin/setting', {}, asStaff)
sample('/plugins2/Store/admin/cashierOrder', {}, asStaff)

answer(storeLoginApi.login, ({ username, password }, visit) => {
  const store = visit.of(stores).find(({ account }) => account === username)
  if (!store || password !== demoPeople.shopper.password) refuseLogin()
  return { access_store_token: staff.store.tokenOf(store.id) }
})

// --- the cashier's log ---

const all = 999

function payStatus({ paidAt, closedAt }: CashierOrder) {
  if (paidAt) return CashierPayStatus.paid
  return closedAt ? CashierPayStatus.closed : CashierPayStatus.unpaid
}

function logRow(order: CashierOrder, visit: Visit) {
  const { user_id, nickname, mobile, avatar_url } =
    visit.of(people).byId(order.userId) ?? refuse('用户不存在')
  return {
    id: order.id,
    order_no: order.no,
    pay_status: payStatus(order),
    pay_time: order.paidAt ? timeText(order.paidAt) : '',
    money: priceText(order.price.asked),
    pay_money: priceText(order.paidAt ? order.price.due : 0),
    user: { id: user_id, nickname, mobile, avatar_url },
  } satisfies CashierLogRow
}

answer(storeAdminApi.cashierLog, (query, visit) => {
  const { keyword = '', order_no = '', start_time, end_time, order_status = all } = query
  const { id } = staff.store.caller(visit)
  const rows = visit
    .of(cashierOrders)
    .ofStore(id)
    .filter(({ createdAt }) => isBetween(dayText(createdAt), start_time, end_time))
    .map((order) => logRow(order, visit))
    .filter(
      ({ user, pay_status, order_no: no }) =>
        [user.nickname, user.id, user.mobile].join(' ').includes(keyword) &&
        no.includes(order_no) &&
        [all, pay_status].includes(Number(order_status)),
    )
  return paged(rows, query)
})

answer(storeAdminApi.closeCashierOrder, ({ id }, visit) => {
  const book = visit.of(cashierOrders)
  book.close(orderById(book.ofStore(staff.store.caller(visit).id), id))
  return null
})

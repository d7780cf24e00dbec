/*
 * Lists the bookings at a service point, in tabs by whether they have been written off.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { servicePointApi } from '../api'

export default defineLedger({
  title: '预约订单',
  list: servicePointApi.point.orders,
  key: ({ id }) => id,
  tabs: [
    { name: '全部' },
    { name: '待核销', query: { status: 0 } },
    { name: '已核销', query: { status: 1 } },
  ],
  // The state shown follows from `underwrite_at`, not from the tab's `status`. An order has one
  // `orderDetail`, put into an array because `goods` takes a list.
  row: ({ user, orderDetail, order_no, ...told }) => ({
    person: personOf(user) ?? {},
    status: told.underwrite_at ? { text: '已核销', tone: 'good' } : { text: '待核销', tone: 'waiting' },
    goods: orderDetail && [orderDetail],
    lines: {
      订单编号: order_no,
      预约时间: told.reserve_at,
      备注: told.remark || undefined,
      核销时间: told.underwrite_at,
    },
  }),
})

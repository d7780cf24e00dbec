import type { OrderRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { defineEndpoints, get, type Sender } from '@/utils/server/contract'
import { defineOrderList } from './defineOrderList'
import { defineOrderPage } from './defineOrderPage'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

interface Ticket {
  id: number
  film: string
}
declare const send: Sender
const api = defineEndpoints(
  '',
  {
    orders: get<PageQuery & { state?: 0 | 1; keyword?: string }, PageList<OrderRecord> & { waiting: number }>(
      'orders',
    ),
    tickets: get<PageQuery & { state?: 0 | 1 }, PageList<Ticket>>('tickets'),
    ticket: get<{ id: number }, Ticket>('ticket'),
  },
  send,
)
const title = '订单'
const load = () => api.ticket({ id: 1 })
const order = ({ film }: Ticket) => ({ head: { name: film } })

defineOrderList({
  title,
  list: api.orders,
  search: '搜索订单',
  tabs: [{ name: '待付款', query: { state: 0 }, count: ({ waiting }) => waiting }],
})
defineOrderList({
  title,
  list: api.tickets,
  order,
  buttons: ({ film }, _, { state }) =>
    state === 1 ? [] : [{ key: 'pay', name: film, act: (_ticket, { changed }) => changed() }],
})

// @ts-expect-error: only the mall's own orders are drawn without being told how
defineOrderList({ title, list: api.tickets })
// @ts-expect-error: the same on their own page
defineOrderPage({ load })
// @ts-expect-error: the call knows no such state
defineOrderList({ title, list: api.orders, tabs: [{ name: '已付款', query: { state: 2 } }] })
// @ts-expect-error: the reply has no such count
defineOrderList({ title, list: api.orders, tabs: [{ name: '已付款', count: ({ paid }) => paid }] })
// @ts-expect-error: the call can't search
defineOrderList({ title, list: api.tickets, order, search: '搜索订单' })
// @ts-expect-error: only the mall's own orders share actions
defineOrderList({ title, list: api.tickets, order, buttons: () => [{ key: 'pay', name: '去支付' }] })
// @ts-expect-error: the record has no such field
defineOrderList({ title, list: api.tickets, order: ({ movie }) => ({ head: { name: movie } }) })
// @ts-expect-error: an order has no such part
defineOrderList({ title, list: api.tickets, order: ({ film }) => ({ head: { name: film }, state: film }) })
// @ts-expect-error: nor on its own page
defineOrderPage({ load, order: ({ film }) => ({ lines: { film }, state: film }) })

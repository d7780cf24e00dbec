import { askModal } from '@/platform/modal'
import { dollarsSymbol, noAmount } from '@/utils/values/money'
import { renewable } from '@/modules/cashier/trades'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import type { OrderButton } from '@/modules/orders/orderButtons'
import type { OrderListFrame } from '@/modules/orders/types'
import { told } from '@/utils/values/told'
import { filmOrderApi, FilmOrderStatus, type FilmOrderRow } from './api'

const all = -999

const cancel: OrderButton<FilmOrderRow> = {
  key: 'cancel',
  name: '取消订单',
  async act({ id }, { settle }) {
    if (await askModal({ content: '您确定要取消该订单吗？' })) await settle(filmOrderApi.cancel.reply({ id }))
  },
}
const pay: OrderButton<FilmOrderRow> = {
  key: 'pay',
  name: '去付款',
  look: 'main',
  async act({ id, total_pay_price }, { openCashier }) {
    const trade = await renewable(() => filmOrderApi.pay({ id }))
    openCashier({ ...trade, order_type: 'CordwynMovie' }, total_pay_price)
  },
}

const over: number[] = [FilmOrderStatus.cancelled, FilmOrderStatus.refunded, FilmOrderStatus.returned]
/** Only where unpaid orders are looked for is there something to do. */
const payableTabs: number[] = [all, FilmOrderStatus.unpaid]

/** A person's film tickets, for every list of orders that has them. */
export function defineFilmOrders(frame: Pick<OrderListFrame<object, object>, 'title' | 'type' | 'lists'>) {
  return defineOrderList({
    ...frame,
    list: filmOrderApi.list,
    tabs: [
      { name: '全部', query: { order_status: all } },
      { name: '待付款', query: { order_status: FilmOrderStatus.unpaid } },
      { name: '出票中', query: { order_status: FilmOrderStatus.ticketing } },
      { name: '已出票', query: { order_status: FilmOrderStatus.ticketed } },
      { name: '已完成', query: { order_status: FilmOrderStatus.done } },
    ],
    order: (order) => ({
      head: { name: order.order_sub_title },
      status: { text: order.status_text },
      goods: [{ goods_name: order.order_title, attr: order.order_desc, pic_url: order.order_pic_url }],
      total: { words: '总价：', amount: told`${order.total_pay_price}${dollarsSymbol()}` ?? noAmount },
    }),
    buttons: ({ status, is_pay }, _, { order_status = all }) =>
      !over.includes(status) && !is_pay && payableTabs.includes(order_status) ? [cancel, pay] : [],
    link: ({ id }) => `/customAddons1/Movie/order/detail?id=${id}`,
  })
}

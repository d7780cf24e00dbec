import { defineOrderList } from '@/modules/orders/defineOrderList'
import { askedBack } from '@/modules/orders/afterSales'
import { orderTotal, plainLine } from '@/modules/orders/mallOrder'
import { orderTabs } from '@/modules/orders/orderTabs'
import { miniMallOrderApi } from '../orderApi'
import { sellerButtons } from '../sellerButtons'

/** What others have bought of the member. */
export default defineOrderList({
  title: '我卖出的',
  list: miniMallOrderApi.sales,
  tabs: orderTabs,
  order: (order, { order_status_text, is_feedback_text }) => ({
    head: { name: order.receiver_name },
    status: { text: order_status_text?.[order.order_status] },
    goods: order.detail.map((line) => ({ ...plainLine(line), ...askedBack(line, is_feedback_text) })),
    total: orderTotal(order),
  }),
  buttons: sellerButtons,
  link: ({ id }) => `./buyerOrderDetail?id=${id}`,
})

import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderTabs } from '@/modules/orders/orderTabs'
import { buyerButtons } from '../buyerButtons'
import { miniMallOrderApi } from '../orderApi'

/** What the member has bought of others. */
export default defineOrderList({
  title: '我买到的',
  list: miniMallOrderApi.purchases,
  tabs: orderTabs,
  buttons: (order) => buyerButtons(order, true),
  link: ({ id }) => `./OrderDetail?id=${id}`,
})

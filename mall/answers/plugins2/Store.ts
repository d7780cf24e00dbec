/*
 * Answers for a store's staff who look through its orders, and for the page shown after payment.
 * The staff's store is taken from the caller and not from the request, and both order replies are
 * held to it. The payment replies start from a trade, which may join several orders, and combine
 * what the order book knows of them. Importing the Store modules, such as the config one, runs
 * their own answer calls.
 */
import { sellerOrderApi } from '@/routes/plugins2/Store/adminOrder/api'
import { payResultApi } from '@/routes/plugins2/Store/pay/api'
import { mallApi } from '@/utils/api'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { isWanted, orderRecord, orderTexts } from '../../stock/orderReplies'
import { orders } from '../../stock/orders'
import { staff } from '../../stock/staff'
import './Store/home'
import './Store/lists'
import './Store/config'
import './Store/goods'
import './Store/office'

sample('/plugins2/Store/adminOrder/list', { tabIndex: 2 }, { staff: 'store', title: '店铺订单' })
sample('/plugins2/Store/adminOrder/orderDetail', { id: 8 }, { staff: 'store' })

sample('/plugins2/Store/pay/paysuccess', { payCode: 1 })

answer(sellerOrderApi.list, ({ order_status, keyword, ...page }, visit) => {
  const store = staff.store.caller(visit)
  const { mall } = visit
  const all = mall.of(orders).ofStore(store.id)
  // Counts over all the store's orders without the keyword, so the numbers on the tabs stay the
  // same while someone searches.
  const count = (status: number) => all.filter((order) => isWanted(mall, order, status)).length
  // The status and the keyword both have to match here, and this is the list that gets paged.
  const found = all.filter((order) => isWanted(mall, order, order_status, keyword))
  return {
    ...paged(
      found.map((order) => orderRecord(order, mall)),
      page,
    ),
    order_status_list: orderTexts.order_status_text,
    shipping_type_list: orderTexts.shipping_type_text,
    mall_name: store.store_name,
    mall_logo: store.logo_img,
    // A state without orders is left out.
    stat_tab: [999, OrderStatus.unpaid, OrderStatus.paid, OrderStatus.shipped]
      .map((order_status) => ({ order_status, num: count(order_status) }))
      .filter(({ num }) => num),
  }
})

answer(sellerOrderApi.detail, ({ order_id }, visit) => {
  const { id } = staff.store.caller(visit)
  const order = visit.of(orders).find(order_id)
  // The order is found across the whole mall, so this comparison is what keeps staff from reading
  // another store's order. They get the answer that it doesn't exist, which doesn't reveal that it
  // does.
  if (order.storeId !== id) refuse('订单不存在')
  return { ...orderRecord(order, visit.mall), ...orderTexts }
})

answer(mallApi.Store.getCredit, ({ trade_id }, visit) => {
  const book = visit.of(orders)
  const trade = book.tradeById(trade_id)
  // The amount counts as paid only once the trade has a payment time; before that it is 0.
  return { pay_money: trade.paidAt ? priceText(book.totalOf(trade)) : '0', credit_money: '0' }
})
answer(payResultApi.order, ({ trade_id }, visit) => {
  const book = visit.of(orders)
  const left = book.tradeById(trade_id).orderIds.map((id) => book.secondsToPay(book.find(id)))
  // The order with the least time left sets the limit for the whole trade: with 600 and 240
  // seconds left, the reply is 240. The trade needs at least one order, as the minimum of an empty
  // list is Infinity.
  return { remaining_seconds: Math.min(...left) }
})

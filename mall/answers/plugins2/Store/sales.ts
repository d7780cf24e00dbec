import { salesListApi, storeSalesApi } from '@/routes/plugins2/Store/orderSales/api'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { orderById } from '../../../stock/orders/orderBook'
import {
  buyerOf,
  isWanted,
  orderRecord,
  sellerListTexts,
  sellerRecord,
  sellerTexts,
} from '../../../stock/orders/orderReplies'
import { orders, type Order } from '../../../stock/orders/orders'
import { people } from '../../../stock/people/people'
import { refunds, refundTypes } from '../../../stock/orders/refunds'
import { ownStore } from '../../../stock/shops/stores'
import { refundRecord, refundTexts, soldRecord } from '../../refunds'

const folder = '/plugins2/Store/orderSales'
sample(`${folder}/list`, {}, { title: '店铺销售' })
sample(`${folder}/list`, { tabIndex: 2 })
sample(`${folder}/search`)
sample(`${folder}/orderDetail`, { id: 8 })
sample(`${folder}/refundDetail`, { id: 3 })
sample(`${folder}/remark`, { remark: '"请放在前台"' })

const all = 999

/** What a shop assistant may look for. */
function searched(order: Order, type: string, visit: Visit) {
  const buyer = visit.of(people).byId(order.userId)
  const texts: Record<string, string | undefined> = {
    order_no: order.no,
    goods_name: order.price.lines.map(({ name }) => name).join(' '),
    nickname: buyer?.nickname,
    mobile: buyer?.mobile,
  }
  return texts[type] ?? ''
}

answer(salesListApi.ordersaleslist, (query, visit) => {
  const { order_status, keyword = '', search_type = 'order_no', ...page } = query
  const { mall } = visit
  const sold = mall.of(orders).ofStore(ownStore(visit).id)
  const inState = (status: number) => sold.filter((order) => isWanted(mall, order, status))
  const found = inState(order_status).filter((order) => searched(order, search_type, visit).includes(keyword))
  const { order_status_list: texts } = sellerListTexts
  return {
    ...paged(
      found.map((order) => ({ ...orderRecord(order, mall), ...buyerOf(order, mall) })),
      page,
    ),
    ...sellerListTexts,
    stat_tab: [
      { order_status: all, order_status_text: '全部', num: sold.length },
      ...([OrderStatus.unpaid, OrderStatus.paid, OrderStatus.shipped, OrderStatus.received] as const).map(
        (status) => ({ order_status: status, order_status_text: texts[status], num: inState(status).length }),
      ),
    ],
  }
})

answer(salesListApi.refundslist, ({ refund_status, ...page }, visit) => {
  const cases = visit.of(refunds).ofStore(ownStore(visit).id)
  const inState = (status: number | string) =>
    cases.filter((refund) => [all, refund.status].includes(Number(status)))
  return {
    ...paged(
      inState(refund_status).map((refund) => {
        const { id, orderDetail } = refundRecord(refund, visit)
        const { status: order_status, type: shipping_type, order } = refund
        return {
          id,
          orderDetail,
          order_status,
          shipping_type,
          ...buyerOf(order, visit.mall),
        }
      }),
      page,
    ),
    refund_status_list: refundTexts,
    refund_type_list: refundTypes,
    stat_tab: [
      { refund_status: all, refund_status_text: '全部', num: cases.length },
      ...Object.entries(refundTexts).map(([status, refund_status_text]) => ({
        refund_status: Number(status),
        refund_status_text,
        num: inState(status).length,
      })),
    ].filter(({ num }) => num),
  }
})

answer(storeSalesApi.order, ({ id }, visit) => {
  const order = orderById(visit.of(orders).ofStore(ownStore(visit).id), id)
  return { ...sellerRecord(order, visit.mall), ...sellerTexts }
})
answer(storeSalesApi.refund, ({ id }, visit) => {
  const cases = visit.of(refunds).ofStore(ownStore(visit).id)
  const found = cases.find((refund) => refund.id === id) ?? refuse('售后单不存在')
  return soldRecord(found, visit)
})

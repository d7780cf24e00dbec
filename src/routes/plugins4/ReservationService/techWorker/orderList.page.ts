import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { askAcceptance } from '@/modules/booking'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { openPage } from '@/platform/pages'
import { workerApi, workerFolder, WorkerOrderStatus, type WorkerOrder, type WorkerOrderQuery } from '../api'

const answer: OrderButton<WorkerOrder> = {
  key: 'answer',
  name: '确认订单',
  look: 'main',
  act: ({ id }, { settle }) =>
    askAcceptance(({ isAccepted, ...why }) =>
      settle(workerApi.answerOrder.reply({ id, is_accept: isAccepted ? 1 : 0, ...why })),
    ),
}
const writeOff: OrderButton<WorkerOrder> = {
  key: 'writeOff',
  name: '去核销',
  look: 'main',
  act: () => openPage(`${workerFolder}/masterWorker/writeOff`),
}
const buttons: Record<number, OrderButton<WorkerOrder>[]> = {
  [WorkerOrderStatus.awaitingAnswer]: [answer],
  [WorkerOrderStatus.awaitingService]: [writeOff],
}

/** An order that doesn't tell how far it is stands where its tab says. */
async function orders(query: WorkerOrderQuery) {
  const found = await workerApi.orders(query)
  return { ...found, list: found.list.map((order) => ({ ...order, status: order.status ?? query.status })) }
}

export default defineSellerOrders({
  title: '我的订单',
  list: orders,
  tabs: [
    { name: '全部' },
    { name: '待接单', query: { status: WorkerOrderStatus.awaitingAnswer } },
    { name: '待服务', query: { status: WorkerOrderStatus.awaitingService } },
    { name: '待验收', query: { status: WorkerOrderStatus.served } },
    { name: '已完成', query: { status: WorkerOrderStatus.done } },
  ],
  order: ({ orderDetail, service_start_at_text, ...order }) => ({
    head: { name: order.mall_name, logo: order.mall_logo },
    status: { text: order.status_text },
    goods: orderDetail && [orderDetail],
    lines: service_start_at_text
      ? { 预约时间: service_start_at_text, 本单收入: `￥${order.commission || '0.00'}` }
      : undefined,
  }),
  buttons: ({ status }) => buttons[status ?? 0] ?? [],
  // A write-off on the next page changes what is shown here.
  reload: 'show',
})

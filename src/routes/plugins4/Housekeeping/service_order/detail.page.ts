import { h } from 'vue'
import { ServiceStatus } from '@/modules/booking/orderApi'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { mallOrder, plainLine, saleTag } from '@/modules/orders/mallOrder'
import { withQuery } from '@/utils/page/withQuery'
import { reserveOrderApi, type ServiceOrder } from '../api'
import { servicePage, startOf } from '../serviceOrder'
import { useServiceButtons } from './useServiceButtons'
import ServicePlace from '../ServicePlace.vue'

const looks: Record<number, { icon: string; tips?: string }> = {
  [ServiceStatus.unpaid]: { icon: 'clock-o' },
  [ServiceStatus.paid]: { icon: 'calendar-o' },
  [ServiceStatus.booked]: { icon: 'underway-o', tips: '服务时请出示预约码' },
  [ServiceStatus.served]: { icon: 'passed', tips: '服务已完成，请确认验收' },
  [ServiceStatus.accepted]: { icon: 'smile-o', tips: '感谢您的信任' },
  [ServiceStatus.cancelled]: { icon: 'close', tips: '订单已关闭' },
}

function stateOf(order: ServiceOrder) {
  const { order_status: status, order_status_text, payment_remaining_seconds: closesIn, reserve } = order
  const isUnpaid = status === ServiceStatus.unpaid
  // Until the worker accepts it, a booked service is no more than paid.
  const isToBook = status === ServiceStatus.paid && reserve?.reserve_status === 0
  return {
    text: order_status_text?.[status],
    ...looks[status],
    ...(isToBook && { tips: '请预约服务时间' }),
    closesIn: isUnpaid ? closesIn : undefined,
  }
}

// After a payment it may be opened with several ids, of which each leads to the same visit.
export default withQuery({ id: '' }, ({ id }) => {
  const buttons = useServiceButtons(true)
  return defineOrderPage({
    title: '订单详情',
    load: () => reserveOrderApi.detail({ order_id: Number.parseInt(id) }),
    reload: 'show',
    order(order: ServiceOrder) {
      const { receiver, amounts, lines } = mallOrder(order)
      const { service_type_text, tech, reserve } = order
      return {
        status: stateOf(order),
        receiver: order.service_address ? undefined : receiver,
        goods: order.detail.map((line) => ({
          ...plainLine(line),
          tag: saleTag(order, order),
          opens: servicePage(order),
        })),
        lines: {
          服务方式: service_type_text,
          预约时间: startOf(order) || '暂未预约',
          服务人员: tech && { text: tech.name, avatar: tech.avatar },
          拒绝理由: reserve?.reject_reason || undefined,
          ...lines,
          配送方式: undefined,
        },
        amounts: { ...amounts, 运费: undefined },
      }
    },
    panel: ({ service_address: place }) => place && h(ServicePlace, { place }),
    buttons: (order) => buttons(order, order),
  })
})

import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { ServiceStatus } from '@/modules/booking/orderApi'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { openPage } from '@/platform/pages'
import { storeBookingApi, type StoreBooking } from '../api'
import { bookingButtons } from './bookingButtons'

const detailPage = '/customAddons/SecondaryCard/storeOrder/detail'
const detail: OrderButton<StoreBooking> = {
  key: 'detail',
  name: '查看详情',
  act: ({ id }) => openPage(detailPage, { id }),
}

export default defineSellerOrders({
  title: '次卡订单',
  list: storeBookingApi.list,
  tabs: [
    { name: '全部', query: { order_status: 999 } },
    { name: '待接单', query: { order_status: ServiceStatus.paid } },
    { name: '待服务', query: { order_status: ServiceStatus.booked } },
    { name: '待验收', query: { order_status: ServiceStatus.served } },
    { name: '已完成', query: { order_status: ServiceStatus.accepted } },
  ],
  order: (booking, texts) => ({
    head: { name: booking.mall_name, logo: booking.mall_logo },
    status: { text: texts.order_status_text?.[booking.status] },
    goods: booking.detail,
    lines: { 服务方式: booking.service_type_text, 预约时间: booking.reserve_date_time },
  }),
  buttons: (booking) => [...bookingButtons(booking), detail],
  link: ({ id }) => `${detailPage}?id=${id}`,
  // A write-off on the next page changes what is shown here.
  reload: 'show',
  emptyText: '暂无订单',
})

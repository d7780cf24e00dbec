import { defineSellerOrder } from '@/modules/backOffice/defineSellerOrder'
import { orderTime } from '@/modules/orders/orderRows'
import { withQuery } from '@/utils/page/withQuery'
import { storeBookingApi, type StoreBookingDetail } from '../api'
import { bookingButtons } from './bookingButtons'

export default withQuery({ id: 0 }, ({ id }) =>
  defineSellerOrder({
    load: () => storeBookingApi.detail({ id }, { showLoading: true }),
    reload: 'show',
    order(booking: StoreBookingDetail) {
      const { status, order_status_text, detail, order_no, created_at, remark } = booking
      const { receiver_name = '', mobile = '', address } = booking
      return {
        status: { text: order_status_text?.[status] },
        receiver: address ? { name: receiver_name, mobile, detail: address } : undefined,
        goods: detail,
        lines: {
          服务方式: booking.service_type_text,
          预约时间: booking.reserve_date_time,
          预约人: address ? undefined : `${receiver_name} ${mobile}`.trim() || undefined,
          订单编号: order_no && { text: order_no, copy: true },
          创建时间: orderTime(created_at),
          买家备注: remark || undefined,
        },
      }
    },
    buttons: bookingButtons,
  }),
)

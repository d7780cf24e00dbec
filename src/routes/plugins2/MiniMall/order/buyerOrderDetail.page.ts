import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { askedBack } from '@/modules/orders/afterSales'
import { plainLine, saleTag } from '@/modules/orders/mallOrder'
import { goodsLink } from '@/modules/orders/orderLinks'
import { amountLines, infoLines } from '@/modules/orders/orderRows'
import { OrderStatus } from '@/utils/api/records/order'
import { PayType } from '@/utils/api/records/payment'
import { withQuery } from '@/utils/page/withQuery'
import { miniMallOrderApi } from '../orderApi'
import { sellerButtons } from '../sellerButtons'

const statusObj: Record<number, { icon: string; tips?: string }> = {
  [OrderStatus.unpaid]: { icon: 'clock-o', tips: '等待买家付款' },
  [OrderStatus.paid]: { icon: 'gift-o', tips: '买家已付款，请尽快发货' },
  [OrderStatus.shipped]: { icon: 'logistics', tips: '等待买家确认收货' },
  [OrderStatus.received]: { icon: 'passed', tips: '交易完成' },
  [OrderStatus.completed]: { icon: 'passed', tips: '交易完成' },
  [OrderStatus.closed]: { icon: 'close' },
}

/** Every other type is a channel outside of the mall. */
const payments: Record<number, string> = { [PayType.balance]: '余额支付', [PayType.score]: '积分支付' }

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    load: () => miniMallOrderApi.sale({ order_id: id }),
    order: (order) => {
      const { order_status, order_status_text, receiver_name, mobile = '', payment_type } = order
      const status = statusObj[order_status]
      return {
        status: status && { tips: '-', ...status, text: order_status_text?.[order_status] },
        receiver: receiver_name
          ? { name: receiver_name, mobile, detail: `${order.region_name ?? ''} ${order.address ?? ''}` }
          : undefined,
        goods: order.detail.map((line) => ({
          ...plainLine(line),
          tag: saleTag(order, order),
          opens: goodsLink(line, order),
          ...askedBack(line, order.is_feedback_text),
        })),
        lines: infoLines(order),
        amounts: {
          支付方式: payment_type === undefined ? undefined : (payments[payment_type] ?? '在线支付'),
          ...amountLines(order),
        },
      }
    },
    buttons: (order) => sellerButtons(order),
  }),
)

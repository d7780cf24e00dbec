import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { orderTime } from '@/modules/orders/orderRows'
import { withQuery } from '@/utils/page/withQuery'
import { moneyText } from '@/utils/values/money'
import { leaseMallGoodsApi } from '../api'
import { cardProviderName, Provider } from '../providers'
import { goodsLines } from './instalmentOrder'
import InstalmentOrders from './InstalmentOrders.vue'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单详情',
    load: () => leaseMallGoodsApi.getLeaseOrderDetail({ id }),
    reload: 'show',
    order: (order) => ({
      status: { text: order.order_status_text || '--' },
      receiver: order.address ?? undefined,
      goods: goodsLines(order),
      lines: {
        订单编号: { text: order.order_no || '-', copy: true },
        创建时间: orderTime(order.created_at),
        支付时间: orderTime(order.pay_time),
      },
      amounts: {
        外部订单号: order.card_id || 0,
        支付方式: order.order_type === Provider.card ? cardProviderName : '支付宝安心付',
        商品金额: moneyText(order.pay_money || 0),
        期数: order.total_num || 0,
        已支付期数: order.pay_nums || 0,
        已支付金额: moneyText(order.total_pay_money || 0),
        实付款: moneyText(order.total_pay_money || 0),
      },
    }),
    panel: (order) => h(InstalmentOrders, { order }),
  }),
)

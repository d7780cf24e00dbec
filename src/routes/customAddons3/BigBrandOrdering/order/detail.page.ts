/*
 * Shows one order of a chain, found by the `order_id` in the page's query. The loaded record is
 * turned into the parts that the order page draws, and the store gets a panel of its own.
 */
import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { brandFoodApi, ShoppingType } from '../api'
import { goodsLine } from '../goodsLine'
import OrderStore from './OrderStore.vue'

export default withQuery({ order_id: 0 }, ({ order_id: id }) =>
  defineOrderPage({
    title: '订单详情',
    load: () => brandFoodApi.getOrderDetail({ id }),
    order({ address, detail = [], marketing, deliveryPrice, ...order }) {
      // Receiver and delivery fee both hang on this: a pick-up order gets neither, even if its
      // record carries them. For a delivered order a fee of "0.00" counts as none, since `Number`
      // makes it 0.
      const isDelivered = order.shopping_type === ShoppingType.delivery
      return {
        status: { text: `订单${order.order_status_text ?? ''}` },
        receiver: isDelivered && address ? address : undefined,
        goods: detail.map(goodsLine),
        lines: {
          备注信息: order.remark || '无',
          订单编号: { text: order.order_no, copy: true },
          下单时间: Number(order.created_at) ? handleTime(order.created_at, 'YYYY-MM-DD HH:mm') : '',
        },
        amounts: {
          商品总价: moneyText(order.goods_price),
          购物卡抵扣: marketing?.deduct?.buying_card?.extra?.join('\n'),
          配送费: isDelivered && Number(deliveryPrice) ? moneyText(deliveryPrice) : undefined,
          总计: moneyText(order.total_pay_price),
        },
      }
    },
    panel: (order) => h(OrderStore, { order }),
  }),
)

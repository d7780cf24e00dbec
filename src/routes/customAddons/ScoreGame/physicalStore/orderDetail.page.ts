/*
 * Shows one order, found by the `id` in the page's query. The loaded order feeds the status,
 * amounts, project lines and buttons alike, and the buttons are the same as in the list.
 */
import { h } from 'vue'
import { scoreOrderApi } from '@/editions/scoreGame/orderApi'
import ProjectLines from '@/editions/scoreGame/ProjectLines.vue'
import { scoreOrderAmounts, scoreOrderState } from '@/editions/scoreGame/scoreOrder'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { shopperButtons } from './orderButtons'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单详情',
    // The query's `id` goes out as `order_id`.
    load: () => scoreOrderApi.detail({ order_id: id }),
    reload: 'show',
    order: (order) => ({
      status: scoreOrderState(order),
      amounts: scoreOrderAmounts(order),
      lines: { 订单编号: { text: order.order_no, copy: true }, 下单时间: order.created_at },
    }),
    // `shop_info` may be missing; the projects are then shown without a shop name.
    panel: ({ order_detail, shop_info }) =>
      h(ProjectLines, { lines: order_detail, shopName: shop_info?.shop_name }),
    buttons: shopperButtons,
  }),
)

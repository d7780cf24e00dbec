/*
 * Lists the orders placed with chains, under the tab bar shared with the list of stores. Groups
 * narrow the list by the way of shopping and tabs by status, through the query that each adds; the
 * first of both adds none. A card takes its buttons from `chainButtons`.
 */
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { brandFoodApi, ChainOrderStatus, ShoppingType } from './api'
import { goodsLine } from './goodsLine'
import { chainButtons } from './order/chainButtons'
import { withTabBar } from './withTabBar'

/**
 * Statuses left out here, such as `making`, get no tone: the lookup in `order` then gives
 * undefined, which its cast hides from the type checker.
 */
const tones = {
  [ChainOrderStatus.unpaid]: 'waiting',
  [ChainOrderStatus.done]: 'good',
  [ChainOrderStatus.closed]: 'over',
} as const

export default withTabBar(
  defineOrderList({
    title: '我的订单',
    list: brandFoodApi.getOrderList,
    groups: [
      { name: '全部订单' },
      { name: '外卖送餐', query: { shopping_type: ShoppingType.delivery } },
      { name: '到店自取', query: { shopping_type: ShoppingType.pickup } },
    ],
    search: '请输入订单号',
    tabs: [
      { name: '全部' },
      { name: '待付款', query: { status: ChainOrderStatus.unpaid } },
      { name: '待接单', query: { status: ChainOrderStatus.paid } },
      { name: '制作中', query: { status: ChainOrderStatus.making } },
      { name: '待收餐', query: { status: ChainOrderStatus.ready } },
      { name: '已完成', query: { status: ChainOrderStatus.done } },
      { name: '已取消', query: { status: ChainOrderStatus.closed } },
    ],
    order: ({ store, order_status, order_status_text, detail = [], ...order }) => ({
      head: { name: store?.storeName || '未知店铺' },
      status: { text: order_status_text, tone: tones[order_status as keyof typeof tones] },
      goods: detail.map(goodsLine),
      lines: { 下单时间: handleTime(order.created_at) },
      total: { words: `共${order.total_num ?? 0}件 `, amount: moneyText(order.total_pay_price) },
    }),
    buttons: chainButtons,
    // The detail page reads the id under this very name, `order_id`.
    link: ({ id }) => `./order/detail?order_id=${id}`,
  }),
)

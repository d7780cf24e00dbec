/*
 * Lists a shopper's shop orders with a search, and leads from each to its own page. `timesLeft`
 * adds the running times to orders in service.
 */
import { h } from 'vue'
import { scoreOrderApi, ScoreOrderStatus, type ShopperScoreOrder } from '@/editions/scoreGame/orderApi'
import { projectInList, scoreOrderTotal } from '@/editions/scoreGame/scoreOrder'
import TimeLeft from '@/editions/scoreGame/TimeLeft.vue'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { told } from '@/utils/values/told'
import { shopperButtons } from './orderButtons'

/** How long each project still takes; with several each names itself. */
function timesLeft({ order_status, order_detail: lines }: ShopperScoreOrder) {
  if (order_status !== ScoreOrderStatus.inService) return undefined
  // A project without a remaining time counts as 0 and drops out.
  const running = lines.filter(({ remaining_time = 0 }) => remaining_time > 0)
  // Whether names are needed goes by all lines, not just the running ones: with two projects of
  // which one still runs, that one is named.
  return running.map(
    (line) =>
      [
        `${lines.length > 1 ? line.project_name : ''}剩余服务时长`,
        h(TimeLeft, { line, bare: true }),
      ] as const,
  )
}

export default defineOrderList({
  title: '实体店订单',
  type: 'ScoreGame',
  list: scoreOrderApi.list,
  search: '搜索订单',
  limit: 10,
  reload: 'show',
  // An order without `shop_info` has no head; where `told` gives nothing for the shop's name, the
  // general one stands in.
  order: (order) => ({
    head: order.shop_info && {
      name: told`${order.shop_info.shop_name} · 实体店` ?? '实体店',
      logo: order.shop_info.logo_img,
    },
    status: { text: order.order_status_text },
    goods: order.order_detail.map((line) => projectInList(line)),
    lines: timesLeft(order),
    total: scoreOrderTotal(order),
  }),
  buttons: shopperButtons,
  link: ({ id }) => `./orderDetail?id=${id}`,
})

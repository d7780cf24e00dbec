import { defineComponent, h } from 'vue'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { onReturn } from '@/platform/pages'
import { emitAppEvent } from '@/utils/page/eventHub'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { InstalmentStatus, leaseMallGoodsApi } from '../api'
import { withTabBar } from '../withTabBar'
import { goodsLines, instalmentButtons } from './instalmentOrder'

const orders = defineOrderList({
  title: '分期购记录',
  list: leaseMallGoodsApi.getLeaseOrderList,
  limit: 10,
  reload: 'show',
  search: '请输入外部订单号',
  tabs: [
    { name: '全部' },
    { name: '未履约', query: { order_status: InstalmentStatus.unconfirmed } },
    { name: '履约中', query: { order_status: InstalmentStatus.underway } },
    { name: '已完成', query: { order_status: InstalmentStatus.completed } },
  ],
  order: (order) => ({
    head: { name: order.mall_name || '--' },
    status: {
      text:
        order.order_status === InstalmentStatus.underway
          ? told`期数：${order.nums}/${order.total_num ?? '--'}`
          : order.order_status_text || '-',
    },
    goods: goodsLines(order),
    lines: { 外部订单号: order.card_id || '--' },
    total: { delivery: '共1件商品', words: '合计', amount: moneyText(order.pay_money ?? 0) },
  }),
  buttons: instalmentButtons,
  link: ({ id }) => `./detail?id=${id}`,
})

export default withTabBar(
  defineComponent({
    name: 'InstalmentOrders',
    setup() {
      // Whoever comes back from Alipay may have paid there.
      onReturn(() => emitAppEvent('refreshOrderList'))
      return () => h(orders)
    },
  }),
)

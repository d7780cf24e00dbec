import { defineComponent, h } from 'vue'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import type { OrderContent } from '@/modules/orders/types'
import { openPage } from '@/platform/pages'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { useWayBack } from '@/utils/page/useWayBack'
import customTabBar from '../store/customTabBar.vue'
import { salesListApi } from './api'
import { refundCard, refundPage, salesCard, salesLink, salesPage } from './salesCards'

interface Wanted extends PageQuery {
  kind: 'sales' | 'refunds'
  status: number
}

/** Orders and what comes back of them, as this page shows both. Each is read as it is drawn: a broken one leaves the others. */
interface Sale {
  id: number
  /** Tells orders from what comes back of them, which has numbers of its own. */
  type?: number
  card(): OrderContent
  /** What a tap on the card opens, and what its button does. */
  opens(): string
  detail(): string
}
interface Sales extends PageList<Sale> {
  tabs: { name: string; status: number; num: number }[]
}

async function orders(order_status: number, page: PageQuery): Promise<Sales> {
  const reply = await salesListApi.ordersaleslist({ order_status, ...page }, { showLoading: true })
  const { stat_tab = [] } = reply
  return {
    ...reply,
    tabs: stat_tab.map((tab) => ({
      name: tab.order_status_text,
      status: tab.order_status,
      num: tab.num,
    })),
    list: reply.list.map((order) => ({
      id: order.id,
      type: order.type,
      card: () => salesCard(order, reply),
      opens: () => salesLink(order),
      detail: () => salesPage(order),
    })),
  }
}

async function refunds(refund_status: number, page: PageQuery): Promise<Sales> {
  const reply = await salesListApi.refundslist({ refund_status, ...page }, { showLoading: true })
  const { stat_tab = [] } = reply
  return {
    ...reply,
    tabs: stat_tab.map((tab) => ({
      name: tab.refund_status_text,
      status: tab.refund_status,
      num: tab.num,
    })),
    list: reply.list.map((refund) => ({
      id: refund.id,
      card: () => refundCard(refund, reply),
      opens: () => refundPage(refund),
      detail: () => refundPage(refund),
    })),
  }
}

const list = defineOrderList({
  title: '店铺销售',
  list: ({ kind, status, ...page }: Wanted) => (kind === 'refunds' ? refunds : orders)(status, page),
  // All, until a reply has named the tabs.
  query: { status: 999 },
  groups: [
    { name: '订单管理', query: { kind: 'sales' } },
    { name: '售后订单', query: { kind: 'refunds' } },
  ],
  tabs: ({ tabs = [] }) =>
    tabs.map(({ name, status, num }) => ({ name, query: { status }, count: () => num })),
  searchPage: '/plugins2/Store/orderSales/search',
  order: ({ card }) => card(),
  link: ({ opens }) => opens(),
  buttons: () => [{ key: 'detail', name: '查看详情', look: 'main', act: ({ detail }) => openPage(detail()) }],
})

export default defineComponent({
  setup() {
    // The stores' pages give way to each other: behind them all lies the centre of their owner.
    useWayBack('/pages/user/index')
    return () => [h(list), h(customTabBar)]
  },
})

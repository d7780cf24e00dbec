import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import type { PageQuery } from '@/utils/api/records/page'
import { $form } from '@/utils/values/form'
import {
  amountDue,
  boughtItem,
  isUnpaid,
  orderButtons,
  orderStates,
  stateOf,
  wayToStore,
  type KnownOrder,
} from './cardOrder'
import { yuanText } from './offers'
import { orderCalls } from './orderCalls'
import { CardRightsOrderKind } from './records'

interface Wanted extends PageQuery {
  kind: CardRightsOrderKind
  keyword: string
  order_status?: number
}

/** 0 stands for all: the filter's values lie one above the states. */
const serviceTabs = [
  { name: '全部', query: { order_status: 0 } },
  ...orderStates[CardRightsOrderKind.service].map(({ text }, status) => ({
    name: String(text),
    query: { order_status: status + 1 },
  })),
]

const lines = ({ order_no, pay_time_text }: KnownOrder) => ({
  订单编号: order_no,
  下单时间: pay_time_text || undefined,
})

/** Orders of cards and of services: those of the shopper, or at the merchant's desk those of the store. */
export const defineCardOrders = ({ isDesk = false, orderCurrent = 0 }) =>
  defineOrderList({
    title: '订单管理',
    async list({ kind, ...query }: Wanted) {
      const reply = await orderCalls[kind][isDesk ? 'desk' : 'own'].list(query)
      return { ...reply, list: (reply.list ?? []).map((order): KnownOrder => ({ ...order, kind })) }
    },
    search: '搜索订单',
    groups: [
      { name: '主卡订单', query: { kind: CardRightsOrderKind.card }, tabs: [] },
      { name: '服务订单', query: { kind: CardRightsOrderKind.service }, tabs: serviceTabs },
    ],
    start: { group: orderCurrent },
    reload: 'show',
    limit: 10,
    order(order) {
      const { user, merchant, pay_money } = order
      const item = boughtItem(order)
      return {
        head: isDesk
          ? { name: user?.nickname || '-', logo: user?.avatar_url }
          : { name: merchant?.merchant_name || '-' },
        status: stateOf(order),
        goods: item && [item],
        lines: isDesk
          ? { 手机号: $form.formatTel(user?.mobile) || undefined, ...lines(order) }
          : lines(order),
        total: isUnpaid(order)
          ? { words: '需付款：', amount: yuanText(amountDue(order)) }
          : { words: '实付：', amount: yuanText(pay_money) },
      }
    },
    buttons: (order) => [...(!isDesk && order.merchant ? [wayToStore] : []), ...orderButtons(order, isDesk)],
    link: ({ id, kind }) =>
      formatAddress({
        route: '/customAddons2/CardRights/MerchantDesks/orderDetail',
        query: { id, type: kind, isDesk },
      }),
  })

import { defineOrderList } from '@/modules/orders/defineOrderList'
import { moneyText } from '@/utils/values/money'
import { selfOrderApi, SettleFilter } from './api'

export default defineOrderList({
  title: '商城订单',
  list: selfOrderApi.orders,
  search: '搜索订单',
  tabs: [
    { name: '全部', query: { status: SettleFilter.all } },
    { name: '已结算', query: { status: SettleFilter.settled } },
    { name: '未结算', query: { status: SettleFilter.unsettled } },
  ],
  order: ({ user, status_text, detail, order_no, created_at, income, order_money }) => ({
    head: { name: user?.nickname, logo: user?.avatar_url },
    status: { text: status_text },
    goods: detail,
    lines: { 订单编号: order_no, 下单时间: created_at, 我的收益: moneyText(income) },
    total: { words: '合计: ', amount: moneyText(order_money) },
  }),
})

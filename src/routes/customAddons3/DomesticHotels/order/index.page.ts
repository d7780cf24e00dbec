import { defineOrderList } from '@/modules/orders/defineOrderList'
import { moneyText } from '@/utils/values/money'
import { domesticHotelsApi, HotelOrderFilter, HotelOrderStatus } from '../api'
import { hotelIcon } from '../pictures'
import { withTabBar } from '../withTabBar'
import { amountName, daysOf, hotelButtons, isUnpaid, roomLine } from './hotelOrder'

const tones = { [HotelOrderStatus.unpaid]: 'waiting', [HotelOrderStatus.paid]: 'good' } as const

export default withTabBar(
  defineOrderList({
    title: '我的订单',
    list: domesticHotelsApi.getOrderList,
    search: '请输入订单编号',
    tabs: [
      { name: '全部' },
      { name: '待付款', query: { status: HotelOrderFilter.unpaid } },
      { name: '处理中', query: { status: HotelOrderFilter.underway } },
      { name: '已完成', query: { status: HotelOrderFilter.done } },
      { name: '退款/售后', query: { status: HotelOrderFilter.afterSales } },
    ],
    order: (order) => ({
      head: { name: order.hotel_name || '--', logo: hotelIcon(), copies: order.hotel_name },
      status: { text: order.order_status_text || '-', tone: tones[order.order_status as keyof typeof tones] },
      goods: [roomLine(order)],
      lines: { 入住日期: daysOf(order) },
      total: {
        words: isUnpaid(order) ? '需付款' : amountName(order),
        amount: moneyText(order.total_pay_money ?? 0),
      },
    }),
    buttons: hotelButtons,
    link: ({ id }) => `./detail?id=${id}`,
  }),
)

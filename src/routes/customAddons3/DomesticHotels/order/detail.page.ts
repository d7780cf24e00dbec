import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { domesticHotelsApi, type HotelDeduction, type HotelOrder } from '../api'
import { hotelOrders } from '../withTabBar'
import { amountName, daysOf, isUnpaid, roomLine } from './hotelOrder'
import { tradeOf } from './hotelTrade'
import StayDetails from './StayDetails.vue'

const pay: OrderButton<HotelOrder> = {
  key: 'pay',
  name: '去支付',
  look: 'main',
  async act({ id, total_pay_money = 0 }, { openCashier }) {
    const { trade, pay_success_page } = await tradeOf(id)
    await openCashier(trade, total_pay_money, resultRoute(pay_success_page) || hotelOrders)
  },
}

const deductionText = ([key, { money }]: [string, HotelDeduction]) =>
  key === 'buying_card' ? money : `可抵扣${money}元`

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单详情',
    load: () => domesticHotelsApi.getOrderDetail({ id }),
    order(order) {
      const { order_no, order_status_text, total_pay_money = 0, params, marketing } = order
      const paid = moneyText(total_pay_money)
      const hotelPage = { route: '../hotelsDetail', query: { hotelCode: params?.hotelCode ?? '' } }
      const deductions = Object.entries(marketing?.deduct ?? {}).map(
        (entry) => [entry[1].name || '优惠', deductionText(entry)] as const,
      )
      return {
        status: { text: order_status_text || '-', tips: isUnpaid(order) ? `实付：${paid}` : undefined },
        goods: [{ ...roomLine(order), opens: formatAddress(hotelPage) }],
        lines: {
          入住日期: daysOf(order),
          订单编号: { text: order_no || '-', copy: true },
          下单时间: isUnpaid(order) ? '' : handleTime(order.created_at),
          支付时间: handleTime(order.pay_time) || undefined,
        },
        amounts: [
          ['商品金额', moneyText(order.goods_price ?? 0)],
          ...deductions,
          [amountName(order, '订单实付款'), paid],
        ],
      }
    },
    panel: (order) => h(StayDetails, { order }),
    buttons: (order) => (isUnpaid(order) ? [pay] : []),
  }),
)

import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { moneyText, noAmount } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { filmApi } from '../api'
import TicketCard from './TicketCard.vue'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage({
    title: '订单详情',
    load: async () => ({ ...(await filmApi.order.detail({ id })), id }),
    panel: (order) => h(TicketCard, { order }),
    order({ marketing, total_pay_price, quantity, mobile, channel_order_no, created_at }) {
      const deductions = Object.values(marketing?.deduct ?? {})
      return {
        amounts: [
          ...deductions.map(({ name, money }) => [`${name || '--'}：`, money ?? noAmount] as const),
          ['实付金额：', [moneyText(total_pay_price), told`（${quantity}张电影票）`].join('')],
        ],
        lines: {
          '手机号码：': mobile,
          '订单号码：': channel_order_no && { text: channel_order_no, copy: true },
          '订单时间：': created_at,
        },
      }
    },
  }),
)

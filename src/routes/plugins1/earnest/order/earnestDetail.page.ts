import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { isNoAmount, moneyText } from '@/utils/values/money'
import { earnestApi, type PresaleOrderDetail } from '../api'
import { payments, stageText, statusTexts } from '../stages'
import { usePresaleButtons } from './presaleButtons'
import { linesOf } from './presaleOrder'

export default withQuery({ id: 0 }, ({ id }) =>
  defineOrderPage<PresaleOrderDetail>({
    title: '预售订单',
    load: () => earnestApi.order({ id }),
    buttons: usePresaleButtons('detail'),
    order(order) {
      const { final, deposit } = payments(order)
      return {
        status: { text: statusTexts[order.order_status], tips: stageText(order) },
        receiver: order.address ?? undefined,
        goods: linesOf(order),
        amounts: {
          预售总价: moneyText(order.deposit_presale_price),
          运费: isNoAmount(order.shipping_money) ? undefined : moneyText(order.shipping_money),
          [deposit.name]: deposit.amount,
          [final.name]: final.amount,
        },
        lines: {
          订单编号: order.order_no && { text: order.order_no, copy: true },
          创建时间: order.created_at && handleTime(order.created_at),
          买家留言: order.remark || undefined,
        },
      }
    },
  }),
)

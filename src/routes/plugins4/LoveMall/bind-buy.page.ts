import { defineComponent, h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { usePage, useQuery } from '@/platform/pages'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'
import { callButton, dueOf, tradeDetail } from './tradeParts'
import TradePayment from './TradePayment.vue'
import { stageOf, takesProof } from './tradeStages'

/** Tells a buyer where to pay, and takes the pictures that prove it. */
export default withTexts((texts) =>
  defineComponent(() => {
    const { order_id } = useQuery({ order_id: 0 })
    const page = usePage()
    async function send(pictures: string[]) {
      await loveMallApiMap.exchangeAddPic({ order_id, payment_link_img: pictures.join() }, { showDone: true })
      page.backLater(800)
    }
    const content = defineOrderPage({
      title: '支付订单',
      load: () => loveMallApiMap.myExchangeOrderDetail({ order_id }),
      order(order) {
        const { status, ...shown } = tradeDetail(order, false, texts())
        const closesIn = stageOf(order, false) === 'open' ? order.surplus_second : undefined
        return { ...shown, status: { ...status, closesIn } }
      },
      buttons: (order) => callButton(order, false),
      panel({ payment_link_img: sent = [], ...order }) {
        return h(TradePayment, {
          due: dueOf(order),
          sent,
          send: takesProof(stageOf(order, false)) ? (added) => send([...sent, ...added]) : undefined,
        })
      },
    })
    return () => h(content)
  }),
)

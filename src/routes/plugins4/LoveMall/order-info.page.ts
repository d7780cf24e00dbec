import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { withQuery } from '@/utils/page/withQuery'
import { confirmed } from '@/utils/server/failure'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'
import {
  callButton,
  dueOf,
  payButton,
  picturesOf,
  reviewButtons,
  saidInData,
  tradeDetail,
} from './tradeParts'
import TradePayment from './TradePayment.vue'
import { CentreTradeType, type CentreTradeOrder } from './trades'
import { stageOf, takesProof } from './tradeStages'

const isSale = ({ type }: CentreTradeOrder) => type === CentreTradeType.sale

const review = reviewButtons({ agree: loveMallApiMap.confimOrderPic, refuse: loveMallApiMap.refuseBuy })

function buttonsOf(order: CentreTradeOrder): OrderButton<CentreTradeOrder>[] {
  const stage = stageOf(order, isSale(order))
  const own = isSale(order) ? stage === 'reviewing' && review : dueOf(order) && [payButton]
  return [...callButton(order, isSale(order)), ...(own || [])]
}

/** A trade at a centre: its seller says whether the payment has arrived, its buyer proves it. */
export default withTexts((texts) =>
  withQuery({ order_id: 0 }, ({ order_id }) => {
    const send = (pictures: string[]) =>
      confirmed(
        saidInData(loveMallApiMap.exchangeAddPic.reply({ order_id, payment_link_img: pictures.join() })),
      )
    return defineOrderPage({
      title: '订单详情',
      load: () => loveMallApiMap.orderInfo({ order_id }),
      reload: 'show',
      order: (order) => tradeDetail(order, isSale(order), texts()),
      buttons: buttonsOf,
      panel(order) {
        const sent = picturesOf(order.payment_link_img)
        const mayAdd = !isSale(order) && takesProof(stageOf(order, false))
        return h(TradePayment, {
          sent,
          // The mall keeps only what is sent last.
          send: mayAdd ? (added) => send([...sent, ...added]) : undefined,
        })
      },
    })
  }),
)

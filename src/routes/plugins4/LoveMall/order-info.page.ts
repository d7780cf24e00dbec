import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { withQuery } from '@/utils/page/withQuery'
import { confirmed } from '@/utils/server/failure'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'
import { callButton, payButton, picturesOf, reviewButtons, saidInData, tradeDetail } from './tradeParts'
import TradePayment from './TradePayment.vue'
import { CentreTradeType } from './trades'
import type { CentreTradeOrder } from './trades'
import { stageOf } from './tradeStages'

const isSale = ({ type }: CentreTradeOrder) => type === CentreTradeType.sale

const review = reviewButtons({ agree: loveMallApiMap.confimOrderPic, refuse: loveMallApiMap.refuseBuy })

function buttonsOf(order: CentreTradeOrder): OrderButton<CentreTradeOrder>[] {
  const stage = stageOf(order, isSale(order))
  const own = isSale(order) ? stage === 'reviewing' && review : stage === 'open' && [payButton]
  return [...callButton(order, isSale(order)), ...(own || [])]
}

/** A trade at a centre: its seller says whether the payment has arrived, its buyer proves it. */
export default withTexts((texts) =>
  withQuery({ order_id: 0 }, ({ order_id }) =>
    defineOrderPage({
      title: '订单详情',
      load: () => loveMallApiMap.orderInfo({ order_id }),
      reload: 'show',
      order: (order) => tradeDetail(order, isSale(order), texts()),
      buttons: buttonsOf,
      panel(order) {
        const sent = picturesOf(order.payment_link_img)
        const stage = stageOf(order, isSale(order))
        const mayAdd = !isSale(order) && (stage === 'reviewing' || stage === 'refused')
        return h(TradePayment, {
          sent,
          // The call takes the place of what was sent before.
          send: mayAdd
            ? (added) => {
                const payment_link_img = [...sent, ...added].join()
                return confirmed(
                  saidInData(loveMallApiMap.exchangeAddPic.reply({ order_id, payment_link_img })),
                )
              }
            : undefined,
        })
      },
    }),
  ),
)

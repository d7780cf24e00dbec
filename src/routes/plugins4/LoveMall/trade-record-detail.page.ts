/*
 * Shows one trade between members from the side that the order's own type names. That side and the
 * two status numbers give a stage, which picks the buttons from the seller's or the buyer's table.
 * A buyer who can still prove the payment also gets the means to send pictures.
 */
import { h } from 'vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { confirmed } from '@/utils/server/failure'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'
import { callButton, dueOf, picturesOf, reviewButtons, saidInData, tradeDetail } from './tradeParts'
import TradePayment from './TradePayment.vue'
import { MemberTradeType, type TradeOrder, type UserTradeOrder } from './trades'
import { stageOf, takesProof, type TradeStage } from './tradeStages'

type Buttons = Partial<Record<TradeStage, OrderButton<TradeOrder>[]>>

/**
 * Offered both while the trade is open and after a refusal; nothing is sent unless the member
 * confirms.
 */
const cancel: OrderButton<TradeOrder> = {
  key: 'cancel',
  name: '取消售卖',
  async act({ id }, desk) {
    if (await askModal({ title: '提醒', content: '是否确认取消售卖？' }))
      await desk.settle(loveMallApiMap.userOrderCancel.reply({ order_id: id }))
  },
}
const sellerButtons: Buttons = {
  open: [cancel],
  reviewing: reviewButtons({
    agree: loveMallApiMap.userOrderAgreeBuy,
    refuse: loveMallApiMap.userOrderRefuseBuy,
  }),
  refused: [cancel],
}
const buyerButtons: Buttons = {
  reviewing: [
    {
      key: 'receipt',
      name: '上传回单',
      look: 'main',
      act: ({ id }) => openPage('/plugins4/LoveMall/upload-pay', { order_id: id }),
    },
  ],
}

/**
 * Sale is 2 here but 1 in CentreTradeType, so the two sets of numbers can't be exchanged.
 */
const isSale = ({ type }: UserTradeOrder) => type === MemberTradeType.sale

/** A trade between members: its seller says whether the payment has arrived, its buyer proves it. */
export default withTexts((texts) =>
  withQuery({ order_id: 0 }, ({ order_id }) => {
    // Joins the pictures by ",", the form that picturesOf splits again. saidInData has to come
    // before confirmed, so that the text in `data` is already the message when the reply is
    // judged.
    const send = (added: string[]) =>
      confirmed(saidInData(loveMallApiMap.userAddPic.reply({ order_id, payment_link_img: added.join() })))
    return defineOrderPage({
      title: '交易详情',
      load: () => loveMallApiMap.userOrderDetail({ order_id }),
      reload: 'show',
      order: (order) => tradeDetail(order, isSale(order), texts()),
      buttons(order) {
        const stage = stageOf(order, isSale(order))
        // A stage that is undefined or has no entry in the table leaves just the call button, if
        // there is a number to call.
        const own = stage && (isSale(order) ? sellerButtons : buyerButtons)[stage]
        return [...callButton(order, isSale(order)), ...(own ?? [])]
      },
      panel(order) {
        // Wider than dueOf: under review a buyer can still add pictures, but dueOf answers
        // undefined, so no amount due is passed.
        const isPaying = !isSale(order) && takesProof(stageOf(order, false))
        return h(TradePayment, {
          due: isPaying ? dueOf(order) : undefined,
          sent: picturesOf(order.payment_link_img),
          receipts: picturesOf(order.receipts_link_img),
          send: isPaying ? send : undefined,
        })
      },
    })
  }),
)

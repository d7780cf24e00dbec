import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import RecordRow from '@/modules/records/RecordRow.vue'
import { useRootStore } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { cardRightsApi } from '../api'
import { cardCover, yuanText } from '../offers'
import type { CardRightsPreview } from '../records'
import { findNew } from './lostOrder'

const ownOrders = '/customAddons2/CardRights/PersonalCard/index?current=1'
const ownServices = `${ownOrders}&orderCurrent=1`
/** `order_type`: else it is a main card that is bought. */
const service = 2

/** What is ordered, as the mall's orders have their goods. */
const asGoods = ({ merchant_name, list }: CardRightsPreview) => ({
  mch_order_info: { mch_id: 0, mch_name: merchant_name || '-' },
  goods: Object.fromEntries(
    list.map(({ logo, name, price = 0, num = 0 }, place) => {
      const line = { goods_id: 0, attr_id: 0, goods_name: name || '-', pic_url: logo || cardCover() }
      const count = Number(num)
      return [
        place,
        { num: count, goods_details: [{ ...line, num: count, price, extra_info: yuanText(price) }] },
      ]
    }),
  ),
})

function buyer() {
  const { userMsg } = useRootStore()
  const { avatar_url, nickname, user_id, mobile } = userMsg ?? {}
  const person = { avatar_url, nickname, id: user_id ?? '', marks: [`手机号：${mobile || '-'}`] }
  return h(RecordRow, { record: { person } })
}

/** What it costs, and the held card that it is taken with. */
function terms({ user_main_card_id, user_sub_card_id, ...price }: CardRightsPreview) {
  const lines = {
    原价: yuanText(price.total_original_price),
    折扣: yuanText(price.discount_quota),
    实付: yuanText(price.total_price),
    主卡ID: user_main_card_id || undefined,
    子卡ID: user_main_card_id ? undefined : user_sub_card_id || undefined,
  }
  return h(RecordRow, { record: { lines } })
}

const opened = { id: 0, merchantId: 0, order_type: 0, main_card_id: '', sub_card_id: '' }

/** A main card is bought, or a service taken with a card that the shopper holds. */
export default withQuery(opened, ({ merchantId: merchant_id, main_card_id, sub_card_id, ...ordered }) => {
  const order = {
    ...ordered,
    num: 1 as const,
    merchant_id,
    // The card that isn't used goes out as the empty text.
    ...(ordered.order_type === service && { main_card_id, sub_card_id }),
  }
  const successPage = order.order_type === service ? ownServices : ownOrders
  return defineCheckout({
    title: '订单详情',
    order: {},
    async preview(_, options) {
      const detail = await given(cardRightsApi.getOrderPreview(order, options))
      return { detail, group_order_goods: [asGoods(detail)], total_pay_money: detail.total_price ?? 0 }
    },
    create: cardRightsApi.createOrder,
    body: () => order,
    findLost: ({ detail }) => findNew(order.order_type, detail),
    successPage,
    results: ({ pay_success_page }) => ({ success: resultRoute(pay_success_page) || successPage }),
    failPage: successPage,
    remark: 'none',
    submitName: '去支付',
    delivery: buyer,
    panel: (_, { detail }) => terms(detail),
  })
})

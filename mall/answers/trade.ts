import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { cartApi } from '@/utils/api/cart'
import type { CartItem } from '@/utils/api/records/cart'
import { coreApi } from '@/utils/server/addonApi'
import type { OrderData, OrderPreview, PreviewLine, SubmitRequest } from '@/utils/api/records/checkout'
import { PayType, type PaymentRequest } from '@/utils/api/records/payment'
import { prescriptionOnly } from '@/utils/api/records/goods'
import { post } from '@/utils/server/contract'
import { paymentApi } from '@/utils/phone/pay'
import { largeAmount, quickPay } from '@/modules/cashier/payChoice'
import { checkoutKeys, checkoutOf, kindOfSale } from '@/modules/orderKinds'
import { addresses } from '../stock/people/addresses'
import { clinic } from '../stock/clinic/clinic'
import { carts } from '../stock/orders/cart'
import { cartItem } from '../stock/orders/cartReplies'
import { bundledCourses } from '../stock/courses/bundleOrders'
import { coupons } from '../stock/money/coupons'
import { answer, refuse, type Visit } from '../engine'
import { priceText } from '../engine/format'
import { catalogue } from '../stock/goods/goods'
import { memberPrice } from '../stock/goods/goodsReplies'
import { localShops } from '../stock/shops/localShops'
import { merchantById, merchantOf, merchants, type Merchant } from '../stock/shops/merchants'
import { byShop, type CartLine, type PricedLine } from '../stock/orders/orderParts'
import { orders, storeOf } from '../stock/orders/orders'
import { prescribe } from '../stock/orders/prescriptions'
import { bills } from '../stock/money/bills'
import { leftForChannel, settlePayment } from '../stock/money/payments'
import { sample } from '../engine/samples'
import { serviceOrders } from '../stock/orders/serviceOrders'
import { asGoodsOrder, servicePreview } from '../stock/orders/servicePreview'
import { atCounter } from '../stock/orders/shopDelivery'
import { storeById } from '../stock/shops/stores'
import { isSubsidised } from '../stock/money/subsidies'
import { cardDeduction } from '../stock/money/shoppingCards'
import { centsPerPoint, pointsFor, wallet } from '../stock/money/wallet'

sample('/plugins/pages/order/creditOrder', {}, { title: '赊账订单' })
sample('/plugins/pages/order/submit', {
  type: 'buy_now',
  params: JSON.stringify({ goods_id: 3, num: 1 }),
  goods_ids: '[3]',
})
sample('/plugins/pages/comment/edit', { order_id: 3 })

const { cart, order } = mallApi

// --- the cart ---

/** What lies in a cart of the mall's goods, by who sells it. */
export function cartGroups(lines: readonly CartLine[], visit: Visit) {
  const shop = visit.of(catalogue)
  const groups = new Map<Merchant, CartItem[]>()
  for (const held of lines) {
    const goods = shop.find(held.goodsId)
    const merchant = merchantOf(goods)
    const line: CartItem = {
      ...cartItem(held, visit),
      member_price: priceText(memberPrice(shop.sku(held.goodsId, held.attrId).price, visit.user)),
    }
    groups.set(merchant, [...(groups.get(merchant) ?? []), line])
  }
  return [...groups].map(([{ id, name, logo }, list]) => ({
    mch_id: id,
    store_name: name,
    logo_img: logo,
    level: visit.user.level,
    list,
  }))
}
for (const list of [cart.list, cartApi.held])
  answer(list, (_, visit) => cartGroups(visit.of(carts).of(visit.user.user_id), visit))

export function checkedLine(visit: Visit, line: { goods_id: number; attr_id: number; num: number }) {
  const sku = visit.of(catalogue).sku(line.goods_id, line.attr_id)
  const count = line.num
  if (!(count >= 1) || count > sku.stock) refuse('库存不足')
  return { goodsId: line.goods_id, attrId: sku.id, count }
}

answer(
  cart.updateCart,
  (line, visit) => visit.of(carts).set(visit.user.user_id, checkedLine(visit, line)) ?? null,
)
answer(
  cartApi.add,
  (line, visit) => visit.of(carts).add(visit.user.user_id, checkedLine(visit, line)) ?? null,
)
answer(cartApi.batchAdd, ({ goods_list }, visit) => {
  for (const line of goods_list) visit.of(carts).add(visit.user.user_id, checkedLine(visit, line))
  return null
})
answer(cartApi.remove, ({ list }, visit) => {
  visit.of(carts).remove(
    visit.user.user_id,
    list.map(({ attr_id }) => attr_id),
  )
  return null
})

// --- the order before it exists ---

const previewLine = (line: PricedLine, isInPoints: boolean): PreviewLine => ({
  goods_id: line.goodsId,
  attr_id: line.attrId,
  goods_name: line.name,
  goods_attr_name: line.attr,
  pic_url: line.picture,
  num: line.count,
  price: priceText(line.price),
  ...(isInPoints && { extra_info: `${pointsFor(line.price)}积分` }),
})

const storeLabel = (id: number, visit: Visit) => ({
  name: (visit.of(localShops).find((shop) => shop.id === id) ?? storeById(visit.mall, id)).name,
  logo: `/static/store/${id}.svg`,
})

/** An order priced as the mall's own, unless told; add-ons that sell the mall's goods answer with it, too. */
export function preview(
  { data, type }: SubmitRequest,
  visit: Visit,
  priced = visit.of(orders).price(visit.user, data, type),
): OrderPreview {
  const { user } = visit
  const book = visit.of(addresses).of(user.user_id)
  const address = book.find(({ id }) => id === data.address_id)
  const withoutCoupons = priced.goods - priced.couponOff
  const score = visit.of(orders).usableScore(user, withoutCoupons)
  const card = visit.of(orders).usableCard(user, data, withoutCoupons - priced.scoreOff)
  return {
    group_order_goods: byShop(priced).map(({ shopId, price }) => {
      const isStore = price.lines.some(({ storeId }) => storeId)
      const { name, logo } = isStore ? storeLabel(shopId, visit) : merchantById(shopId)
      const lines = price.lines.map((line) => previewLine(line, data.marketing_type === 'ScoreMall'))
      return {
        mch_order_info: { mch_id: shopId, mch_name: name, logo },
        goods: Object.fromEntries(
          lines.map((line) => {
            const { symptoms: symptom_list } = visit.of(catalogue).find(line.goods_id)
            const goods_details = lines
              .filter(({ goods_id }) => goods_id === line.goods_id)
              .map((one) => (symptom_list ? { ...one, goods_subtype: prescriptionOnly } : one))
            const num = goods_details.reduce((sum, { num: count }) => sum + count, 0)
            return [line.goods_id, { num, goods_details, ...(symptom_list && { symptom_list }) }]
          }),
        ),
      }
    }),
    marketing: {
      deduct: {
        shipping_fee: { name: '运费', money: priceText(priced.shipping) },
        coupon: {
          list: visit.of(coupons).usable(user.user_id, priced.lines, storeOf(data)),
          discount_money: priced.couponOff ? priceText(priced.couponOff) : '',
        },
        ...(score > 0 && {
          score: { name: '积分', deduct_val: score, money: priceText(score * centsPerPoint) },
        }),
        ...(card > 0 && {
          buying_card: cardDeduction(card, priced.cardOff),
        }),
      },
    },
    is_address: visit.of(catalogue).foundAt(priced.lines) ? 0 : 1,
    address_info: address ?? null,
    // Who has told the shopper of them is asked for.
    show_invite_form: isSubsidised(priced.lines, visit) ? 1 : 0,
    total_pay_money: priceText(priced.total),
    pay_money: priceText(priced.total),
    ...(data.marketing_type === 'CardCoupons' && { is_need_pay: Number(priced.total > 0) }),
    ...(data.marketing_type === 'ScoreMall' && {
      marketing: {},
      total_pay_money: `${priced.scoreUsed}积分`,
      total_pay_score: priced.scoreUsed,
    }),
  }
}

/** A service, as the mall or one of its stores offers it. */
export const previewService = (request: SubmitRequest, visit: Visit) =>
  servicePreview(preview({ ...request, data: asGoodsOrder(request.data, visit) }, visit), request, visit)

const secondsToPay = 1800

export function create(body: object & { data?: OrderData; type?: unknown }, visit: Visit) {
  // Most kinds send `{data, type}`, one the order alone.
  const data = body.data ?? { ...body }
  const type = String(body.type ?? '')
  const isService = type === 'reserve_now'
  const comesWith = bundledCourses(data, visit)
  const { trade, order: made } = isService
    ? visit.of(serviceOrders).create(data, type, visit)
    : visit.of(orders).create(visit.user, data, type)
  prescribe(made.id, data, visit)
  made.comesWith = comesWith
  // Points or the shopping card have paid it all.
  if (trade.cents === 0) visit.of(bills).settle(trade)
  return {
    transaction: { trade_no: trade.no, trade_id: trade.id, order_ids: trade.orderIds, rand_rule: [] },
    surplus_second: secondsToPay,
    pay_success_page: visit.of(catalogue).foundAt(made.price.lines) ?? '',
    order_id: made.id,
    open_group_id: made.id,
    ...(isService && made.storeId && { main_order_id: made.id }),
  }
}

for (const key of checkoutKeys) {
  const rules = checkoutOf(key)
  // A campaign's own calls tell by themselves what is bought; the mall's are told it.
  const isOwn = rules.preview !== order.preview
  const marketing_type = isOwn && (kindOfSale(key)?.marketing ?? key)
  const named = <Request extends { data?: OrderData }>(request: Request) =>
    marketing_type ? { ...request, data: { ...request.data, marketing_type } } : request
  answer(rules.preview, (request, visit) => {
    if (request.type === 'reserve_now') return previewService(request, visit)
    const shown = preview(named(request), visit)
    const [shop, ...others] = shown.group_order_goods
    const seller = merchants.find(({ id }) => id === shop?.mch_order_info?.mch_id)
    const counter = isOwn || others.length ? undefined : seller?.counter
    return counter ? atCounter(shown, request.data, counter, visit) : shown
  })
  for (const from of ['', 'SubscribeGoods', 'SubscribeStoreGoods'])
    answer(rules.create({ from }), (request, visit) => create(named(request), visit))
}
answer(addonCalls.EightOutTwo.order_source, () => null)

// --- paying ---

const channels = [
  { name: '微信支付', img: '/static/pay/wechat.svg', pay_type: 1, trade_type: 'APP' },
  { name: '支付宝', img: '/static/pay/alipay.svg', pay_type: 3, trade_type: 'APP', action: 'alipay' },
  {
    name: '银行卡快捷支付',
    img: '/static/pay/card.svg',
    pay_type: PayType.joinPayCard,
    trade_type: 'default',
  },
  {
    name: '银联快捷支付',
    img: '/static/pay/card.svg',
    pay_type: PayType.unionPayCard,
    trade_type: quickPay,
  },
  {
    name: '汇付快捷支付',
    img: '/static/pay/card.svg',
    pay_type: PayType.huifuCard,
    trade_type: quickPay,
  },
  {
    name: '大额转账支付',
    img: '/static/pay/bank.svg',
    pay_type: PayType.huifuCard,
    trade_type: largeAmount,
  },
]

/** How a bill of so many cents can be paid; 0 where that isn't known yet. */
export function payTypesFor(total: number, visit: Visit) {
  const held = visit.of(wallet).holds(visit.user.user_id, 'balance')
  return {
    list: [
      {
        name: '余额支付',
        img: '/static/pay/balance.svg',
        pay_type: PayType.balance,
        trade_type: 'default',
        is_wallet: 1,
        // Too little alone: it pays its part and a channel the rest.
        is_enable_group: held < total ? 1 : 0,
        unpaid_money: held < total ? priceText(total - held) : 0,
        is_disable: held === 0 && total > 0 ? 1 : 0,
      },
      ...channels.map((channel) => ({ ...channel, is_wallet: 0, is_mixed_online: 1 })),
    ],
    wallet: { balance: priceText(held), total_score: visit.of(wallet).holds(visit.user.user_id, 'score') },
  }
}

/** For what is sold for points alone. */
function pointsOnly(points: number, visit: Visit) {
  const held = visit.of(wallet).holds(visit.user.user_id, 'score')
  return {
    list: [
      {
        name: '积分支付',
        img: '/static/pay/balance.svg',
        pay_type: PayType.score,
        trade_type: 'default',
        is_wallet: 1,
        is_disable: held < points ? 1 : 0,
      },
    ],
    wallet: { total_score: held },
  }
}
answer(mallApi.default.payType, ({ trade_no }, visit) => {
  const { cents = 0, isInPoints } = trade_no ? visit.of(bills).find(trade_no) : {}
  return isInPoints ? pointsOnly(cents, visit) : payTypesFor(cents, visit)
})

const ownOrder = (id: number | string, visit: Visit) => visit.of(orders).own(visit.user.user_id, id)

answer(order.toPay, ({ id }, visit) => {
  const ids = [typeof id === 'string' ? JSON.parse(id) : id].flat()
  const ofClinic = visit.of(clinic).bookOf(ids[0])
  if (ofClinic) return ofClinic.bill(ids[0], visit)
  const trade = visit.of(orders).openTrade(ids.map((one: number | string) => ownOrder(one, visit).id))
  return { trade_no: trade.no, trade_id: trade.id, rand_rule: [] }
})

function pay(payment: PaymentRequest, visit: Visit) {
  const { trade_no } = payment
  const { paidAt, orderIds } = visit.of(bills).find(trade_no)
  if (paidAt) refuse('订单已支付')
  visit.of(orders).payable(orderIds)
  const left = leftForChannel(payment, visit)
  if (!left) {
    settlePayment(trade_no, visit)
    return null
  }
  // Nothing is paid before the person has been at the bank.
  if (payment.trade_type === largeAmount) return { account_tis: `QH${trade_no.slice(-8)}` }
  // The channel reports to this address once it has the money.
  const notify_url = `/api/v1/payment/notify?trade_no=${trade_no}`
  return { pay_info: { amount: priceText(left), notify_url } }
}
answer(order.payment, pay)

/** Where the payment channels report; the app never calls it. */
const { notify } = coreApi('v1/payment', { notify: post<{ trade_no: string }, null>('notify') })

answer(notify, ({ trade_no }, visit) => {
  settlePayment(trade_no, visit)
  return null
})

answer(paymentApi.verify, ({ trade_id }, visit) => {
  if (!visit.of(bills).find(trade_id).paidAt) refuse('订单未支付')
  return null
})

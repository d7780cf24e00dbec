/*
 * Plays the mall's side of an outside takeaway service: consent, login link, and a cashier for one
 * fixed order. The cashier page and the payment both take their sum from ownOrder, so the price
 * shown and the bill agree for the same card choice. Paying the bill reports back through a
 * callback that sets the shared paid flag.
 */
import { meiTuanApi } from '@/routes/customAddons4/MeiTuan/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { outsidePage } from '../../stock/outsidePages'
import { bills } from '../../stock/money/bills'

const third_trade_no = 'MT20270101001'
sample('/customAddons4/MeiTuan/index', {}, { title: '美团外卖' })
sample('/customAddons4/MeiTuan/cashier', { third_trade_no }, { title: '外卖收银台' })

/**
 * Consent is kept by member, whereas isPaid is a single flag for the one order.
 */
const takeaway = slice(() => ({ authorised: new Set<number>(), isPaid: false }))
const takeawayPage = outsidePage('takeaway', '外卖', '<h2>附近的外卖</h2><p>番茄牛腩饭 ¥32.00</p>')

answer(meiTuanApi.authorisation, (_, visit) => ({
  agreement: '<p>为向您提供外卖服务，商城会把您的昵称、头像和手机号提供给美团外卖。</p>',
  logo: '/static/icon/food.svg',
  is_open_auth_page: 1,
  is_auth: visit.of(takeaway).authorised.has(visit.user.user_id) ? 1 : 0,
}))
answer(meiTuanApi.authorise, (_, visit) => {
  visit.of(takeaway).authorised.add(visit.user.user_id)
  return null
})
answer(meiTuanApi.login, (_, visit) => ({
  login_url: takeawayPage(visit, { user: String(visit.user.user_id), from: 'mall' }),
}))

/**
 * Amounts are in cents: 3200 + 200 makes 3400, and with the card 3400 - 320 = 3080.
 */
const meal = 3200
const fee = 200
const cardOff = 320

function ownOrder(query: { third_trade_no: string; is_use_buying_card: number | string }, visit: Visit) {
  if (query.third_trade_no !== third_trade_no) refuse('订单不存在')
  // The query may carry the flag as text or as a number, so '1' and 1 must both count.
  const usesCard = Number(query.is_use_buying_card) === 1
  return { usesCard, cents: meal + fee - (usesCard ? cardOff : 0), isPaid: visit.of(takeaway).isPaid }
}

answer(meiTuanApi.order, (query, visit) => {
  const { usesCard, cents, isPaid } = ownOrder(query, visit)
  const extra = [`可抵扣${priceText(cardOff)}元`]
  return {
    trade_amount: priceText(meal),
    service_fee_amount: priceText(fee),
    final_pay_amount: priceText(cents),
    can_pay: 1,
    pay_status: Number(isPaid),
    deduct: { buying_card: { name: '购物卡', extra, is_show_radio: 1, is_use: Number(usesCard) } },
  }
})
answer(meiTuanApi.createPayment, (query, visit) => {
  const { cents } = ownOrder(query, visit)
  // The only place where isPaid becomes true, so pay_status stays 0 until the bill runs this.
  const paid = () => void (visit.of(takeaway).isPaid = true)
  const { no, id } = visit.of(bills).open(visit.user.user_id, cents, paid)
  return { pay_trade_no: no, trade_id: id, pay_money: priceText(cents) }
})

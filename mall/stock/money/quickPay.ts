import type { QuickPayChannel } from '@/modules/cards/quickPay'
import type { SigningRequest } from '@/utils/api/records/bankCards'
import { answer, refuse, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { bankCards } from './bankCards'
import { leftForChannel, settlePayment } from './payments'
import { smsCodes } from '../people/smsCodes'

/** The card that is to be signed: a known one, or a new one that is bound with it. */
export function beginSigning(request: SigningRequest, visit: Visit) {
  const { card_id, mobile, id_no: idcard, bank_card_no = '', payer_name = '', bank_name } = request
  const { user_id: userId } = visit.user
  const cards = visit.of(bankCards)
  const card = card_id
    ? cards.own(userId, card_id)
    : cards.add({ userId, bank_card_no, payer_name, bank_name })
  Object.assign(card, { idcard, mobile: mobile || card.mobile || visit.user.mobile })
  return { card_id: card.id, thpinfo: `signing-${card.id}` }
}

/** Whoever tries the mall reads the bank's code in the reply's words. */
export function sendCardCode(id: number, visit: Visit) {
  const { mobile } = visit.of(bankCards).own(visit.user.user_id, id)
  visit.msg = `演示验证码：${visit.of(smsCodes).send(mobile)}`
  return {}
}

/** Signs cards for a pay type and pays with them. */
export function answerQuickPay(channel: QuickPayChannel, payType: number) {
  answer(channel.sendCode, ({ card_id }, visit) => sendCardCode(card_id, visit))

  answer(channel.confirmSigning, ({ card_id, thpinfo, sms_code }, visit) => {
    const card = visit.of(bankCards).own(visit.user.user_id, card_id)
    if (thpinfo !== `signing-${card.id}`) refuse('签约信息已失效，请重新签约')
    visit.of(smsCodes).use(card.mobile, sms_code)
    card.signedFor = [...card.signedFor, payType]
    return null
  })

  answer(channel.pay, ({ sms_code, ...payment }, visit) => {
    const card = visit.of(bankCards).own(visit.user.user_id, payment.card_id)
    if (!card.signedFor.includes(payType)) refuse('该银行卡尚未签约')
    visit.of(smsCodes).use(card.mobile, sms_code)
    const left = leftForChannel(payment, visit)
    settlePayment(payment.trade_no, visit)
    return { status: 1 as const, amount: priceText(left), order_no: payment.trade_no }
  })
}

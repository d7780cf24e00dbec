import { bankCardApi, type BankCard } from '@/modules/cards/bankCardApi'
import { unionPayCardApi, unionPaySigningApi } from '@/routes/plugins/JoinPay/api'
import { bankApi } from '@/routes/plugins/pages/bank/api'
import { mallApi } from '@/utils/api'
import { PayType } from '@/utils/api/records/payment'
import { answer, type Visit } from '../engine'
import { sample } from '../engine/samples'
import { bankCards, cardAddons, type HeldCard } from '../stock/money/bankCards'
import { answerQuickPay, beginSigning, sendCardCode } from '../stock/money/quickPay'
import { smsCodes } from '../stock/people/smsCodes'

sample('/plugins/pages/bank/list', {}, { title: '银行卡管理' })
sample('/plugins/pages/bank/card-detail', { id: 3 })

const ownCard = (id: unknown, visit: Visit) => visit.of(bankCards).own(visit.user.user_id, id)

function cardRecord(card: HeldCard, payType?: number): BankCard {
  const { signedFor, mobile: _, userId: __, ...record } = card
  const isSigned = payType ? signedFor.includes(payType) : signedFor.length > 0
  return { ...record, is_auth: isSigned ? 1 : 0 }
}

answer(bankCardApi.list, ({ pay_type }, visit) => ({
  list: visit
    .of(bankCards)
    .of(visit.user.user_id)
    .map((card) => cardRecord(card, pay_type)),
}))
answer(bankCardApi.detail, ({ id, pay_type }, visit) => {
  const card = ownCard(id, visit)
  const addons_bank_card_list = cardAddons.map(({ payType, ...addon }) => ({
    ...addon,
    is_sign: card.signedFor.includes(payType) ? 1 : 0,
  }))
  return { ...cardRecord(card, pay_type), addons_bank_card_list }
})
answer(bankCardApi.remove, ({ id }, visit) => {
  visit.of(bankCards).remove(ownCard(id, visit))
  visit.msg = '删除成功'
  return null
})

answer(bankCardApi.unbindCode, ({ id }, visit) => sendCardCode(id, visit))
answer(bankCardApi.unbind, ({ id, addons, code }, visit) => {
  const card = ownCard(id, visit)
  if (addons === 'JoinPay') visit.of(smsCodes).use(card.mobile, code)
  const addon = cardAddons.find((one) => one.addons === addons)
  card.signedFor = card.signedFor.filter((payType) => payType !== addon?.payType)
  visit.msg = '解绑成功'
  return null
})

answer(bankApi.hasIdcard, () => ({ has_bank_idcard: 1 }))
answer(bankApi.bindCard, (card, visit) => {
  const { user_id: userId, mobile } = visit.user
  return { id: visit.of(bankCards).add({ ...card, userId, mobile }).id }
})

answerQuickPay(unionPayCardApi, PayType.unionPayCard)
answer(unionPaySigningApi.bindCard, beginSigning)
answer(mallApi.tlbank.payapplyagree, ({ trade_no }) => ({ trxid: `UP${trade_no}` }))

/*
 * Connects a payment channel to the common stock: quick pay and signing go to shared handlers,
 * cards to the bank card stock, and a payment made for somebody else to a bill. Both trade calls
 * give the same reply through guestTrade.
 */
import { huifuCardApi, huifuTradeApi } from '@/routes/plugins4/HuifuPay/api'
import { PayType } from '@/utils/api/records/payment'
import { answer, slice, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { bankCards } from '../../stock/money/bankCards'
import { demoPeople } from '../../stock/people/people'
import { bills } from '../../stock/money/bills'
import { answerQuickPay, beginSigning } from '../../stock/money/quickPay'

sample('/plugins4/HuifuPay/add-card', {}, { title: '添加银行卡（汇付）' })
sample('/plugins4/HuifuPay/call-pay', { trade_sn: 'demo', pre_order_id: 'P20270101' }, { title: '好友代付' })
sample('/plugins4/HuifuPay/big', { account_tis: 'QH20270101' })
sample('/plugins4/HuifuPay/certification', { id: 2, pay_type: 18 })

answerQuickPay(huifuCardApi, PayType.huifuCard)
answer(huifuCardApi.toSign, beginSigning)
answer(huifuCardApi.addCardAndSign, beginSigning)
answer(huifuCardApi.addCard, (card, visit) => {
  // The owner's id and mobile are spread in after the form and so win over what the client sent.
  const { user_id: userId, mobile } = visit.user
  return { id: visit.of(bankCards).add({ ...card, userId, mobile }).id }
})

/** What the sample's link asks to be paid: the shopper's recharge. */
const linked = slice((mall) => mall.of(bills).openRecharge(demoPeople.shopper.user_id, 8_800))

/**
 * The word demo leads to the sample's recharge; any other value is looked up in the bills. Both
 * calls share this because one sends a trade number and the other an id. The created_at is the
 * time of asking, in seconds.
 */
function guestTrade(wanted: string | number, visit: Visit) {
  const { no, id, cents } = wanted === 'demo' ? visit.of(linked) : visit.of(bills).find(wanted)
  return {
    trade_sn: no,
    trade_id: id,
    pay_fee: priceText(cents),
    created_at: Math.floor(visit.now / 1000),
    pay_info: { notify_url: `/api/v1/payment/notify?trade_no=${no}` },
  }
}
answer(huifuTradeApi.tradeInfo, ({ trade_no }, visit) => guestTrade(trade_no, visit))
answer(huifuTradeApi.guestPay, ({ trade_id }, visit) => guestTrade(trade_id, visit))

/*
 * Serves the home page, the member's holdings and payment at a shop's counter. The pension shown
 * comes from pensionTotals, so it follows the same rules as the pension page. At the counter,
 * create opens a bill and close notes its id; the callback that create hands over with the bill
 * reads that note.
 */
import { cashierApi, homeApi } from '@/routes/customDesigns/Pelindor/homeApi'
import { localShopsHome } from '../../../decoration/localShopsHome'
import { answer, refuse, slice } from '../../../engine'
import { priceText } from '../../../engine/format'
import { sample } from '../../../engine/samples'
import { bills } from '../../../stock/money/bills'
import { wallet } from '../../../stock/money/wallet'
import { localShopById } from '../../../stock/shops/localShops'
import { pensionTotals } from './pension'

sample('/customDesigns/Pelindor/diy', {}, { title: '邻里小店' })
sample('/customDesigns/Pelindor/pay/cashRegister', { store_id: 301 })
sample('/customDesigns/Pelindor/pay/cashRegister', { store_id: 302, money: '36.5', remark: '两斤龙井' })
sample('/customDesigns/Pelindor/pay/paySuccess')

answer(homeApi.page, (_, visit) => ({ content: JSON.stringify(localShopsHome(visit)) }))

answer(homeApi.member, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  // The balance is in cents and goes through priceText; the score is shown as held, with two
  // decimals.
  const holds = (account: string) => visit.of(wallet).holds(user_id, account)
  return {
    nickname,
    avatar_url,
    pension: pensionTotals(visit).is_send,
    balance: priceText(holds('balance')),
    score: holds('score').toFixed(2),
  }
})

// --- paying at the counter ---

/** Trades that were left unpaid. */
const closedTrades = slice(() => new Set<number>())

answer(cashierApi.shop, ({ store_id }, { mall }) => {
  const { id, name } = localShopById(mall, store_id)
  return { store_name: name, logo_img: `/static/store/${id}.svg` }
})

answer(cashierApi.create, ({ store_id, money }, visit) => {
  localShopById(visit.mall, store_id)
  // Rounding removes the remainder of the multiplication: 19.99 * 100 is slightly below 1999.
  const cents = Math.round(Number(money) * 100)
  // Written this way round so that NaN, from text that is no number, is refused along with zero
  // and negative amounts.
  if (!(cents > 0)) refuse('请输入正确的金额')
  // The callback uses bill, which has no value until open returns, so it must not run during open
  // itself.
  const bill = visit.of(bills).open(visit.user.user_id, cents, () => {
    if (visit.of(closedTrades).has(bill.id)) refuse('支付单已关闭')
  })
  return { transaction: { trade_no: bill.no, trade_id: bill.id, order_ids: [] }, pay_success_page: '' }
})

answer(cashierApi.close, ({ trade_id }, visit) => {
  const { id, paidAt } = visit.of(bills).find(trade_id)
  // Only an unpaid bill can be closed. Closing it twice leaves the set unchanged.
  if (paidAt) refuse('已支付，不能关闭')
  visit.of(closedTrades).add(id)
  return null
})

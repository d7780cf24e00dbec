/*
 * Answers the calls for the equity account: its overview and log, buying equity with the balance,
 * and gifts to another member. A purchase takes cents from the balance and books equity in the
 * same side wallet, with the fee held back from the equity and not added to the price. The
 * settings answers send the scale and fee that the purchase itself applies.
 */
import { equityAccountApi } from '@/routes/customAddons1/TessrinEquity/api'
import { equityApi } from '@/routes/plugins/pages/assets/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { guardedAmount, passwordRule } from '../../stock/money/payPassword'
import { giveToMember, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { perCent } from '../../stock/people/teamOrders'
import { accountLog } from '../assets'

const name = sideAccounts.equity
sample('/customAddons1/TessrinEquity/EquityList', {}, { title: name })

/** The equity that one yuan buys, and what is kept of it in percent. */
const scale = 10
const fee = 2

const holds = (visit: Visit, account: 'balance' | 'equity') =>
  priceText(visit.of(sideWallet).holds(visit.user.user_id, account))

// This call belongs to the assets page's API, not to the equity page's own; it gives that page the
// account name and turns its two equity options on.
answer(equityApi.switches, () => ({
  setting: { text: name, blance_transfer_equity: 1, blance_convert_ce: 1 },
}))

answer(equityAccountApi.account, (_, visit) => ({
  equity: holds(visit, 'equity'),
  ContriButionTitle: name,
}))
answer(equityAccountApi.log, (page, visit) => paged(accountLog('equity', visit), page))

answer(equityAccountApi.purchaseSetting, (_, visit) => ({
  ...passwordRule(visit),
  balance: holds(visit, 'balance'),
  balance_name: '余额',
  title: name,
  trasfer_scale: scale,
  trasfer_rate: fee,
}))
answer(equityAccountApi.purchase, (sent, visit) => {
  const cents = guardedAmount(sent, visit)
  const { user_id } = visit.user
  const accounts = visit.of(sideWallet)
  accounts.debit(user_id, 'balance', cents, `兑换${name}`, { kind: 'exchange' })
  const bought = cents * scale
  // The fee comes off what was bought: 1,000 cents give 10,000 units, 2 percent or 200 are kept,
  // and 9,800 are credited.
  accounts.credit(user_id, 'equity', bought - perCent(bought, fee), '余额转入', { kind: 'exchange' })
  visit.msg = '兑换成功'
  return null
})

answer(equityAccountApi.transferSetting, (_, visit) => ({
  ...passwordRule(visit),
  title: name,
  wallet_tessrin: holds(visit, 'equity'),
}))
answer(equityAccountApi.transfer, ({ user_id = '', ...sent }, visit) => {
  const amount = guardedAmount(sent, visit)
  return giveToMember({ account: 'equity', amount, tonum: user_id, fee: 0, reason: `${name}转送` }, visit)
})

/*
 * Answers the calls for the side account keyed greenScore: its overview, a log with tabs, gifts to
 * a member without a fee, and the exchange into the tessrin account. The exchange is a debit on
 * one account and a credit on the other in the same side wallet, so both legs belong to the same
 * member. The rate shown to the page and the rate used for booking come from one constant.
 */
import { greenScoreApi } from '@/routes/customAddons1/TessrinAchievement/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { guardedAmount, passwordRule } from '../../stock/money/payPassword'
import { giveToMember, ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { logRow } from '../assets'

const name = sideAccounts.greenScore
sample('/customAddons1/TessrinAchievement/GreenIntegrateList', {}, { title: name })

/** The tokens that one point gives. */
const ratio = 0.5
const conversionText = `${name}兑${sideAccounts.tessrin} 1:${ratio}`

const holds = (visit: Visit) => priceText(visit.of(sideWallet).holds(visit.user.user_id, 'greenScore'))

/**
 * The position is the contract: the page gets only the names and sends back an index as type, so
 * reordering the tabs changes what each one filters. An entry of zero would show under the first
 * tab alone.
 */
const tabs = [
  { name: '全部', has: () => true },
  { name: '收入', has: (amount: number) => amount > 0 },
  { name: '支出', has: (amount: number) => amount < 0 },
]

answer(greenScoreApi.account, (_, visit) => ({
  tessrin_score: holds(visit),
  ContriButionTitle: name,
  score_transfer: 1,
  score_transfer_msg: `${name}转送`,
  score_to_equity: 1,
  score_to_equity_msg: conversionText,
  scoreType: tabs.map((tab) => ({ name: tab.name })),
}))

answer(greenScoreApi.log, ({ type, ...page }, visit) =>
  paged(
    ownEntries('greenScore', visit)
      .filter(({ amount }) => tabs[type]?.has(amount))
      .map((entry) => logRow('greenScore', entry)),
    page,
  ),
)

answer(greenScoreApi.transferSetting, (_, visit) => ({
  ...passwordRule(visit),
  title: name,
  tessrin_score: holds(visit),
  score_transfer_rate: '免费',
}))
answer(greenScoreApi.transfer, ({ user_id = '', ...sent }, visit) => {
  const amount = guardedAmount(sent, visit)
  return giveToMember({ account: 'greenScore', amount, tonum: user_id, fee: 0, reason: `${name}转送` }, visit)
})

answer(greenScoreApi.conversionSetting, (_, visit) => ({
  ...passwordRule(visit),
  title: name,
  tessrin_score: holds(visit),
  score_to_equity_msg: conversionText,
}))
answer(greenScoreApi.convert, (sent, visit) => {
  const amount = guardedAmount(sent, visit)
  const { user_id } = visit.user
  const accounts = visit.of(sideWallet)
  accounts.debit(user_id, 'greenScore', amount, `兑换${sideAccounts.tessrin}`, { kind: 'exchange' })
  // Half the points arrive as tokens, rounded down to a whole unit: 101 taken gives 50. The debit
  // comes first, so if it throws nothing is credited.
  accounts.credit(user_id, 'tessrin', Math.floor(amount * ratio), `${name}兑换`, { kind: 'exchange' })
  visit.msg = '兑换成功'
  return null
})

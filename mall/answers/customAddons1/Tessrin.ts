/*
 * Answers the calls for the side account keyed tessrin: its overview, log and notice, gifts to
 * another member, and cashing out into the balance account. Income figures are summed from the
 * visitor's own entries, while the holding is read from the shared side wallet on each call. Both
 * spending calls put what was sent through guardedAmount before any money moves. The settings
 * calls report the same fee constants that the spending calls use, so the page and the booking
 * agree.
 */
import { tessrinApi } from '@/routes/customAddons1/Tessrin/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { guardedAmount, passwordRule } from '../../stock/money/payPassword'
import { giveToMember, ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { sumOf } from '../../stock/people/teamOrders'
import type { WalletEntry } from '../../stock/money/wallet'
import { logRow } from '../assets'

const name = sideAccounts.tessrin
sample('/customAddons1/Tessrin/index', {}, { title: name })

/**
 * Cents for one whole token, while token amounts are counted in hundredths, like cents.
 */
const priceCents = 268
const transferFee = 2
const cashOutFee = 5

const holds = (visit: Visit) => priceText(visit.of(sideWallet).holds(visit.user.user_id, 'tessrin'))
const total = (entries: readonly WalletEntry[]) => priceText(sumOf(entries, ({ amount }) => amount))

answer(tessrinApi.account, (_, visit) => {
  // Debits are negative and drop out here. The three sums below share this list; the one for today
  // covers the 24 hours up to now, not the calendar day.
  const incomes = ownEntries('tessrin', visit).filter(({ amount }) => amount > 0)
  return {
    always: { total_tessrin: 10_000_000, now_tessrin: 3_260_000, available_tessrin: 1_845_200 },
    info: {
      name,
      wallet_tessrin: holds(visit),
      release_num: total(incomes.filter(({ kind }) => kind === 'gift')),
      total_num: total(incomes),
      today_num: total(incomes.filter(({ time }) => time > visit.now - dayMs)),
      now_price: priceText(priceCents),
    },
    enable_to_balance: 1,
    enable_transfer: 1,
  }
})

answer(tessrinApi.log, (page, visit) =>
  paged(
    ownEntries('tessrin', visit).map((entry) => ({
      ...logRow('tessrin', entry),
      from_type_text: entry.reason,
      desc: `剩余${priceText(entry.after)}枚`,
    })),
    page,
  ),
)

answer(tessrinApi.notice, () => ({
  detail: `<h3>${name}说明</h3><p>${name}由商城按总量发行，随消费逐步释放给会员。</p><p>每日价格由商城公布，仅供参考；变现和转送以提交时的规则为准。</p>`,
}))

answer(tessrinApi.transferSetting, (_, visit) => ({
  ...passwordRule(visit),
  name,
  wallet_tessrin: holds(visit),
  transfer_rate: transferFee,
}))
answer(tessrinApi.transfer, ({ user_id = '', ...sent }, visit) => {
  const amount = guardedAmount(sent, visit)
  return giveToMember(
    { account: 'tessrin', amount, tonum: user_id, fee: transferFee, reason: `${name}转送` },
    visit,
  )
})

answer(tessrinApi.cashOutSetting, (_, visit) => ({
  ...passwordRule(visit),
  title: name,
  wallet_tessrin: holds(visit),
  to_balance_rate: cashOutFee,
}))
answer(tessrinApi.cashOut, (sent, visit) => {
  const amount = guardedAmount(sent, visit)
  const { user_id } = visit.user
  const accounts = visit.of(sideWallet)
  accounts.debit(user_id, 'tessrin', amount, '变现', { kind: 'exchange' })
  // Dividing by 10,000 removes both the hundredths of a token and the percent. An amount of 1,000
  // (10 tokens) gives 1,000 * 268 * 95 / 10,000 = 2,546 cents; a broken cent is rounded down.
  const cents = Math.floor((amount * priceCents * (100 - cashOutFee)) / 10_000)
  accounts.credit(user_id, 'balance', cents, `${name}变现`, { kind: 'exchange' })
  visit.msg = '兑换成功'
  return null
})

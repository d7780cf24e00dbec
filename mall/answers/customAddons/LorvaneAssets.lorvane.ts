/*
 * Runs a points account that can be cashed out. Points come in as gift entries of the side wallet,
 * team orders still unsettled announce more, and withdrawals are asked for in points but paid in
 * money after a fee. The summary, the payout settings and the withdrawal list take rate and fees
 * from the same constants, so what is announced matches what is worked out.
 */
import { lorvaneApi } from '@/routes/customAddons/LorvaneAssets/api'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'
import { payoutWays, withdrawals, WithdrawalState, type Withdrawal } from '../../stock/money/withdrawals'
import { logRow } from '../withdrawals'

const name = sideAccounts.lorvane
sample('/customAddons/LorvaneAssets/index', {}, { title: name })
sample('/customAddons/LorvaneAssets/withdrawList', {
  total_withdraw_amount: '100.00',
  total_actual_withdraw_amount: '5.70',
  withdrawable: '213.50',
  custom_name: name,
})

/** The points that make 1 yuan. */
const rate = 10
const leastPoints = 10
/**
 * Per cent of the money paid out, not of the points.
 */
const fees = { service: 5, balance: 0 }

/**
 * Only a transfer to the balance has its own rate; every other way pays the service fee.
 */
const feeOf = (type: string) => (type === 'balance' ? fees.balance : fees.service)
function paidFor({ amount, type }: Withdrawal) {
  // Points are kept in hundredths. 100.00 points are 10000, which divided by 10 make 1000 cents;
  // the 5 per cent fee takes 50 and 950 are paid. To the balance the full 1000 go.
  const cents = Math.floor(amount / rate)
  const fee = perCent(cents, feeOf(type))
  return { fee, actual: cents - fee }
}

const holds = (visit: Visit) => priceText(visit.of(sideWallet).holds(visit.user.user_id, 'lorvane'))

/** What has come into the account; purchases of the team that can still be returned will bring more. */
const received = (visit: Visit) => ownEntries('lorvane', visit).filter(({ kind }) => kind === 'gift')
const coming = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 5))

const made = (visit: Visit) => visit.of(withdrawals).of(visit.user.user_id, 'lorvane')

// The requested total leaves out refused withdrawals but includes those still waiting. The actual
// total counts only paid ones, after the fee and in money, so the two figures differ in unit as
// well.
answer(lorvaneApi.summary, (_, visit) => ({
  custom_name: name,
  statistics: {
    unsettled_amount: coming.sums(visit).unsettled,
    settled_amount: priceText(sumOf(received(visit), ({ amount }) => amount)),
    amount: holds(visit),
    total_withdraw_amount: priceText(
      sumOf(
        made(visit).filter(({ state }) => state !== WithdrawalState.refused),
        ({ amount }) => amount,
      ),
    ),
    total_actual_withdraw_amount: priceText(
      sumOf(
        made(visit).filter(({ state }) => state === WithdrawalState.paid),
        (withdrawal) => paidFor(withdrawal).actual,
      ),
    ),
  },
}))

answer(lorvaneApi.rewards, ({ status, ...page }, visit) => {
  // A truthy status lists what has arrived in the wallet; otherwise the unsettled team rewards are
  // listed. Their amounts and times are already text, so only the wallet entries need formatting.
  const rows = status
    ? received(visit).map(({ id, reason, amount, time }) => ({
        id,
        desc: reason,
        amount: priceText(amount),
        created_at: timeText(time),
      }))
    : coming.records(visit, 0, { settled: 1, unsettled: 0 }).map(({ seconds, buyer, amount, no, time }) => ({
        id: seconds,
        desc: `${buyer.nickname}消费奖励`,
        amount,
        order_no: no,
        created_at: time,
      }))
  return paged(rows, page)
})

/**
 * The order of the keys is the order in which the ways are offered: balance first, the taxed
 * Alipay way last. The setting below leaves out huifupay_acct.
 */
const ways = {
  balance: { name: '余额', icon: 'balance' },
  ...payoutWays,
  alipay_tax: { name: '支付宝（代缴税）', icon: 'alipay' },
}

answer(lorvaneApi.payoutSetting, (_, visit) => ({
  user_info: { amount: holds(visit) },
  setting: {
    custom_name: name,
    withdraw_min_number: leastPoints,
    transform_rate: rate,
    service_fee_rate: fees.service,
    balance_fee_rate: fees.balance,
    balance_cash_type: Object.entries(ways)
      .filter(([type]) => type !== 'huifupay_acct')
      .map(([type, way]) => ({ type, name: `提现到${way.name}`, img: `/static/pay/${way.icon}.svg` })),
  },
}))

answer(lorvaneApi.withdraw, ({ price, type, name: payee }, visit) => {
  const amount = readCents(price)
  // The least amount is 10 points, or 1000 hundredths. Written as a negated comparison, the test
  // also refuses NaN, which a plain less-than would let through.
  if (!(amount >= leastPoints * 100)) refuse(`最少提现${leastPoints}${name}`)
  visit.of(withdrawals).ask({ userId: visit.user.user_id, account: 'lorvane', amount, type, name: payee })
  return null
})

answer(lorvaneApi.withdrawals, ({ status, ...page }, visit) =>
  paged(
    made(visit)
      .filter(({ state }) => status === '' || state === status)
      .map((withdrawal) => {
        // The shared log row supplies the number and the texts, while fee and payout follow this
        // account's own rate.
        const { change_num, status_text, type, transfer_result } = logRow(withdrawal)
        const { fee, actual } = paidFor(withdrawal)
        return {
          id: withdrawal.id,
          num: change_num,
          status: withdrawal.state,
          status_text,
          type,
          transfer_result,
          poundage_num: priceText(fee),
          poundage_ratio: feeOf(withdrawal.type),
          actual_num: priceText(actual),
          created_at: timeText(withdrawal.time),
          reject_content: withdrawal.remark,
        }
      }),
    page,
  ),
)

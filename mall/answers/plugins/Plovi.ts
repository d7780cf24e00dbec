/*
 * Runs the plugin's two side accounts, plovi_bei and plovi_value: logs, recharge, rewards from
 * merchants to buyers, a payout address and withdrawal. Balances live in sideWallet, and amounts
 * are kept in cents and turned into text on the way out. A recharge opens a bill and leaves the
 * credit to its callback, while a reward debits the merchant at once and notes the order in
 * `given`, which the gift list reads back.
 */
import {
  ploviApi,
  ploviMerchantApi,
  ploviRechargeApi,
  type Giving,
  type PloviGiveRow,
} from '@/routes/plugins/Plovi/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { bills } from '../../stock/money/bills'
import { ownEntries, sideAccounts, sideWallet } from '../../stock/money/sideAccounts'
import { perCent, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'
import type { WalletEntry } from '../../stock/money/wallet'
import { setting, withdraw } from '../withdrawals'

const member = '/plugins/Plovi/PloviCurrency'
const merchant = '/plugins/Plovi/MerchantPloviCurrency'
sample(`${member}/plovi_recharge`, {}, { title: 'Plovi贝充值' })
sample(`${member}/custom_earnings`, { type: 'plovi_bei' }, { title: 'Plovi贝明细' })
sample(`${member}/custom_earnings`, { type: 'freeze_plovi_value' }, { title: '冻结Plovi值' })
sample(`${member}/plovi_value_total_record`, {}, { title: 'Plovi值收益' })
sample(`${member}/capital_member_desc`, {}, { title: 'Plovi贝规则' })
sample('/plugins/Plovi/setting/withdraw/withdraw', {}, { title: 'Plovi贝提现' })
sample(`${merchant}/give_edit`, {}, { as: 'promoter', title: '商家打赏' })
sample(`${merchant}/give_detail_list`, {}, { as: 'promoter', title: '商家打赏明细' })
sample(`${merchant}/custom_earnings`, {}, { as: 'promoter', title: '商家Plovi贝明细' })
sample(`${merchant}/give_rule`, {}, { as: 'promoter', title: '商家打赏规则' })
sample(`${merchant}/capital_member_desc`, {}, { as: 'promoter', title: '商家Plovi贝规则' })

/**
 * The sign of an amount moves into change_type and the number itself is sent without it: -250
 * cents becomes sub with 2.50. `after` is the balance once the entry was booked.
 */
const logRow = ({ time, amount, after, reason }: WalletEntry) => ({
  created_at: timeText(time),
  from_type_text: reason,
  change_type: amount > 0 ? 'add' : 'sub',
  change_num: priceText(Math.abs(amount)),
  desc: `剩余${priceText(after)}`,
  status_msg: '待释放',
})

// Members and merchants share this log; `type` picks the account, and its display name comes from
// sideAccounts.
for (const { earnings } of [ploviApi, ploviMerchantApi]) {
  answer(earnings, ({ type, ...page }, visit) => ({
    ...paged(ownEntries(type, visit).map(logRow), page),
    type_name: sideAccounts[type as keyof typeof sideAccounts],
  }))
}

answer(ploviApi.valueRecords, ({ month = '', balance_type, ...page }, visit) => {
  // The month is matched as the beginning of the formatted time, so it has to be written the same
  // way. An empty month or balance_type lets everything through.
  const entries = ownEntries('plovi_value', visit).filter(
    ({ time, kind }) => timeText(time).startsWith(month) && (!balance_type || kind === balance_type),
  )
  // Spending counts as zero, so entries of +500, -200 and +100 give 600. The sum covers all
  // entries that passed the filter, not just the page sent.
  const income = entries.reduce((sum, { amount }) => sum + Math.max(0, amount), 0)
  return {
    ...paged(entries.map(logRow), page),
    total_profit: priceText(income),
    balance_types: [
      { name: '奖励', value: 'gift' },
      { name: '其他', value: 'other' },
    ],
  }
})

const offers = [
  { money: 10, give: 10, uuid: 'a10' },
  { money: 50, give: 55, uuid: 'a50' },
  { money: 100, give: 120, uuid: 'a100' },
]
answer(ploviRechargeApi.recharge_setting, () => ({
  price_setting_method: 0,
  plovi_bei_name: 'Plovi贝',
  price_ladder: offers,
}))
answer(ploviRechargeApi.recharge, ({ pay_price, plovi_bei }, visit) => {
  const { user_id } = visit.user
  // Handed to the bill as a callback instead of being run here, so opening a bill credits nothing
  // yet.
  const paid = () => visit.of(sideWallet).credit(user_id, 'plovi_bei', readCents(plovi_bei), '充值')
  const { id, no } = visit.of(bills).open(user_id, readCents(pay_price), paid)
  return { trade_no: no, trade_id: id }
})

const rules = {
  detail: '<p>Plovi贝可用于兑换商品，也可由商家打赏给消费者。</p><p>1 枚 Plovi贝约等于 1 元。</p>',
}
answer(ploviApi.rules, () => rules)
answer(ploviMerchantApi.rules, () => rules)
answer(ploviMerchantApi.giveRules, () => ({ detail: '<p>按订单金额的 10% 打赏，每笔订单只能打赏一次。</p>' }))

/** Numbers of 20 digits, as a merchant copies them. */
const numberOf = ({ no }: TeamOrder) => no.replace(/\D/g, '').padStart(20, '8')
/**
 * A tenth of the order, so 25,000 cents bring 2,500. The rule texts and merchant_profit_multiple
 * state the same 10% on their own and must change along with it.
 */
const rewardOf = ({ cents }: TeamOrder) => perCent(cents, 10)
/**
 * Holds order numbers as numberOf writes them, which is also the form the requests carry.
 */
const given = slice(() => new Set<string>())

function giving(visit: Visit, order?: TeamOrder): Giving {
  // Reads a balance of the visiting merchant. Without an order the reply leaves out
  // amount_consumption and shows a reward of 0.00.
  const holds = (account: string) => priceText(visit.of(sideWallet).holds(visit.user.user_id, account))
  return {
    ...(order && { amount_consumption: `${priceText(order.cents)}元` }),
    merchant_profit_multiple: '10%',
    plovi_value_name: sideAccounts.plovi_value,
    available_plovi_value: holds('plovi_value'),
    plovi_bei_name: sideAccounts.plovi_bei,
    available_plovi_bei: order ? priceText(rewardOf(order)) : '0.00',
    plovi_bei: holds('plovi_bei'),
  }
}
/**
 * The number must match in full, padding included: an order whose own number has the digits 1234
 * is known here as sixteen 8s followed by 1234. `refuse` ends the request, so callers can count on
 * an order.
 */
const orderAt = (visit: Visit, order_no: string) =>
  teamOrdersOf(visit).find((order) => numberOf(order) === order_no) ?? refuse('订单不存在')

answer(ploviMerchantApi.giving, ({ order_no }, visit) =>
  giving(visit, order_no ? orderAt(visit, order_no) : undefined),
)
// Here a part of the number is enough, and at most ten matches are offered.
answer(ploviMerchantApi.findOrders, ({ order_no }, visit) => ({
  list: teamOrdersOf(visit)
    .filter((order) => numberOf(order).includes(order_no))
    .slice(0, 10)
    .map((order) => ({ user_id: order.buyer.id, order_no: numberOf(order) })),
}))
answer(ploviMerchantApi.give, ({ order_no }, visit) => {
  // The order of steps matters. A repeat is refused before any money moves, and the order is
  // marked after the debit, so a debit that throws leaves it open for another try.
  if (visit.of(given).has(order_no)) refuse('该订单已打赏')
  const reward = rewardOf(orderAt(visit, order_no))
  visit.of(sideWallet).debit(visit.user.user_id, 'plovi_bei', reward, '商家打赏', { kind: 'gift' })
  visit.of(given).add(order_no)
  visit.msg = '打赏成功'
  return null
})
// Settled orders are listed along with those in `given`. An order without goods gets an empty
// picture and name.
answer(ploviMerchantApi.gifts, (page, visit) =>
  paged(
    teamOrdersOf(visit)
      .filter((order) => order.isSettled || visit.of(given).has(numberOf(order)))
      .map((order): PloviGiveRow => ({
        created_at: timeText(order.at),
        pic_url: order.goods[0]?.pic_url ?? '',
        goods_name: order.goods[0]?.goods_name ?? '',
        price: priceText(order.cents),
        order_no: numberOf(order),
        reward_method: 'Plovi贝',
        change_type: 'sub',
        change_num: priceText(rewardOf(order)),
        desc: `打赏给${order.buyer.nickname}`,
      })),
    page,
  ),
)

/**
 * One payout address per user id; saving again replaces the former one.
 */
const addresses = slice(() => new Map<number, string>())
answer(ploviApi.address, (_, visit) => ({ address: visit.of(addresses).get(visit.user.user_id) ?? '' }))
answer(ploviApi.keepAddress, ({ address }, visit) => {
  visit.of(addresses).set(visit.user.user_id, address)
  visit.msg = '保存成功'
  return null
})

answer(ploviApi.payoutSetting, (_, visit) => {
  // The other terms pass unchanged, but bank is the one way of payout left in the list.
  const { balance_cash_type: ways, ...terms } = setting('plovi_bei', visit)
  return { ...terms, balance_cash_type: ways.filter(({ type }) => type === 'bank') }
})
answer(ploviApi.withdraw, (request, visit) => withdraw('plovi_bei', request, visit))

import { scoreApi, transferApis } from '@/routes/plugins/pages/assets/api'
import { mallApi } from '@/utils/api'
import type { AssetLogRow, WithdrawalLogRow } from '@/utils/api/records/assets'
import { answer, refuse } from '../engine'
import type { Visit } from '../engine'
import { priceText, timeText } from '../format'
import { paged } from '../paging'
import { people } from '../people'
import { sample } from '../samples'
import { centsPerPoint, wallet } from '../wallet'
import type { WalletEntry } from '../wallet'

sample('/plugins/pages/assets/balance/index', {}, { title: '我的余额' })
sample('/plugins/pages/assets/balance/list', { type: 3 })
sample('/plugins/pages/assets/currency/index', {}, { title: '我的积分' })
sample('/plugins/pages/assets/balance/transferMoney', { modal_type: 'score' })

const { balance, currency } = mallApi.assets

const amountText = (account: string, amount: number) => (account === 'balance' ? priceText(amount) : String(amount))

function logRow(account: string, entry: WalletEntry): AssetLogRow {
  return {
    id: entry.id,
    desc: entry.reason,
    change_type: entry.amount > 0 ? 'add' : 'sub',
    change_num: amountText(account, Math.abs(entry.amount)),
    current_num: amountText(account, entry.after),
    created_at: timeText(entry.time),
    from_type: '',
    capital_type: entry.kind,
    capital_type_str: entry.reason,
  }
}

const entriesOf = (visit: Visit, account: string) => visit.of(wallet).entries(visit.user.user_id, account)

const dayMs = 86_400_000
const sumOf = (entries: readonly WalletEntry[]) => Math.abs(entries.reduce((sum, { amount }) => sum + amount, 0))

answer(balance.detail, (_, visit) => {
  const entries = entriesOf(visit, 'balance')
  const today = entries.filter(({ amount, time }) => amount > 0 && time > visit.now - dayMs)
  return {
    now_balance: priceText(visit.of(wallet).holds(visit.user.user_id, 'balance')),
    today_income: priceText(sumOf(today)),
    top_up_num: priceText(sumOf(entries.filter(({ kind }) => kind === 'recharge'))),
    use_num: priceText(sumOf(entries.filter(({ kind }) => kind === 'order'))),
    withdraw_num: priceText(sumOf(entries.filter(({ kind }) => kind === 'withdrawal'))),
    balance_cash_status: 1,
    is_balance_transfer: 1,
    is_balance_score: 1,
  }
})

const balanceKinds: Record<number, string> = { 1: 'recharge', 3: 'order' }
const WithdrawalType = 2

answer(balance.balanceList, ({ type, ...page }, visit) => {
  if (Number(type) === WithdrawalType) return paged<WithdrawalLogRow>([], page)
  const entries = entriesOf(visit, 'balance').filter(({ kind }) => kind === balanceKinds[type])
  return paged(
    entries.map((entry) => logRow('balance', entry)),
    page,
  )
})

answer(scoreApi.withdrawals, (page) => paged<WithdrawalLogRow>([], page))

answer(currency.totalData, (_, visit) => ({
  score: visit.of(wallet).holds(visit.user.user_id, 'score'),
  frozen_score: 0,
  score_statistics_range: 1,
  is_score_transfer: 1,
  is_score_balance: 1,
}))

const settled = 1

answer(currency.scoreList, ({ status, ...page }, visit) => {
  const entries = Number(status ?? settled) === settled ? entriesOf(visit, 'score') : []
  return paged(
    entries.map((entry) => logRow('score', entry)),
    page,
  )
})

/** What a transfer moves: to a member, or into the other account at a ratio. */
const transfers: Record<string, { from: 'balance' | 'score'; into?: 'balance' | 'score' }> = {
  get_user: { from: 'balance' },
  balance: { from: 'balance', into: 'score' },
  score: { from: 'score' },
  score_balance: { from: 'score', into: 'balance' },
}

const transferOf = (type: string) => transfers[type] ?? refuse('该账户暂不支持转赠')

answer(transferApis.mall.settings, ({ modal_type }, visit) => {
  const { from, into } = transferOf(modal_type)
  return {
    capital: amountText(from, visit.of(wallet).holds(visit.user.user_id, from)),
    explain: into ? `${100 / centsPerPoint}积分兑换1元` : '实时到账，不收手续费',
    ratio: 100 / centsPerPoint,
    pay_password_status: 1,
    is_setting_pay_password: visit.user.payPassword ? 1 : 0,
  }
})

answer(transferApis.mall.send, ({ modal_type, score, user_id, transaction_password }, visit) => {
  const { from, into } = transferOf(modal_type)
  const { user } = visit
  const accounts = visit.of(wallet)
  if (!user.payPassword || transaction_password !== user.payPassword) refuse('支付密码不正确')
  const amount = Math.round(Number(score) * (from === 'balance' ? 100 : 1))
  if (!(amount > 0)) refuse('请输入正确的数量')
  if (into) {
    accounts.debit(user.user_id, from, amount, '资产兑换', { kind: 'exchange' })
    const gained = into === 'score' ? Math.floor(amount / centsPerPoint) : amount * centsPerPoint
    accounts.credit(user.user_id, into, gained, '资产兑换', { kind: 'exchange' })
    visit.msg = '兑换成功'
    return null
  }
  const receiver = visit.of(people).byId(Number(user_id)) ?? refuse('会员不存在')
  if (receiver === user) refuse('不能转给自己')
  accounts.transfer(user.user_id, receiver.user_id, from, amount)
  visit.msg = '转赠成功'
  return null
})

answer(mallApi.user.searchUser, ({ user_id, type }, visit) => {
  const everybody = visit.of(people)
  const found = Number(type) === 1 ? everybody.byMobile(String(user_id)) : everybody.byId(Number(user_id))
  const { user_id: id, nickname, avatar_url, mobile } = found ?? refuse('暂未搜索到相关会员')
  return { id, nickname, avatar_url, mobile }
})

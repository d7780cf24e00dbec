import { assetApi, bottleCouponApi } from '@/modules/assets/accountApi'
import { assetExchangeApi } from '@/routes/customAddons/Asets/api'
import { walletApi } from '@/routes/plugins/pages/assets/api'
import { mallApi } from '@/utils/api'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { answer, refuse, type Visit } from '../engine'
import { dayMs, priceText, readCents, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { ownEntries, sideAccounts, sideWallet, type SideAccount } from '../stock/money/sideAccounts'
import { wallet, type WalletEntry } from '../stock/money/wallet'
import { withdrawalLog } from './withdrawals'

sample('/plugins/pages/assets/balance/index', {}, { title: '我的余额' })
sample('/plugins/pages/assets/balance/list', { type: 3 })
sample('/plugins/pages/assets/balance/myWallet', {}, { title: '我的钱包' })
sample('/plugins/pages/assets/currency/index', {}, { title: '我的积分' })
for (const home_type of ['currency', 'asset', 'coin', 'bottle_coupon', 'quota']) {
  sample('/plugins/pages/assets/currency/index', { home_type, code: home_type })
}
sample('/customAddons/Asets/recharge')
for (const type of [1, 2, 9, 10]) sample('/plugins/pages/assets/balance/list', { type })

const amountText = (account: string, amount: number) =>
  account === 'score' ? String(amount) : priceText(amount)

export function logRow(account: string, entry: WalletEntry): AssetLogRow {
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

/** The same for whoever asks, as the app lists it. */
export const accountLog = (account: string, visit: Visit) =>
  ownEntries(account, visit).map((entry) => logRow(account, entry))

const sumOf = (entries: readonly WalletEntry[]) =>
  Math.abs(entries.reduce((sum, { amount }) => sum + amount, 0))

answer(walletApi.detail, (_, visit) => {
  const entries = ownEntries('balance', visit)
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
    is_balance_currency: 1,
  }
})

/** Where the balance's movements come from. */
const sources: Record<string, string> = {
  order: '购物',
  recharge: '充值',
  gift: '赠送',
  refund: '退款',
  transfer: '转账',
  exchange: '兑换',
  withdrawal: '提现',
  other: '其他',
}

answer(walletApi.months, ({ month, type, ...page }, visit) => {
  const months = new Map<string, WalletEntry[]>()
  for (const entry of ownEntries('balance', visit)) {
    const name = timeText(entry.time).slice(0, 7)
    if ((month && name !== month) || (type && entry.kind !== type)) continue
    months.set(name, [...(months.get(name) ?? []), entry])
  }
  const groups = [...months].map(([name, entries]) => ({
    timeStr: name.replace('-', '年').concat('月'),
    sr: priceText(sumOf(entries.filter(({ amount }) => amount > 0))),
    zc: priceText(sumOf(entries.filter(({ amount }) => amount < 0))),
    list: entries.map((entry) => ({
      ...logRow('balance', entry),
      from_type: entry.kind,
      capital_type: entry.amount > 0 ? 'in' : 'out',
    })),
  }))
  return { ...paged(groups, page), from_type_map: sources, capital_type_map: { in: '收入', out: '支出' } }
})

const balanceKinds: Record<number, string> = { 1: 'recharge', 3: 'order' }
const WithdrawalType = 2

answer(walletApi.balanceList, ({ type, ...page }, visit) => {
  if (Number(type) === WithdrawalType) return withdrawalLog('balance', page, visit)
  const entries = ownEntries('balance', visit).filter(({ kind }) => kind === balanceKinds[Number(type)])
  return paged(
    entries.map((entry) => logRow('balance', entry)),
    page,
  )
})

answer(mallApi.assets.currency.totalData, ({ code }, visit) => {
  const accounts = visit.of(sideWallet)
  const { user_id } = visit.user
  if (code === 'currency') {
    const currency_num = priceText(accounts.holds(user_id, 'currency'))
    return { name: sideAccounts.currency, currency_num, is_transfer: 1, enable_balance: 1 }
  }
  return {
    score: accounts.holds(user_id, 'score'),
    frozen_score: 0,
    score_statistics_range: 1,
    total_added_num: '86.40',
    yesteday_added_num: '1.20',
    is_score_cash: 1,
    is_score_transfer: 1,
    is_score_balance: 1,
    harvune_score_trans: 1,
  }
})

const settled = 1

function logOf(account: string, page: PageQuery, visit: Visit) {
  return paged(
    ownEntries(account, visit).map((entry) => {
      const row = logRow(account, entry)
      return { ...row, desc: `变动后剩余${row.current_num}` }
    }),
    page,
  )
}

answer(mallApi.assets.currency.scoreList, ({ status, code, ...page }, visit) => {
  if (code) return logOf('currency', page, visit)
  return (status ?? settled) === settled ? logOf('score', page, visit) : paged<AssetLogRow>([], page)
})

answer(assetApi.info, (_, visit) => ({
  score: priceText(visit.of(sideWallet).holds(visit.user.user_id, 'asset')),
  redpack: priceText(visit.of(sideWallet).holds(visit.user.user_id, 'redPacket')),
  redpack_name: sideAccounts.redPacket,
  currency_name: '通证',
  mobile: visit.user.mobile,
}))
answer(assetExchangeApi.price, () => ({ close: '2.50' }))
answer(assetExchangeApi.recharge, ({ amount, address }, visit) => {
  if (!address) refuse('请输入钱包地址')
  const cents = readCents(amount)
  if (!(cents > 0)) refuse('请输入正确的数量')
  visit.of(sideWallet).debit(visit.user.user_id, 'redPacket', cents, '兑换通证', { kind: 'exchange' })
  visit.msg = '兑换成功'
  return null
})
answer(assetApi.scoreLog, (page, visit) => logOf('asset', page, visit))
answer(assetApi.redPacketLog, (page, visit) => logOf('redPacket', page, visit))

answer(bottleCouponApi.info, (_, visit) => {
  const holds = (account: SideAccount) => priceText(visit.of(sideWallet).holds(visit.user.user_id, account))
  const { coin: coin_name, bottle_coupon: coupon_name, quota: quota_name } = sideAccounts
  return {
    config: { coin_name, coupon_name, quota_name, is_trans_coupon: 1, is_enable: 1 },
    userWallet: {
      bottle_coupon: holds('bottle_coupon'),
      coin: holds('coin'),
      account: '0.00',
      quota: holds('quota'),
    },
    bottle_coupon: holds('bottle_coupon'),
    is_trans_coin: 1,
    is_trans_quota: 1,
  }
})
answer(bottleCouponApi.log, ({ capital_type, type, ...page }, visit) =>
  type === settled ? logOf(capital_type, page, visit) : paged<AssetLogRow>([], page),
)

/*
 * Gives the demo shopper a past in the score game's accounts and reads those accounts for whoever
 * asks. While the module loads, `history` is filled with sample movements by wallet key. The slice
 * then replays them into the shared wallet, keeps a record of each withdrawal among `withdrawals`,
 * and hands back that same wallet. Reads ask for the slice instead of `wallet`, because it is the
 * slice that writes the samples.
 */
import type { ScoreLogRow } from '@/editions/scoreGame/incomeList'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { demoPeople } from '../people/people'
import { wallet, type WalletEntry } from './wallet'
import { withdrawals, WithdrawalState, type Withdrawal } from './withdrawals'

/** An account of the score game, in the wallet under its `key`; counted in cents. */
export interface ScoreAccount {
  key: string
  name: string
}

/** What a partner has earned at a shop, or at the platform, whose number is 0. */
export interface PartnerWallet extends ScoreAccount {
  type: string
  shopId: number
}

export const goldScore: ScoreAccount = { key: 'gold_score', name: '金币积分' }
export const costScore: ScoreAccount = { key: 'cost_score', name: '消费积分' }

/**
 * The key joins type and shop, so `shop_partner:1` and `shop_partner:2` stay separate accounts
 * under one name.
 */
const partnerWallet = (type: string, name: string, shopId: number): PartnerWallet => ({
  key: `${type}:${shopId}`,
  type,
  name,
  shopId,
})
export const partnerWallets = [
  partnerWallet('platform_partner', '平台合伙人积分', 0),
  partnerWallet('shop_partner', '门店合伙人积分', 1),
  partnerWallet('shop_share', '门店分红积分', 1),
  partnerWallet('shop_partner', '门店合伙人积分', 2),
]

/** What a shop has given. */
export const shopScore = (shopId: number): ScoreAccount => ({
  key: `shop_score:${shopId}`,
  name: '店积分',
})

type Habit = [daysAgo: number, kind: string, reason: string, cents: number]

/**
 * Twenty daily steps from 19.6 down to 0.6 days ago, each a cent larger: `growing(36)` runs from
 * 36 to 55 cents.
 */
const growing = (cents: number): Habit[] =>
  Array.from({ length: 20 }, (_, index) => [19.6 - index, 'growth', '每日增值', cents + index])

const history: Record<string, Habit[]> = {
  [goldScore.key]: [
    [60, 'recharge', '金币积分充值', 100_000],
    [45, 'order', '实体店消费', -16_800],
    [38, 'withdrawal', '金币积分提现', -10_000],
    [30, 'recharge', '金币积分充值', 50_000],
    [24, 'order', '实体店消费', -9_800],
    ...growing(36),
    [0.4, 'withdrawal', '金币积分提现', -5000],
  ],
  [costScore.key]: [
    [45, 'reward', '实体店消费返还', 8400],
    [24, 'reward', '实体店消费返还', 4900],
    ...growing(11),
    [0.6, 'withdrawal', '消费积分提现', -2000],
  ],
}
partnerWallets.forEach(({ key, name }, index) => {
  // Later wallets earn less: the first reward is 26,000 cents at index 0 and 15,500 at index 3.
  // Daily growth is given to index 0 alone.
  history[key] = [
    [50, 'reward', `${name}奖励`, 26_000 - index * 3500],
    [26, 'reward', `${name}奖励`, 18_000 - index * 2500],
    [12, 'withdrawal', `${name}提现`, -6000],
    ...(index ? [] : growing(9)),
    [0.8, 'reward', `${name}奖励`, 3600],
  ]
})
for (const shopId of [1, 2]) {
  // Seven rewards, five days apart, from 40 to 10 days ago: shop 1 gives 1,560 rising to 1,800
  // cents, shop 2 gives 1,440 rising to 1,680.
  history[shopScore(shopId).key] = Array.from({ length: 7 }, (_, index) => [
    40 - index * 5,
    ...(['reward', '消费赠送', 1680 - shopId * 120 + index * 40] as const),
  ])
}

/** What has become of a withdrawal: the oldest were refused, the latest waits to be looked at. */
function outcomeOf(daysAgo: number): Partial<Withdrawal> {
  // Both limits are exclusive. Of the samples, 38 days ago counts as refused, 12 days as paid, and
  // 0.4 days as still asked.
  if (daysAgo > 30) return { state: WithdrawalState.refused, remark: '开户行与银行卡不符，请重新填写' }
  return { state: daysAgo > 2 ? WithdrawalState.paid : WithdrawalState.asked }
}

/** The wallet with what people have in the game. */
export const scoreAccounts = slice((mall) => {
  const accounts = mall.of(wallet)
  const { user_id: userId } = demoPeople.shopper
  for (const [account, habits] of Object.entries(history)) {
    for (const [daysAgo, kind, reason, cents] of habits) {
      const time = mall.now() - daysAgo * dayMs
      // The sign picks the direction and the wallet gets the amount without it: -16,800 becomes a
      // debit of 16,800.
      if (cents > 0) accounts.credit(userId, account, cents, reason, { kind, time })
      else accounts.debit(userId, account, -cents, reason, { kind, time })
      if (kind !== 'withdrawal') continue
      const asked = { userId, account, amount: -cents, type: 'bank' }
      const { state } = mall.of(withdrawals).keep(asked, { time, ...outcomeOf(daysAgo) })
      // The debit above has already taken the money, so a refusal returns it a day later: the
      // 10,000 cents of 38 days ago come back 37 days ago.
      if (state === WithdrawalState.refused)
        accounts.credit(userId, account, -cents, '提现退回', { kind, time: time + dayMs })
    }
  }
  return accounts
})

export const scoreHeld = ({ key }: ScoreAccount, visit: Visit) =>
  visit.of(scoreAccounts).holds(visit.user.user_id, key)
export const scoreEntries = ({ key }: ScoreAccount, visit: Visit) =>
  visit.of(scoreAccounts).entries(visit.user.user_id, key)

/** What is earned stays frozen for a week. */
export const isFrozen = ({ kind, time }: WalletEntry, mall: Pick<Mall, 'now'>) =>
  kind === 'reward' && time > mall.now() - 7 * dayMs

/**
 * Type and shop must both match, and the shop may come as text: `shop_share` is found with '1' and
 * refused with '2'.
 */
export const partnerWalletOf = (type: string, shopId: number | string = 0) =>
  partnerWallets.find((one) => one.type === type && one.shopId === Number(shopId)) ?? refuse('账户不存在')

const kinds: Record<string, string> = {
  recharge: '充值',
  order: '消费',
  withdrawal: '提现',
  growth: '积分增值',
  reward: '奖励',
  bonus: '充值赠送',
}

/** A movement as the game's logs show it. */
export const scoreLogRow = ({ id, kind, amount, after, time, reason }: WalletEntry): ScoreLogRow => ({
  id,
  capital_type_text: kinds[kind] ?? '其他',
  change_type: amount > 0 ? 'add' : 'sub',
  change_num: priceText(Math.abs(amount)),
  after_num: priceText(after),
  created_at: timeText(time),
  desc: reason,
})

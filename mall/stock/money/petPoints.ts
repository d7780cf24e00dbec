import { pointKinds } from '@/routes/plugins4/LoveMall/texts'
import type { PointType, UserEquity } from '@/routes/plugins4/LoveMall/api'
import { slice, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { demoPeople } from '../people/people'
import { wallet } from './wallet'

/** The pet mall's points by number; counted in hundredths. */
export const petPointNames: Record<PointType, string> = {
  1: '绿色积分',
  2: '生态积分',
  3: '津贴券',
  4: '通证',
  5: '公益券',
  6: '股权基金',
}

/** Under which the wallet keeps a kind of them. */
export const petAccount = (type: PointType) => `pet:${type}`

/** In the mall's money, in cents. */
export const petPrices = { greenPoint: 120, security: 580 }

type Habit = [daysAgo: number, type: PointType, reason: string, hundredths: number]

const past: Habit[] = [
  [48, 1, '购物赠送', 68_000],
  [46, 5, '公益捐赠返还', 1200],
  [44, 2, '新人礼包', 50_000],
  [41, 4, '生态积分闪兑', 36_000],
  [40, 1, '兑换生态包', -20_000],
  // More than a page of the ledger holds.
  ...Array.from({ length: 18 }, (_, index): Habit => [38 - index * 2, 2, '生态包释放', 1250]),
  [21, 3, '团队津贴', 8800],
  [16, 6, '股权分配', 3000],
  [12, 1, '购物赠送', 12_800],
  [9, 4, '售卖通证', -5000],
  [6, 3, '津贴抵扣', -1500],
  [1, 5, '公益捐赠返还', 300],
]

/** The wallet with what people have in the pet mall; the newcomer has nothing yet. */
export const petPoints = slice((mall) => {
  const accounts = mall.of(wallet)
  for (const { user_id: userId } of [demoPeople.shopper, demoPeople.promoter]) {
    for (const [daysAgo, type, reason, amount] of past) {
      const time = mall.now() - daysAgo * dayMs
      if (amount > 0) accounts.credit(userId, petAccount(type), amount, reason, { time })
      else accounts.debit(userId, petAccount(type), -amount, reason, { time })
    }
  }
  return accounts
})

export const petHolds = (type: PointType, visit: Visit) =>
  visit.of(petPoints).holds(visit.user.user_id, petAccount(type))

/** What somebody holds of each kind. */
export const petEquity = (visit: Visit): UserEquity =>
  Object.fromEntries(pointKinds.map(({ type, field }) => [field, priceText(petHolds(type, visit))]))

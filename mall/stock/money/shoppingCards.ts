/*
 * Keeps the cents of shopping cards as two wallet accounts, one for each zone, and offers reading,
 * filling, spending and giving back on them. The slice seeds six months for the demo shopper and
 * returns functions over the wallet, so the balances live there and not here.
 */
import type { CardZone } from '@/routes/plugins2/CardCoupons/api'
import { slice } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { demoPeople } from '../people/people'
import { wallet } from './wallet'

export const shoppingCardName = '青禾购物卡'

/** What a checkout says of the card: how many cents it can pay, and whether it does. */
export const cardDeduction = (cents: number, paid = 0) => ({
  name: shoppingCardName,
  money: priceText(cents),
  extra: [`可抵扣${priceText(cents)}元`],
  is_show_radio: 1,
  is_use: paid ? 1 : 0,
})

export const zoneNames: Record<CardZone, string> = { self_zone: '自营区', consume_zone: '大众消费区' }
/**
 * The order counts: `spend` draws on the first zone before it turns to the second.
 */
export const zones: CardZone[] = ['self_zone', 'consume_zone']

/** What people have on their shopping cards, in cents, in two zones. */
export const shoppingCards = slice((mall) => {
  const accounts = mall.of(wallet)
  const { user_id } = demoPeople.shopper
  for (const [index, zone] of zones.entries()) {
    for (let month = 6; month > 0; month -= 1) {
      const time = mall.now() - (month * 30 - index * 4) * dayMs
      accounts.credit(user_id, zone, 12_000 - index * 4000, '茶礼积分卡', { kind: 'card', time })
      // Each purchase follows its credit by a day. The six rounds leave 72,000 - 23,100 = 48,900
      // cents in `self_zone` and 48,000 - 23,100 = 24,900 in `consume_zone`.
      accounts.debit(user_id, zone, 3_500 + month * 100, '商城购物', { kind: 'order', time: time + dayMs })
    }
  }
  return {
    entries: (userId: number, zone: CardZone) => accounts.entries(userId, zone),
    holds: (userId: number, zone: CardZone) => accounts.holds(userId, zone),
    total: (userId: number) => zones.reduce((sum, zone) => sum + accounts.holds(userId, zone), 0),
    fill(userId: number, zone: CardZone, cents: number, reason: string) {
      accounts.credit(userId, zone, cents, reason, { kind: 'card' })
    },
    // Expects no more than `total` holds. From the seeded cards, 50,000 cents take 48,900 out of
    // `self_zone` and 1,100 out of `consume_zone`.
    spend(userId: number, cents: number) {
      let left = cents
      for (const zone of zones) {
        const part = Math.min(left, accounts.holds(userId, zone))
        accounts.debit(userId, zone, part, '商城购物', { kind: 'order' })
        left -= part
      }
    },
    giveBack(userId: number, cents: number) {
      // The whole sum goes to `self_zone`, whichever zone had paid.
      accounts.credit(userId, 'self_zone', cents, '商城购物', { kind: 'refund' })
    },
  }
})

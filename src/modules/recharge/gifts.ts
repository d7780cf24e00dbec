import type { RechargeActivity, RechargeGift } from '@/utils/api/recharge'

/** What an amount brings: the gifts of the last tier in the mall's order that it reaches. */
export function giftsFor(amount: number, activity: RechargeActivity | [] | undefined): RechargeGift[] {
  if (!activity || Array.isArray(activity)) return []
  const gifts = activity.give_info?.findLast(({ num }) => amount >= Number(num))?.data ?? []
  return gifts.filter(giftText)
}

export const giftIcons = { balance: 'gold-coin-o', score: 'points', coupon: 'coupon-o' } as const

/** Of a kind that this release doesn't know, its name alone. */
export function giftText(gift: RechargeGift) {
  if (gift.type === 'coupon') return gift.data.map(({ name }) => name).join('、')
  return gift.type in giftIcons ? `送${gift.data}${gift.name}` : gift.name
}

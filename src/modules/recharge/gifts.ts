import type { RechargeActivity, RechargeGift } from '@/utils/api/recharge'

/** What an amount brings: the gifts of the last tier in the mall's order that it reaches. */
export function giftsFor(amount: number, activity: RechargeActivity | [] | undefined): RechargeGift[] {
  if (!activity || Array.isArray(activity)) return []
  return activity.give_info?.findLast(({ num }) => amount >= Number(num))?.data ?? []
}

export function giftText(gift: RechargeGift) {
  return gift.type === 'coupon' ? gift.data.map(({ name }) => name).join('、') : `送${gift.data}${gift.name}`
}

export const giftIcons = { balance: 'gold-coin-o', score: 'points', coupon: 'coupon-o' } as const

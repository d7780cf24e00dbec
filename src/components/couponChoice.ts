import type { CouponRecord } from '@/utils/api/records/coupon'

type Copy = Pick<CouponRecord, 'id' | 'user_coupon_id'>

interface ChoiceLimits {
  /** By coupon id: how many copies of it one order takes. */
  maxUseNumPerType?: Record<string, number>
  /** How many coupons one order takes in all. */
  maxStock?: number | string
}

const without = (chosen: readonly number[], id: number) => chosen.filter((other) => other !== id)

/** The coupon that the chosen copies belong to. */
export function chosenCoupon(copies: readonly Copy[], chosen: readonly number[]) {
  return copies.find(({ user_coupon_id = 0 }) => chosen.includes(user_coupon_id))?.id
}

/** One coupon: another tap on it gives it back. */
export function chooseOne(chosen: readonly number[], { user_coupon_id = 0 }: Copy) {
  return chosen.includes(user_coupon_id) ? [] : [user_coupon_id]
}

/** Several copies of one coupon. What was chosen can always be given back. */
export function chooseCopy(copies: readonly Copy[], chosen: readonly number[], copy: Copy, locked: boolean) {
  const { id, user_coupon_id = 0 } = copy
  if (chosen.includes(user_coupon_id)) return without(chosen, user_coupon_id)
  const first = chosenCoupon(copies, chosen)
  return locked || (first !== undefined && first !== id) ? [...chosen] : [...chosen, user_coupon_id]
}

/** True when an order takes no further copy of this coupon. */
export function isUsedUp(
  copies: readonly Copy[],
  chosen: readonly number[],
  id: number,
  limits: ChoiceLimits,
) {
  const most = limits.maxUseNumPerType?.[id]
  const count = copies.filter((copy) => copy.id === id && chosen.includes(copy.user_coupon_id ?? 0)).length
  return most !== undefined && count >= most
}

/** Copies of any coupons, as many as the goods and each coupon allow; a refusal says why. */
export function chooseWithin(
  copies: readonly Copy[],
  chosen: readonly number[],
  { id, user_coupon_id = 0 }: Copy,
  limits: ChoiceLimits,
): { chosen: number[]; refusal?: string } {
  if (chosen.includes(user_coupon_id)) return { chosen: without(chosen, user_coupon_id) }
  const stock = Number(limits.maxStock || Infinity)
  if (chosen.length >= stock) return { chosen: [...chosen], refusal: '库存已不足' }
  if (isUsedUp(copies, chosen, id, limits)) return { chosen: [...chosen], refusal: '优惠券使用数量已达上限' }
  return { chosen: [...chosen, user_coupon_id] }
}

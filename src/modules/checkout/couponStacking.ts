import type { CouponRecord } from '@/utils/api/records/coupon'

export const isStackable = ({ is_superposition_use }: CouponRecord) => Boolean(is_superposition_use)

const cents = (amount: number | string | undefined) => Math.round((Number(amount) || 0) * 100)

/**
 * True when no further copy fits: the chosen coupons have brought the price to nothing, or what is left of the order's
 * amount after their thresholds reaches no further threshold.
 */
export function isStackFull(
  coupons: readonly CouponRecord[],
  chosen: readonly number[],
  total: number | string,
) {
  const used = coupons.filter(({ user_coupon_id = 0 }) => chosen.includes(user_coupon_id))
  const [first] = used
  if (!first) return false
  const left = cents(total) - used.reduce((sum, { sub_price }) => sum + cents(sub_price), 0)
  const budget = cents(total) - used.reduce((sum, { min_price }) => sum + cents(min_price), 0)
  const fits = coupons.some((coupon) => coupon.id === first.id && cents(coupon.min_price) <= budget)
  return left <= 0 || (isStackable(first) && !fits)
}

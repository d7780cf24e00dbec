import { computed, reactive } from 'vue'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { CheckoutRules } from '../orderKinds'
import type { CheckoutStart } from './submitQuery'
import { useOrderChoices } from './useOrderChoices'
import { useOrderCreation } from './useOrderCreation'
import { useOrderPrice } from './useOrderPrice'

/**
 * One order from its first price to the cashier. Every amount is the server's, and no order is created while a price
 * is on its way.
 */
export function useCheckout(start: CheckoutStart, rules: CheckoutRules) {
  const price = useOrderPrice(start, rules)
  return reactive({
    ...price,
    ...useOrderChoices(start, price, rules),
    ...useOrderCreation(start, rules, price),
    coupons: computed<CouponRecord[]>(() => price.deduct.value?.coupon?.list ?? []),
  })
}

export type Checkout = ReturnType<typeof useCheckout>

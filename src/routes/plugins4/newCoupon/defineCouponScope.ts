import { defineComponent, h } from 'vue'
import type { CouponDetail } from '@/utils/api/records/coupon'
import type { ScopeGoodsRow } from '@/modules/coupons/api'
import type { CouponPageQuery } from '@/modules/coupons/links'
import CouponScopePage from './CouponScopePage.vue'

export interface OpenedCoupon extends CouponPageQuery {
  /** "1": there is nothing to be done with it. */
  is_disabled: string
}

/** The page of one coupon, with the goods and shops that it counts for. */
export interface CouponScope {
  /** Rows of a page. */
  limit: number
  /** No more than the first page. */
  unpaged?: boolean
  /** Whether the rows lead on. */
  leadsOn(coupon: OpenedCoupon): boolean
  /** With which `CouponFromType` the server is asked whether the copy counts for a goods; not at all without one. */
  checkedAs(goods: ScopeGoodsRow, coupon: OpenedCoupon): number | string | undefined
  period(coupon: CouponDetail): string
  showsRule?: boolean
  /** For a coupon that names neither goods nor shops; an empty list of goods without it. */
  wordsForAll?: string
}

export function defineCouponScope(scope: CouponScope) {
  return defineComponent({ name: 'CouponScope', render: () => h(CouponScopePage, { scope }) })
}

import { defineComponent, h } from 'vue'
import CouponLandingPage from './CouponLandingPage.vue'
import type { mallCounter, storeCounter } from './counters'

/** The page that the link of one coupon opens. */
export interface CouponLanding {
  /** Its own, for the links that go on from it. */
  route: string
  /** `CouponFromType`, for coupons that don't say. */
  from_type: number
  counter(appoint_type: number | undefined): typeof mallCounter | typeof storeCounter
  /** Below the offer. */
  picture: string
  offer(content: string): string
  /** What is left to do for whom the coupon was refused. */
  refusedButton: string
  /** Says when a coupon no longer counts or may not be given on; else the server alone does, when it is tried. */
  tellsLapse: boolean
}

export function defineCouponLanding(landing: CouponLanding) {
  return defineComponent({ name: 'CouponLanding', render: () => h(CouponLandingPage, { landing }) })
}

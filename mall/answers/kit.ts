import { mallApi } from '@/utils/api'
import { coupons } from '../stock/coupons'
import { answer } from '../engine'
import { sample } from '../engine/samples'

sample('/dev/components', {}, { title: '组件一览' })

// The mall's and the stores' coupons are taken at two counters from one stock.
for (const receive of [mallApi.coupon.receive, mallApi.Store.receiveCoupon]) {
  answer(receive, ({ coupon_id }, visit) => {
    const { user_coupon_id } = visit.of(coupons).give(visit.user.user_id, coupon_id)
    return { user_coupon_id }
  })
}

/*
 * Answers requests about one coupon: its details, the code a clerk needs, and giving some of it to
 * another person. The handlers look the coupon up through ownCoupon and, for the two views, shape
 * it with record. Giving writes to the shared writeCoupons, so both the giver's counts and the
 * receiver's new coupon show in later answers.
 */
import { storeWriteCouponApi } from '@/routes/plugins4/StoreWriteCoupons/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, dayText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { people } from '../../stock/people/people'
import { staffedStore, storeById } from '../../stock/shops/stores'
import { couponCode, couponName, gift, writeCoupons, type WriteCoupon } from '../../stock/orders/writeCoupons'

sample('/plugins4/StoreWriteCoupons/use_coupons', { id: 1 }, { title: '核销券' })
sample('/plugins4/StoreWriteCoupons/give', { id: 1 })
sample('/plugins4/StoreWriteCoupons/detail', { id: 1 })

/**
 * A coupon held by another user is refused with the same message as an id that does not exist.
 */
function ownCoupon(id: number | string, visit: Visit) {
  const found = visit
    .of(writeCoupons)
    .find((one) => one.id === Number(id) && one.userId === visit.user.user_id)
  return found ?? refuse('核销券不存在')
}

/**
 * Valid for 180 days from startsAt: a start on 1 January ends on 30 June in a common year.
 */
function record({ id, num, used, startsAt }: WriteCoupon, visit: Visit) {
  return {
    id,
    name: couponName,
    store_name: storeById(visit.mall, staffedStore).name,
    num,
    used_num: used,
    start_at: dayText(startsAt),
    end_at: dayText(startsAt + 180 * dayMs),
  }
}

answer(storeWriteCouponApi.poster, ({ id }, visit) => {
  const coupon = ownCoupon(id, visit)
  return {
    ...record(coupon, visit),
    clerk_code: couponCode(coupon),
    style_pic_url: '/static/ground/tea.svg',
  }
})
answer(storeWriteCouponApi.detail, ({ id }, visit) => {
  const coupon = ownCoupon(id, visit)
  return { ...record(coupon, visit), give_user_info: coupon.gifts }
})
answer(storeWriteCouponApi.give, ({ id, num, user_id }, visit) => {
  const coupon = ownCoupon(id, visit)
  const count = Number(num)
  const receiver = visit.of(people).byId(Number(user_id)) ?? refuse('会员不存在')
  // Compares the objects themselves, so byId must yield the same object as visit.user.
  if (receiver === visit.user) refuse('不能赠送给自己')
  // The negated test also refuses NaN from a num that is not a number. With num 5 and used 2, at
  // most 3 can be given.
  if (!(count >= 1) || count > coupon.num - coupon.used) refuse('核销券数量不足')
  coupon.used += count
  const given = gift(receiver, count, visit.now)
  coupon.gifts.unshift(given)
  // The copy keeps startsAt, so giving does not extend the validity. It needs its own gifts array,
  // or both coupons would list the same gifts.
  visit.of(writeCoupons).push({
    ...coupon,
    id: visit.mall.nextId(),
    userId: receiver.user_id,
    num: count,
    used: 0,
    gifts: [],
    gift: given,
  })
  visit.msg = '赠送成功'
  return null
})

/*
 * Covers the rules for choosing coupon copies, and the list component that hands coupons out.
 * chooseCopy and chooseWithin run as plain functions on three fixed copies, with the chosen ones
 * given and returned as lists of user_coupon_id. The component tests tap on a mounted page and
 * compare the words shown with the calls the simulated mall received.
 */
import { expect, it, vi } from 'vitest'
import { h, reactive } from 'vue'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { Mall } from '@mall/index'
import { coupons } from '@mall/stock/money/coupons'
import { onPage } from '@tests/onPage'
import { chooseCopy, chooseWithin } from './couponChoice'
import krCouponList from './krCouponList.vue'

/**
 * Copies of one coupon share id, while user_coupon_id tells them apart: 11 and 12 belong to coupon
 * 1, 21 to coupon 2.
 */
const copies = [
  { id: 1, user_coupon_id: 11 },
  { id: 1, user_coupon_id: 12 },
  { id: 2, user_coupon_id: 21 },
]
const [firstOfA, secondOfA, firstOfB] = copies as [(typeof copies)[0], (typeof copies)[0], (typeof copies)[0]]

// chooseCopy never mixes coupons: with 11 chosen, tapping 21 changes nothing until 11 is given
// back. The lock stops additions only, so tapping 11 in [11, 12] still leaves [12].
it.each([
  ['a first copy', [], firstOfA, false, [11]],
  ['another copy of the same coupon', [11], secondOfA, false, [11, 12]],
  ['a copy of another coupon', [11], firstOfB, false, [11]],
  ['another coupon once the first is given back', [], firstOfB, false, [21]],
  ['a further copy while the list is locked', [11], secondOfA, true, [11]],
  ['a chosen copy while the list is locked', [11, 12], firstOfA, true, [12]],
])('choosing copies of one coupon: %s', (_, chosen, copy, locked, result) => {
  expect(chooseCopy(copies, chosen, copy, locked)).toEqual(result)
})

// chooseWithin does mix coupons, within a total and a limit for each coupon id. In the last case
// both limits are already reached, yet tapping 12 is no refusal, because it takes that copy out.
it.each([
  [[11], firstOfB, {}, { chosen: [11, 21] }],
  [[11, 12], firstOfB, { maxStock: 2 }, { chosen: [11, 12], refusal: '库存已不足' }],
  [[11], secondOfA, { maxUseNumPerType: { 1: 1 } }, { chosen: [11], refusal: '优惠券使用数量已达上限' }],
  [[11, 12], secondOfA, { maxStock: 2, maxUseNumPerType: { 1: 2 } }, { chosen: [11] }],
])('choosing %j and then %j within %j', (chosen, copy, limits, result) => {
  expect(chooseWithin(copies, chosen, copy, limits)).toEqual(result)
})

it('takes a coupon until nothing is left of it', async () => {
  const mall = new Mall()
  const list = reactive(
    mall
      .of(coupons)
      .offersTo(102)
      .filter(({ name }) => name === '居家好物满减券'),
  )
  const change = vi.fn()
  const app = await onPage(() => h(krCouponList, { list, onChange: change }), { as: 'newcomer', mall })

  // Three taps in all may send only two requests: the double tap counts once. The second argument
  // of change turns from 0 to 1 with the last copy, when the button reads 已领取.
  await app.doubleTap('领取')
  expect(app.text).toContain('领取成功')
  expect(change.mock.calls).toEqual([[0, 0]])
  await app.tap('领取')
  expect(change).toHaveBeenLastCalledWith(0, 1)
  expect(app.has('已领取')).toBe(true)
  expect(mall.callsOf(mallApi.coupon.receive).map(({ query }) => query)).toEqual(
    Array(2).fill({ coupon_id: 2, receive_type: 3, from_type: 1, type: 1 }),
  )
})

it('says why a coupon was refused and leaves it on offer', async () => {
  const mall = new Mall()
  // The refusal is set on the Store call, so its message appears only if useStoreApi really sends
  // the request there.
  mall.refuseNext(addonCalls.Store.receiveCoupon, '活动已结束')
  const list = mall.of(coupons).offersTo(102).slice(3, 4)
  const app = await onPage(() => h(krCouponList, { list, useStoreApi: true }), { as: 'newcomer', mall })

  await app.tap('领取')
  expect(app.text).toContain('活动已结束')
  expect(app.text).not.toContain('领取成功')
  expect(app.has('领取')).toBe(true)
})

/*
 * Checks what `readGoodsQuery` makes of an address: the order's first data, the submit page and
 * the kind of sale. Rows name only what differs from the defaults in `goodsQuery`.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { useRootStore } from '@/store/root'
import { goodsQuery, readGoodsQuery, type GoodsQuery } from './goodsVisit'

beforeEach(() => {
  // The store needs an active Pinia, and a new one keeps tests apart.
  setActivePinia(createPinia())
  useRootStore().setMallConfig({ addons: ['DoubleCopy', 'UpgradeGift'] })
})

// `params` wins over `marketing_id`, which returns when `params` can't be parsed. A bare
// `activity_id` counts only where the kind of sale asks for it, and never replaces one in
// `params`: 4 stays, not 3. Coupons follow the same rule.
it.each<[Partial<GoodsQuery>, object]>([
  [{ marketing_id: '8' }, { marketing_id: '8' }],
  [{ marketing_id: '8', params: '{"activity_id":3}' }, { activity_id: 3 }],
  [{ params: '%7B%22activity_id%22%3A3%7D' }, { activity_id: 3 }],
  [{ params: '{"remark":"100%"}' }, { remark: '100%' }],
  [{ marketing_id: '8', params: 'no order' }, { marketing_id: '8' }],
  [{ activity_id: '3' }, {}],
  [{ marketing_type: 'Seckill', activity_id: '3' }, { activity_id: '3' }],
  [{ marketing_type: 'Seckill', activity_id: '3', params: '{"activity_id":4}' }, { activity_id: 4 }],
  [{ coupon_id: 5 }, { user_coupon_ids: [5] }],
  [{ coupon_id: 5, params: '{"user_coupon_ids":[6]}' }, { user_coupon_ids: [6] }],
  [
    { marketing_type: 'Kelmont', meetingplace_id: 7, coupon_id: 5 },
    { meetingplace_id: 7, order_source: 'Kelmont', user_coupon_ids: [5] },
  ],
])('opened with %j an order begins with %j', (query, order) => {
  expect(readGoodsQuery({ ...goodsQuery, ...query }).order).toEqual(order)
})

const submit = '/plugins/pages/order/submit'

// Of several entrances one wins: `level` over `doubleCopyFirst`, `source` over `level`.
it.each<[Partial<GoodsQuery>, string | undefined]>([
  [{}, undefined],
  [{ doubleCopyFirst: '1' }, `${submit}?doubleCopyFirst=true`],
  [{ threeCopyFirst: '1' }, undefined],
  [{ doubleCopyFirst: '1', level: '4' }, `${submit}?level=4`],
  [{ level: '4', source: 'brenqui' }, `${submit}?source=brenqui`],
])('opened with %j it leads to %s', (query, page) => {
  expect(readGoodsQuery({ ...goodsQuery, ...query }).submitPage).toBe(page)
})

it('shows goods of stores and merchants like the mall’s own', () => {
  expect(readGoodsQuery({ ...goodsQuery, marketing_type: 'Mch' }).marketingType).toBe('mall')
})

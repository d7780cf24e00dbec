/*
 * Checks how coupons are worded, judged, listed and spent. The first tests call the plain helpers
 * with hand-made records and compare words or booleans. The later ones open pages against a
 * simulated mall, tap through them, and read the route, the query, the visible text and the calls
 * that the mall recorded. Ids such as 904 to 906 stand for owned copies, small ones for the
 * coupons themselves; several cases are there to keep the two apart in an address.
 */
import { expect, it } from 'vitest'
import { h } from 'vue'
import { serviceOrderApi } from '@/modules/booking/orderApi'
import { addonCalls } from '@/utils/api/addons'
import { CouponUsedStatus, type CouponRecord, type UserCouponRecord } from '@/utils/api/records/coupon'
import { answer } from '@mall/engine'
import { coupons, seededCopies } from '@mall/stock/money/coupons'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import giftTypeList from '@/routes/plugins/pages/coupon/giftTypeList.vue'
import { couponApi, storeCouponApi } from './api'
import giftList from './giftList.vue'
import { endingOf, mayGive, scopeOf } from './ownedCoupon'
import { spendGivenCoupon, spendSharedCoupon } from './whereToUse'
import {
  couponChip,
  detailMark,
  offerWording,
  ownedStoreWording,
  ownedWording,
  storeOfferWording,
} from './wording'

/**
 * These five stand in the order of the expected words below. A `discount` of 8.5 is written as
 * 8.5折, and `min_price` 100 as 满100可用.
 */
const discount = { id: 1, name: '', type: 1, discount: 8.5, min_price: 100 }
/**
 * Amounts may come as text with decimals; "20.00" and "199.00" have to lose their zeros and read
 * ￥20 and 满199可用.
 */
const reduction = { id: 1, name: '', type: 2, sub_price: '20.00', min_price: '199.00' }
/**
 * `exchange_voucher_type` 0 covers the full price. One's own copy then reads 全额抵扣 in spite of
 * `sub_price` 9, while the mall's offer still shows ￥9.
 */
const full = { id: 1, name: '', type: 3, exchange_voucher_type: 0, sub_price: 9 }
const amount = { ...full, exchange_voucher_type: 1 }
/**
 * The `min_price` of 5 must show up nowhere: an exchange is expected to read 兑换券 without a
 * condition.
 */
const exchange = { id: 1, name: '', type: 4, min_price: 5 }

// One row for each wording: a label, the object under test, and its words for the five coupons
// above. The stores' wordings write 减20元 and 元 where the mall's write ￥20.
it.each([
  ['one’s own', ownedWording, ['8.5折 满100可用', '￥20 满199可用', '全额抵扣', '￥9', '兑换券']],
  ['on offer', offerWording, ['8.5折 满100可用', '￥20 满199可用', '￥9', '￥9', '兑换券']],
  [
    'on offer in stores',
    storeOfferWording,
    ['8.5折 满100元可用', '减20元 满199元可用', '全额抵扣', '减9元', '兑换券'],
  ],
  [
    'one’s own of stores',
    ownedStoreWording,
    ['8.5折 满100元可用', '减20元 满199元可用', '全额抵扣', '减9元', '兑换券'],
  ],
])('writes coupons that are %s', (_, wording, words) => {
  const written = [discount, reduction, full, amount, exchange].map((coupon) => {
    // `sign` and `unit` may be missing from a worth; the defaults keep "undefined" out of the
    // text.
    const { sign = '', value, unit = '' } = wording.worth(coupon)
    // The blank stands there even where a coupon has no condition, so `trim` takes it off: "兑换券 "
    // becomes "兑换券".
    return `${sign}${value}${unit} ${wording.condition(coupon)}`.trim()
  })
  expect(written).toEqual(words)
})

it('writes a coupon in a word', () => {
  // The full deduction has its amount set to 0 here, and both short forms must still name it 全额抵扣;
  // the one with an amount becomes 抵扣9元券 or 9元券.
  const all: CouponRecord[] = [discount, reduction, { ...full, sub_price: 0 }, amount, exchange]
  expect(all.map(couponChip)).toEqual(['8.5折券', '20元券', '全额抵扣券', '抵扣9元券', '兑换券'])
  expect(all.map(detailMark)).toEqual(['折扣券', '满减券', '全额抵扣', '9元券', '兑换券'])
})

/**
 * A copy that is good and may be given on: unused, the mall's own, with an end far ahead in
 * seconds. `fields` replaces whole properties, so a case that sets `coupon` loses the default one
 * with its `give_time` and `appoint_type`, and spreads `reduction` again for the rest.
 */
const copy = (fields: Partial<UserCouponRecord> = {}): UserCouponRecord => ({
  id: 1,
  coupon_id: 1,
  coupon: { ...reduction, is_giving: 1, give_time: 2, appoint_type: 3 },
  from_type: 1,
  start_time: 0,
  end_time: 4_000_000_000,
  is_show_use_btn: 1,
  ...fields,
})
const { all, unused, expired } = CouponUsedStatus

// Under the filter for all, the copy's own fields decide. Under a narrower filter the filter alone
// does: among the unused ones an `end_time` of 1 is passed over, and among the expired ones a copy
// with time left is still marked 已过期.
it.each([
  ['used', { is_use: 1 }, all, '已使用'],
  ['given', { giving_status: 2 }, all, '已转赠'],
  ['past its time', { end_time: 1 }, all, '已过期'],
  ['past its time among the good ones', { end_time: 1 }, unused, undefined],
  ['no longer valid by its filter', {}, expired, '已过期'],
  ['put up but not taken', { giving_status: 1 }, all, undefined],
])('marks a copy that is %s', (_, fields, filter, words) => {
  expect(endingOf(copy(fields), filter)).toBe(words)
})

// The copy's `give_time` counts the times it was handed on, the coupon's is the limit. With a
// limit of 2, one time leaves room and two don't. Coupons of `from_type` 2 know no limit, a limit
// of 0 means none, and without `is_giving` nothing is given at all.
it.each([
  [{ give_time: 1 }, true],
  [{ give_time: 2 }, false],
  [{ give_time: 2, from_type: 2 }, true],
  [{ give_time: 2, coupon: { ...reduction, is_giving: 1, give_time: 0 } }, true],
  [{ coupon: { ...reduction, is_giving: 0 } }, false],
])('lets a coupon change hands only so often: %j', (fields, may) => {
  expect(mayGive(copy(fields))).toBe(may)
})

// Goods that are named win over the shop. The fifth case has its ids as the text '[]', which is
// not empty as a string but has to count as naming nothing. The third and fourth differ in the
// coupon's own `store_id`: with it the words are 平台+指定商家, without it 指定商家.
it.each([
  [{}, '全部商品可用'],
  [{ coupon: { ...reduction, goods_ids: [3] } }, '部分商品可用'],
  [{ store_id: 2, coupon: { ...reduction, appoint_type: 7, store_id: 2 } }, '平台+指定商家'],
  [{ mch_id: 2, coupon: { ...reduction, appoint_type: 7 } }, '指定商家'],
  [{ coupon: { ...reduction, goods_ids: '[]' } }, '全部商品可用'],
  [{ from_type: 2, coupon: { ...reduction, appoint_type: 4 } }, '指定门店可用'],
])('says on what %j counts', (fields, words) => {
  expect(scopeOf(copy(fields))).toBe(words)
})

it('chooses copies, but none that is closed', async () => {
  const rows = [copy(), copy({ id: 2, disabled: true }), copy({ id: 3 })]
  const heard: number[][] = []
  const app = await onPage(() =>
    h(giftList, { couponList: rows, onChange: (indexes: number[]) => void heard.push(indexes) }),
  )
  // A function, so that each click below looks up the cards that are on the page at that moment.
  const cards = () => document.querySelectorAll<HTMLElement>('.coupons article')
  // Four clicks, three reports: the third card is chosen, the closed second one stays silent, the
  // first joins, and the third is let go again. That gives [2], then [0, 2] in the order of the
  // list, then [0].
  for (const index of [2, 1, 0, 2]) cards()[index]?.click()
  await app.settle()
  expect(heard).toEqual([[2], [0, 2], [0]])
  // The choice is also written into the very rows that were handed in, as `checked`.
  expect(rows.map(({ checked }) => Boolean(checked))).toEqual([true, false, false])
})

// All three carry `isError`, yet the first counts as received, because 101 is the visitor's own
// id. Somebody else's id means 已被领取 and none at all 领取失败, but these two are told only with
// `showPrompt`.
it('tells of each coupon who has it now', async () => {
  const list = [
    { coupon: { ...reduction, name: '甲' }, isError: true, receive_user_id: 101 },
    { coupon: { ...reduction, name: '乙' }, isError: true, receive_user_id: 77 },
    { coupon: { ...reduction, name: '丙' }, isError: true },
  ]
  const app = await onPage(() => [h(giftTypeList, { list }), h(giftTypeList, { list, showPrompt: true })], {
    as: 'shopper',
  })
  // Picks names and outcomes out of the page in reading order; the first four words come from the
  // list without the prompt, the rest from the one with it.
  expect(app.text.match(/(领取|已被)\S+|甲|乙|丙/g)?.join(' ')).toBe(
    '甲 领取成功 乙 丙 甲 领取成功 乙 已被领取 丙 领取失败',
  )
})

it('leads nowhere from a page that the person has left', async () => {
  const app = await openApp('/plugins/pages/coupon/index', { as: 'shopper' })
  // Keeps the reply back until `release` is called, which gives the test time to change the page
  // in between.
  const release = app.mall.hold(couponApi.scope)
  // Not awaited here: it can't end while the reply is held. Awaiting it after the release makes
  // sure that a late navigation would have happened before the route is compared.
  const spending = spendGivenCoupon({ coupon_id: 7, from_type: 1, appoint_type: 2 })
  await app.open('/pages/menu/index')
  release()
  await spending
  expect(app.route).toBe('/pages/menu/index')
})

const detail = '/plugins4/newCoupon/couponDetails'
const goodsDetail = '/plugins/pages/goods/detail'
const menu = '/pages/menu/index'
const store = '/plugins2/Store/store/index'
const home = '/pages/index/index'

// Each row has the function, what is known of the coupon, the route, and the part of the query
// that matters. The number of goods in `couponLink` decides for `appoint_type` 2: two lead to the
// coupon's page with `coupon_id` 7, a single one straight to the goods, where `coupon_id` is the
// owned copy, 904. A store that isn't named, as in the fifth row, leads home.
it.each([
  [
    spendSharedCoupon,
    { coupon_id: 6, appoint_type: 1, couponLink: [102] },
    menu,
    { classificationArray: '102' },
  ],
  [spendSharedCoupon, { coupon_id: 7, appoint_type: 2, couponLink: [8, 9] }, detail, { coupon_id: '7' }],
  [
    spendSharedCoupon,
    { coupon_id: 7, appoint_type: 2, couponLink: [8] },
    goodsDetail,
    { proId: '8', coupon_id: '904' },
  ],
  [spendSharedCoupon, { coupon_id: 4, appoint_type: 4, couponLink: [3] }, store, { store_id: '3' }],
  [spendSharedCoupon, { coupon_id: 4, appoint_type: 4 }, home, {}],
  [spendSharedCoupon, { coupon_id: 8, appoint_type: 5 }, home, {}],
  [spendSharedCoupon, { coupon_id: 10, appoint_type: 7 }, menu, {}],
  [spendGivenCoupon, { coupon_id: 7, appoint_type: 2 }, detail, { user_coupon_id: '904' }],
  [spendGivenCoupon, { coupon_id: 4, appoint_type: 3, store_id: 2 }, store, { store_id: '2' }],
  [spendGivenCoupon, { coupon_id: 4, appoint_type: 5, store_id: 2 }, store, { store_id: '2' }],
  [spendGivenCoupon, { coupon_id: 6, appoint_type: 1 }, menu, {}],
])('%o leads with %j to %s', async (spend, coupon, route, query) => {
  const app = await openApp('/a', { as: 'shopper' })
  // The row is spread last, so it could replace the common `from_type` and copy id.
  await spend({ from_type: 1, user_coupon_id: 904, ...coupon })
  await app.settle()
  expect(app.route).toBe(route)
  // Compares just the keys that are named; an empty object accepts whatever the query holds.
  expect(app.query).toMatchObject(query)
})

it('leads an exchange to its one goods, with the copy chosen, once the mall agrees', async () => {
  const app = await openApp('/plugins/pages/coupon/index', { as: 'shopper' })
  // The place of the name among the cards serves as the place of the button. That holds as long as
  // each card before it has a 去使用 of its own.
  const row = [...document.querySelectorAll('.coupons .name')].findIndex(
    (name) => name.textContent === '正山小种兑换券',
  )
  // Refuses a single call, so the same button gets through when it is tapped again.
  app.mall.refuseNext(couponApi.jumpCheck, '该商品不可使用此优惠券')
  await app.tap('去使用', row)
  expect(app.text).toContain('该商品不可使用此优惠券')
  await app.tap('去使用', row)
  // `proId` is the goods, and `coupon_id` the copy from the seeded stock rather than the coupon.
  expect([app.route, app.query]).toEqual([
    goodsDetail,
    { proId: '3', coupon_id: String(seededCopies.exchange) },
  ])
})

it('leads a store’s exchange from its page to a service, which costs nothing then', async () => {
  const query = { coupon_id: 11, from_type: 2, store_id: 1, appoint_type: 6 }
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  await app.open(detail, { ...query, user_coupon_id: seededCopies.storeExchange })
  await app.tap('去使用', 1)
  // The whole query is compared. `pageType` 1 goes with the store's id for a service, and 906 is
  // the copy, not coupon 11.
  expect(app.query).toEqual({ pageType: '1', store_id: '1', goods_id: '805', coupon_id: '906' })
  await app.tap('门店分配')
  await app.tap('立即预约')
  expect(app.text).toContain('合计： ￥ 0 .00')
  await app.tap('去支付')
  // The price that is shown and the order that is placed come from two calls; both have to name
  // the copy, or the sum of 0 wouldn't hold for the order.
  const { preview, create } = serviceOrderApi.store
  for (const call of [preview, create])
    expect(app.mall.callsOf(call).at(-1)?.query.data).toMatchObject({ user_coupon_ids: [906] })
  expect(app.route).toBe('/plugins4/Housekeeping/service_order/detail')
  expect(app.text).toMatch(/待服务 .*一人茶席 体验课/)
  // Asks the mall's own books, so the copy is really spent and not merely hidden on the page.
  expect(app.mall.of(coupons).copy(seededCopies.storeExchange).is_use).toBe(1)
})

it('narrows one’s own coupons by whose they are, their kind and their state', async () => {
  const app = await openApp('/plugins/pages/coupon/index', { as: 'shopper' })
  await app.tap('筛选')
  await app.tap('门店优惠券(3)')
  await app.tap('全选')
  await app.tap('抵扣券')
  await app.tap('已使用')
  await app.tap('确定')
  expect(app.text).toContain('门店优惠券 · 已使用 · 抵扣券')
  // The last call is the one made after 确定. Of the kinds just 3 is left, though 全选 was tapped
  // before. The numbers are recorded as text here.
  expect(app.mall.callsOf(storeCouponApi.owned).at(-1)?.query).toMatchObject({ used_status: '1', types: '3' })
  expect([app.has('门店无门槛抵扣券'), app.has('去使用')]).toEqual([true, false])
})

it('shows a copy whose coupon is gone among the others', async () => {
  // Set before the page opens, so its first load gets this list, in which the first copy has lost
  // its `coupon`.
  answer(couponApi.owned, (_, visit) => {
    const book = visit.of(coupons)
    const list: UserCouponRecord[] = book
      .ownedBy(visit.user.user_id, CouponUsedStatus.unused)
      .map((copy) => book.record(copy))
    delete list[0]?.coupon
    return { list, page_count: 1, is_coupon_center: 0 }
  })
  const app = await openApp('/plugins/pages/coupon/index', { as: 'shopper' })
  // The nameless copy shows as "--", and the list neither fails nor loses its buttons.
  expect([app.has('--'), app.has('去使用'), app.has('重新加载')]).toEqual([true, true, false])
})

it('takes one of the mall’s own coupons as such', async () => {
  const app = await openApp('/plugins4/newCoupon/index', { as: 'newcomer' })
  await app.tap('领取')
  // The stores' counter hands out the mall's coupons too, so `from_type` alone tells whose it is;
  // it has to be 1, not the default of `postreceiveCoupon`.
  expect([app.has('领取成功'), app.mall.callsOf(addonCalls.Store.receiveCoupon)[0]?.query.from_type]).toEqual(
    [true, 1],
  )
})

it('says that a coupon is taken, also where its stores can’t be had', async () => {
  const app = await openApp('/plugins4/newCoupon/storeCoupon', { as: 'newcomer' })
  // Comes after the page has opened, so it hits the request that follows the taking.
  app.mall.lose(couponApi.scope)
  await app.tap('领取')
  expect([app.has('领取成功'), app.has('网络不给力')]).toEqual([true, false])
})

it('takes a coupon from the list and leads on to a store where it counts', async () => {
  const app = await openApp('/plugins4/newCoupon/storeCoupon', { as: 'newcomer' })
  await app.doubleTap('领取')
  // Two quick taps must lead to one call, and its whole query is compared.
  expect(app.mall.callsOf(addonCalls.Store.receiveCoupon).map(({ query }) => query)).toEqual([
    { coupon_id: 4, receive_type: 5, from_type: 2, type: 1 },
  ])
  await app.tap('立即使用', 1)
  expect([app.route, app.query]).toEqual([store, { store_id: '2' }])
})

// Each row ends with words that must be on the page, and with others that must be there or must
// not. The second row owns a copy, but `is_disabled` still takes the button away.
it.each([
  ['lists only, without a copy', `${detail}?coupon_id=7&from_type=1`, '手工拉坯马克杯', '去使用', false],
  [
    'lists only, where nothing is to be done',
    `${detail}?coupon_id=7&from_type=1&user_coupon_id=904&is_disabled=1`,
    '青瓷主人杯',
    '去使用',
    false,
  ],
  ['counts for everything', `${detail}?coupon_id=2&from_type=1`, '全部商品可用', '适用商品', false],
  ['names merchants', `${detail}?coupon_id=8&from_type=1&user_coupon_id=904`, '以下商家', '进入店铺', true],
])('a coupon’s page %s', async (_, address, words, other, isThere) => {
  const app = await openApp(address, { as: 'shopper' })
  expect(app.text).toContain(words)
  expect(app.has(other)).toBe(isThere)
})

it('asks as a store before it leads to a store’s goods', async () => {
  const app = await openApp(`${detail}?coupon_id=9&from_type=1&appoint_type=6&user_coupon_id=905`, {
    as: 'shopper',
  })
  await app.tap('去使用')
  // The address says `from_type` 1, but for `appoint_type` 6, the goods of stores, the check has
  // to be made with 2.
  expect(app.mall.callsOf(couponApi.jumpCheck)[0]?.query).toMatchObject({
    from_type: '2',
    user_coupon_id: '905',
  })
  expect(app.route).toBe('/plugins2/Store/store/storeDetail')
  expect(app.query).not.toHaveProperty('coupon_id')
})

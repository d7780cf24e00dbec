/*
 * Plays through the pages that the link of one coupon opens, for the mall and for stores. People
 * hand a coupon on by copying its link, and the next one opens what is on the clipboard. Tests
 * with several people pass one `Mall` to each `openApp`, since the books must outlive the single
 * visit.
 */
import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { parseAddress } from '@/platform/pages'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { coupons, seededCopies, seededOfferings } from '@mall/stock/money/coupons'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { logIn } from '@tests/accountSteps'
import { demoPeople } from '@mall/stock/people/people'
import { couponApi } from './api'

const landing = '/plugins/pages/coupon/type'
/**
 * This link spells the log `coupon_share_log_id`, while links made by the app say
 * `couponShareLogId`; the page has to understand both.
 */
const gift = `${landing}?coupon_id=2&coupon_share_log_id=${seededOfferings.open}&appoint_type=3`
/**
 * The page's address is what follows the "#" of the copied link. It is read anew each time,
 * because a later copy replaces it.
 */
const sharedPage = () => phone.clipboard.split('#')[1] ?? ''

it('gives one coupon from hand to hand, each time to the first who opens its link', async () => {
  const mall = new Mall()
  const first = await openApp(gift, { as: 'newcomer', mall })
  expect(first.text).toContain('周启航 送你一张优惠券(满399元减50元)')
  // The second tap must not take again: the mall counts one receipt per person further down.
  await first.doubleTap('立即领取')
  expect(first.has('立即使用')).toBe(true)
  await first.tap('转赠好友')
  await first.tap('复制链接')

  const second = await openApp(sharedPage(), { mall })
  await logIn(second, demoPeople.shopper.mobile)
  await second.tap('立即领取')
  // Both take a gift, type 2, but from different logs: the newcomer from the seeded one, the
  // shopper from the one that arose when the newcomer passed the copy on.
  expect(mall.callsOf(mallApi.coupon.receive).map(({ query }) => query)).toMatchObject([
    { receive_type: 6, type: 2, coupon_share_log_id: String(seededOfferings.open) },
    { receive_type: 6, type: 2, coupon_share_log_id: parseAddress(sharedPage()).query.couponShareLogId },
  ])
  await second.tap('立即使用')
  expect(second.route).toBe('/pages/menu/index')

  const third = await openApp(sharedPage(), { as: 'promoter', mall })
  await third.tap('已失效')
  expect(third.text).toContain('该优惠券已失效')
  // Even the giver finds the link used up, and can't pass on a copy that is no longer theirs.
  const giver = await openApp(sharedPage(), { as: 'newcomer', mall })
  expect([giver.has('已失效'), giver.has('转赠好友')]).toEqual([true, false])
})

// The promoter is the one who put this copy up, so the log in the link stays the same and no
// second `couponGive` goes out.
it('sends the same link again while nobody has taken the coupon', async () => {
  const app = await openApp(gift, { as: 'promoter' })
  await app.tap('转赠好友')
  await app.tap('复制链接')
  expect(parseAddress(sharedPage()).query.couponShareLogId).toBe(String(seededOfferings.open))
  expect(app.mall.callsOf(mallApi.coupon.couponGive)).toEqual([])
})

it('shares nothing when the mall refuses to put the coupon up', async () => {
  const app = await openApp(`${landing}?coupon_id=5&couponShareLogId=0`, { as: 'newcomer' })
  expect(app.has('转赠好友')).toBe(false)
  await app.tap('立即领取')
  // A log of 0 means no gift: the visitor takes a copy of their own, with `receive_type` 4 and
  // type 1.
  expect(app.mall.callsOf(mallApi.coupon.receive)[0]?.query).toMatchObject({ receive_type: 4, type: 1 })
  app.mall.refuseNext(mallApi.coupon.couponGive, '转赠已关闭')
  await app.tap('转赠好友')
  expect(app.text).toContain('转赠已关闭')
  expect(app.has('复制链接')).toBe(false)
})

it('takes and passes on a coupon of which the link tells little', async () => {
  const app = await openApp('/a', { as: 'newcomer' })
  // With `get_user_coupon_id` 0 the page can learn the copy's id from the reply to the taking
  // alone, and has to keep it through the reload.
  answer(mallApi.coupon.couponInfo, () => ({
    coupon_info: { id: 5, name: '', type: 2, couponLink: null, is_giving: 1, get_user_coupon_id: 0 },
  }))
  // Without a start and an end no 有效期 may appear.
  answer(couponApi.detail, () => ({ name: '', type: 2 }))
  await app.open(landing, { coupon_id: 5 })
  await app.tap('立即领取')
  expect([app.has('立即使用'), app.text.includes('有效期')]).toEqual([true, false])
  await app.tap('转赠好友')
  // The copy that the mall now holds for the newcomer must be the one that is put up.
  const [own] = app.mall.of(coupons).heldBy(demoPeople.newcomer.user_id)
  expect(app.mall.callsOf(mallApi.coupon.couponGive)[0]?.query.user_coupon_id).toBe(
    String(own?.user_coupon_id),
  )
})

it('says why a coupon was refused', async () => {
  const app = await openApp(`${landing}?coupon_id=1&appoint_type=3`, { as: 'shopper' })
  await app.tap('立即领取')
  expect(app.text).toContain('您已领取过该优惠券 满199元减20元 全部商品可用 立即使用')
})

it('takes a store’s coupon at the stores’ counter, and lets whom it is refused look around', async () => {
  const mall = new Mall()
  const app = await openApp('/plugins2/Store/coupon/type?coupon_id=4', { as: 'newcomer', mall })
  await app.tap('立即领取')
  expect(mall.callsOf(addonCalls.Store.receiveCoupon)[0]?.query).toMatchObject({ from_type: 2, store_id: 1 })
  expect(app.text).toContain('指定门店可用 有效期：')

  // Writes straight into the mall's books: the shopper's copy is put up and taken by the promoter
  // before the newcomer opens the link. The page says so at once, without a tap.
  const log = mall.of(coupons).putUp(demoPeople.shopper.user_id, seededCopies.stores)
  mall.of(coupons).take(demoPeople.promoter.user_id, log.id)
  await app.open('/plugins2/Store/coupon/type', { coupon_id: 4, couponShareLogId: log.id })
  expect(app.text).toContain('该优惠券已被领取')
  await app.tap('逛一逛')
  expect([app.route, app.query]).toEqual(['/plugins2/Store/store/index', { store_id: '1' }])
})

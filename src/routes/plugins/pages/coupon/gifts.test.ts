import { expect, it } from 'vitest'
import { parseAddress } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { CouponFromType } from '@/utils/api/records/coupon'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { coupons, seededCopies, seededOfferings } from '@mall/stock/money/coupons'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { givable, GiveType, mallGifts, storeGifts } from './api'
import { readShareIds } from './useGivenCoupons'

const { shopper, newcomer, promoter } = demoPeople
const sharedPage = () => phone.clipboard.split('#')[1] ?? ''
const copiesOf = (mall: Mall, { user_id }: { user_id: number }) => mall.of(coupons).heldBy(user_id).length

it.each([
  ['[12,13]', [12, 13]],
  ['%5B12%2C13%5D', [12, 13]],
  ['%255B12%252C13%255D', [12, 13]],
  ['12', [12]],
  ['abc', []],
  ['%', []],
  ['', []],
])('reads the gifts that the link %j names', (text, ids) => {
  expect(readShareIds(text)).toEqual(ids)
})

it('offers no coupon again that a friend has taken meanwhile', async () => {
  const mall = new Mall()
  const app = await openApp('/plugins/pages/coupon/gift', { as: 'shopper', mall })
  await app.tap('茶饮满减券')
  await app.tap('确认转赠')
  await app.tap('复制链接')
  const [taken = 0] = readShareIds(parseAddress(sharedPage()).query.shareIds ?? '')
  mall.of(coupons).take(newcomer.user_id, taken)
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  expect(app.has('茶饮满减券')).toBe(false)

  await app.tap('正山小种兑换券')
  mall.of(coupons).setUsed([seededCopies.exchange], true)
  mall.refuseNext(mallGifts.putUp, '优惠券已使用')
  await app.tap('确认转赠')
  expect([app.has('优惠券已使用'), app.has('正山小种兑换券')]).toEqual([true, false])
})

it('gives several coupons by one link, of which the next one takes what is left', async () => {
  const mall = new Mall()
  const app = await openApp('/plugins/pages/coupon/gift', { as: 'shopper', mall })
  await app.tap('确认转赠')
  expect(app.text).toContain('请选择要转赠的优惠券')
  await app.tap('正山小种兑换券')
  await app.tap('茶饮满减券')
  // A reload keeps what is chosen.
  await app.pullDown()
  for (const _ of ['first', 'again']) {
    await app.tap('确认转赠')
    await app.tap('复制链接')
  }
  expect(mall.callsOf(mallGifts.putUp).map(({ query }) => query.user_coupon_ids)).toEqual([
    [seededCopies.category, seededCopies.exchange],
  ])
  const link = sharedPage()
  const [first = 0] = readShareIds(parseAddress(link).query.shareIds ?? '')

  const own = await openApp(link, { as: 'shopper', mall })
  expect(own.text).toContain('不能领取自己分享的优惠券')

  const taker = await openApp(link, { as: 'newcomer', mall })
  expect(taker.text).toContain('林小满 送你 2 张优惠券')
  // Somebody else is faster with one of them.
  mall.of(coupons).take(promoter.user_id, first)
  await taker.doubleTap('一键领取')
  expect(taker.text).toContain('领取成功 1 张 ，该优惠券已被领取 1 张')
  expect(taker.text).toMatch(/茶饮满减券 已被领取 .*正山小种兑换券 领取成功/)
  expect(copiesOf(mall, newcomer)).toBe(1)
  await taker.tap('立即使用')
  expect([taker.route, taker.query?.proId]).toEqual(['/plugins/pages/goods/detail', '3'])

  const late = await openApp(link, { as: 'promoter', mall })
  expect(late.text).toContain('这些优惠券已被领取')
})

it('keeps telling why the first coupon was refused, though it is still up', async () => {
  const mall = new Mall()
  const { open, tea } = seededOfferings
  answer(mallGifts.take, (_, visit) => {
    visit.mall.of(coupons).take(visit.user.user_id, open)
    return [{ id: tea, msg: '仅限新会员' }]
  })
  const app = await openApp(`/plugins/pages/coupon/type2?shareIds=[${tea},${open}]`, { as: 'shopper', mall })
  await app.tap('一键领取')
  expect(app.text).toContain('领取成功 1 张 ，仅限新会员 1 张')
  expect(app.has('立即使用')).toBe(true)
})

it('puts a coupon up once for two quick taps', async () => {
  const app = await openApp(`/plugins/pages/coupon/gift?selectId=${seededCopies.exchange}`, { as: 'shopper' })
  app.mall.refuseNext(mallGifts.putUp, '转赠已关闭')
  await app.tap('分享')
  await app.doubleTap('分享')
  expect(app.mall.callsOf(mallGifts.putUp)).toHaveLength(2)
})

it('shares nothing when the mall refuses to put coupons up', async () => {
  const app = await openApp(`/plugins/pages/coupon/gift?selectId=${seededCopies.exchange}`, { as: 'shopper' })
  app.mall.refuseNext(mallGifts.putUp, '转赠已关闭')
  await app.tap('确认转赠')
  expect(app.text).toContain('转赠已关闭')
  expect(app.has('复制链接')).toBe(false)
})

it('hands a store’s coupons to a member, and names those that they didn’t get', async () => {
  const mall = new Mall()
  const app = await openApp('/plugins/pages/coupon/gift?current=1', { as: 'shopper', mall })
  expect(mall.callsOf(givable)[0]?.query).toMatchObject({ from_type: String(CouponFromType.store) })
  await app.tap('门店无门槛抵扣券')
  await app.tap('确认转赠')
  expect(app.text).toContain('请选择转赠用户')
  await app.type('请输入用户ID或手机号', newcomer.mobile)
  await app.wait(500)
  expect(app.text).toContain('新朋友 ID：102 手机号：138****0002')

  mall.of(coupons).hand(shopper.user_id, seededCopies.stores, promoter.user_id)
  await app.tap('确认转赠')
  expect(app.text).toContain('该优惠券已失效')
  expect(app.has('确认转赠')).toBe(true)

  await app.tap('门店茶礼折扣券')
  await app.tap('确认转赠')
  expect(app.text).toContain('以下优惠券因对方不满足条件转赠失败~')
  expect(app.text).toMatch(/门店无门槛抵扣券 领取失败/)
  expect(copiesOf(mall, newcomer)).toBe(1)
  expect(mall.callsOf(storeGifts.give)).toHaveLength(2)
})

it('shows what was taken and given though the mall’s yes got lost', async () => {
  const mall = new Mall()
  const { open, tea } = seededOfferings
  for (const [address, call, button] of [
    [`type?coupon_id=2&couponShareLogId=${open}`, mallApi.coupon.receive, '立即领取'],
    [`type2?shareIds=[${tea}]`, mallGifts.take, '一键领取'],
  ] as const) {
    const taker = await openApp(`/plugins/pages/coupon/${address}`, { as: 'newcomer', mall })
    mall.loseReply(call)
    await taker.tap(button)
    expect(taker.has('立即使用')).toBe(true)
  }

  const giver = await openApp('/plugins/pages/coupon/gift?current=1', { as: 'shopper', mall })
  await giver.tap('门店茶礼折扣券')
  await giver.type('请输入用户ID或手机号', String(newcomer.user_id))
  await giver.wait(500)
  mall.loseReply(storeGifts.give)
  await giver.tap('确认转赠')
  expect([giver.has('门店茶礼折扣券'), giver.has('门店无门槛抵扣券')]).toEqual([false, true])
})

it('counts a gift of which nothing failed as given, however the mall says so', async () => {
  answer(storeGifts.give, () => null)
  const app = await openApp('/plugins/pages/coupon/gift?current=1', { as: 'shopper' })
  await app.tap('门店茶礼折扣券')
  await app.type('请输入用户ID或手机号', String(newcomer.user_id))
  await app.wait(500)
  await app.tap('确认转赠')
  expect([app.has('返回'), app.has('确认转赠')]).toEqual([true, false])
})

it('lets nobody choose coupons that no longer count, unless the mall lets them be given', async () => {
  const mall = new Mall()
  let is_effective_coupon_give = 0
  answer(givable, (_, visit) => {
    const copy = visit.of(coupons).record(visit.of(coupons).copy(seededCopies.exchange))
    const list = [{ ...copy, coupon: { ...copy.coupon, coupon_status: 4 } }]
    return { list, page_count: 1, give_type: GiveType.link, is_effective_coupon_give }
  })
  const app = await openApp('/plugins/pages/coupon/gift', { as: 'shopper', mall })
  await app.tap('正山小种兑换券')
  await app.tap('确认转赠')
  expect(app.text).toContain('请选择要转赠的优惠券')
  is_effective_coupon_give = 1
  await app.pullDown()
  await app.tap('正山小种兑换券')
  await app.tap('确认转赠')
  expect(app.has('复制链接')).toBe(true)
})

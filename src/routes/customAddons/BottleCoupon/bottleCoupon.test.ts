import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { openApp } from '@tests/kit'
import { bottleActivityApi, bottleCapitalApi } from './api'
import { phaseOf } from './phaseOf'

const activity = '/customAddons/BottleCoupon/activity'
const { join } = bottleActivityApi

it('takes coupons for an activity once, and lists what they were given for', async () => {
  const app = await openApp(activity, { as: 'shopper' })
  const held = app.mall.of(sideWallet).holds(demoPeople.shopper.user_id, 'bottle_coupon')
  expect(app.text).toMatch(/距结束 ： 1天 .*立即参加 .*距开始 ： .*未开始 .*已结束/)
  await app.tap('立即参加')
  expect(app.text).toMatch(/投入瓶券数量（5~50） .* 预计本场可获得瓶券额度 7.5/)
  await app.tap('最大')
  expect(app.text).toContain('预计本场可获得瓶券额度 75')
  await app.doubleTap('确定')
  expect(app.mall.callsOf(join).map(({ query }) => query)).toEqual([{ id: 1, num: 50 }])
  expect(app.text).toContain(`瓶券 ${(held / 100 - 50).toFixed(2)}`)

  await app.tap('参加记录')
  expect(app.text).toContain('全部(2) 未发放(1) 已完成(1)')
  await app.tap('未发放(1)')
  expect(app.text).toMatch(/瓶券：50.00 未发放 预计发行时间 2027-01-04/)
  expect(app.text).not.toContain('瓶券：12.00')
})

it('opens an activity when its time has come', async () => {
  const app = await openApp(activity, { as: 'shopper' })
  expect(app.has('未开始')).toBe(true)
  vi.setSystemTime(Date.now() + 24 * 3_600_000)
  await app.wait(1000)
  expect(app.has('未开始')).toBe(false)
})

it('puts no more into an activity than the member has', async () => {
  const app = await openApp(activity, { as: 'newcomer' })
  await app.tap('立即参加')
  await app.tap('确定')
  expect(app.text).toContain('瓶券不足')
  expect(app.mall.callsOf(join)).toEqual([])
})

it('tells nobody that their quota has come while it hasn’t, also where its state comes as text', async () => {
  const waiting: object = { id: 1, num: '5.00', status: '0' }
  answer(bottleActivityApi.records, () => ({ list: [waiting as never], page_count: 1 }))
  const app = await openApp('/customAddons/BottleCoupon/joinInfo', { as: 'shopper' })
  expect(app.text).toContain('瓶券：5.00 未发放')
})

it('says that the activities are off, while earlier ones can still be looked up', async () => {
  answer(bottleCapitalApi.info, () => ({ config: { coupon_name: '瓶券', is_enable: 0 } }))
  const app = await openApp('/customAddons/BottleCoupon/joinInfo', { as: 'shopper' })
  expect(app.text).toContain('瓶券：12.00 已发放')
  await app.open(activity)
  expect(app.text).toContain('活动未开启')
  await app.tap('确定')
  expect(app.route).toBe('/customAddons/BottleCoupon/joinInfo')
})

it.each([
  [99, '未开始'],
  [100, '立即参加'],
  [199, '立即参加'],
  [200, '已结束'],
])('an activity from 100 to 200 offers at %i "%s"', (seconds, button) => {
  expect(phaseOf({ start_time: 100, end_time: 200 }, seconds * 1000).button).toBe(button)
})

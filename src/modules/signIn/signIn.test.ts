import { expect, it } from 'vitest'
import { consumptionRewardsApi } from '@/routes/customAddons/ConsumptionRewards/api'
import { dailyPrizeApi } from '@/routes/customAddons2/DailyPrize/api'
import { signInApi } from '@/routes/plugins3/sign_in/api'
import { pageStack } from '@/platform/pages'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { marksOf } from './signedDays'

const dailyPrize = '/customAddons2/DailyPrize/index'

it('marks days as signed or missed, and leaves today and the days to come open', () => {
  const days = ['2026-12-30', '2026-12-31', '2027-01-01', '2027-01-02']
  const month = days.map((date, index) => ({ date, is_sign: index === 0 }))
  expect(Object.values(marksOf(month, '2027-01-01'))).toEqual(['done', 'missed', undefined, undefined])
})

it.each([
  ['/plugins3/sign_in/index', signInApi.signIn, '+5积分', '已连续签到6天'],
  [dailyPrize, dailyPrizeApi.signIn, '本次领取 1.88', '已领取 65.80'],
  [
    '/customAddons/ConsumptionRewards/signIn/index',
    consumptionRewardsApi.signIns.signIn,
    '签到成功',
    '已签到35天',
  ],
])('%s signs in once for two taps and shows what has come of it', async (page, call, earned, figures) => {
  const app = await openApp(page, { as: 'shopper' })
  await app.doubleTap('点击签到')
  expect(app.mall.callsOf(call)).toHaveLength(1)
  expect(app.text).toContain(earned)
  await app.tap('明天记得再来喔！')
  expect(app.text).not.toContain('明天记得再来喔！')
  expect(app.text).toContain(figures)
  expect(app.text).not.toContain('点击签到')
})

it('signs in for today while another month is shown, and knows it there', async () => {
  const app = await openApp(dailyPrize, { as: 'shopper' })
  await app.tap('上个月')
  expect(app.mall.callsOf(dailyPrizeApi.month).at(-1)?.query).toEqual({ month: '2026-12' })
  await app.tap('点击签到')
  await app.tap('明天记得再来喔！')
  expect(app.text).toContain('2026年12月')
  expect(app.text).not.toContain('点击签到')
})

it('says why a sign-in was refused, and lets one try again', async () => {
  const app = await openApp(dailyPrize, { as: 'shopper' })
  app.mall.refuseNext(dailyPrizeApi.signIn, '活动已结束')
  await app.tap('点击签到')
  expect(app.text).toMatch(/签到失败.*活动已结束/)
  await app.tap('知道了')
  expect(app.text).toContain('点击签到')
})

it('goes back when the server has no month to show', async () => {
  const mall = new Mall()
  mall.refuseNext(dailyPrizeApi.month, '活动未开启')
  const app = await openApp('/customAddons2/DailyPrize/RecordList', { as: 'shopper', mall })
  await app.open(dailyPrize)
  expect(app.text).toContain('活动未开启')
  await app.tap('确定')
  expect(app.route).toBe('/customAddons2/DailyPrize/RecordList')
})

it('shows a day as signed whose reply got lost', async () => {
  const app = await openApp(dailyPrize, { as: 'shopper' })
  app.mall.loseReply(dailyPrizeApi.signIn)
  await app.tap('点击签到')
  expect(app.text).toContain('已领取 65.80')
  expect(app.has('点击签到')).toBe(false)
})

it.each([
  ['comes back to the open page', () => document.dispatchEvent(new Event('visibilitychange'))],
  ['pulls it down', () => pageStack().top?.call('pullDown')],
])('can be signed again by who %s the next day', async (_, look) => {
  const app = await openApp(dailyPrize, { as: 'shopper' })
  await app.tap('下个月')
  await app.tap('点击签到')
  await app.tap('明天记得再来喔！')
  await app.wait(24 * 60 * 60 * 1000)
  look()
  await app.settle()
  expect(app.text).toContain('2027年1月')
  await app.tap('点击签到')
  expect(app.mall.callsOf(dailyPrizeApi.signIn)).toHaveLength(2)
})

it('can be signed whenever the mall says so, whatever day it is on the phone', async () => {
  const mall = new Mall()
  const signed = [{ date: '2027-01-01', is_sign: true }]
  answer(dailyPrizeApi.month, () => ({ sign_in_day: signed, can_sign: true }))
  const app = await openApp(dailyPrize, { as: 'shopper', mall })
  await app.tap('点击签到')
  expect(app.mall.callsOf(dailyPrizeApi.signIn)).toHaveLength(1)
})

it('follows nobody with a refusal who has left the page', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const answerNow = app.mall.hold(dailyPrizeApi.month)
  answer(dailyPrizeApi.month, () => refuse('活动未开启'))
  await app.open(dailyPrize)
  await app.back()
  answerNow()
  await app.settle()
  expect(app.text).not.toContain('活动未开启')
})

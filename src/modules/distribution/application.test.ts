import { expect, it } from 'vitest'
import { circleDistributionApi } from '@/routes/plugins1/CircleDistribution/api'
import { addonCalls } from '@/utils/api/addons'
import { openApp } from '@tests/kit'

it.each([
  ['/plugins/distribution', addonCalls.promotion.distribution.apply],
  ['/plugins1/premiumDistribution', addonCalls.promotion.distribution.apply],
  ['/plugins1/CircleDistribution', circleDistributionApi.apply],
])('who isn’t in %s applies, and is told of it when they come again', async (folder, apply) => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open(`${folder}/index`)
  await app.tap('去申请')
  expect(app.route).toBe(`${folder}/apply`)
  for (const [words, fix] of [
    ['请输入姓名', () => app.type('姓名', '林小满')],
    ['请输入手机号', () => app.type('手机号', '13800000001')],
    ['请阅读并同意协议', () => app.tap('《分销协议》')],
  ] as const) {
    await app.tap('确认提交')
    expect(app.text).toContain(words)
    await app.wait(2500)
    await fix()
  }
  expect(app.text).toContain('佣金在售后期结束后结算')
  await app.browserBack()
  await app.wait(500)
  await app.tap('阅读并同意')
  app.mall.refuseNext(apply, '暂不接受申请')
  await app.tap('确认提交')
  expect(app.text).toContain('暂不接受申请')
  expect(app.text).toContain('林小满')
  await app.doubleTap('确认提交')
  expect(app.mall.callsOf(apply).map(({ query }) => query)).toHaveLength(2)
  await app.wait(1000)
  expect(app.route).toBe('/plugins7/AboutUs/index')
  await app.open(`${folder}/index`)
  expect(app.text).toContain('您的申请正在审核中')
  await app.wait(60_000)
  await app.pullDown()
  expect(app.text).toContain('总收益')
})

it('asks guests to log in before they fill anything in', async () => {
  const app = await openApp('/plugins/distribution/apply')
  expect([app.has('去登录'), app.has('确认提交')]).toEqual([true, false])
})

import { expect, it } from 'vitest'
import { contributionApi } from '@/routes/plugins2/Contribution/api'
import { addonCalls } from '@/utils/api/addons'
import { answer, Mall } from '@mall/engine'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { contributionLogApi, drawApi } from './api'

const draw = '/plugins1/Draw/index'

it('turns points into tickets, and a ticket into money, once for two taps', async () => {
  const app = await openApp(draw, { as: 'shopper' })
  await app.tap('兑换抽奖券')
  expect(app.text).toContain('当前积分：3620')
  document.querySelector<HTMLElement>('.van-stepper__plus')?.click()
  await app.settle()
  await app.tap('确定')
  await app.wait(500)
  expect(app.mall.callsOf(drawApi.exchange).map(({ query }) => query)).toEqual([{ num: 2 }])
  expect(app.text).toContain('抽奖数量:5')
  await app.doubleTap('抽奖')
  expect(app.mall.callsOf(drawApi.draw)).toHaveLength(1)
  expect(app.text).toMatch(/恭喜获得[\d.]+元！/)
  await app.tap('确定')
  await app.wait(500)
  expect(app.text).toContain('抽奖数量:4')
  await app.tap('抽奖记录')
  expect(app.text).toMatch(/抽奖奖金 .*\+[\d.]+/)
})

it('buys tickets once, also when the reply gets lost', async () => {
  const app = await openApp(draw, { as: 'shopper' })
  app.mall.loseReply(drawApi.exchange)
  await app.tap('兑换抽奖券')
  await app.tap('确定')
  await app.wait(500)
  expect(app.text).toContain('抽奖数量:4')
  await app.tap('确定')
  expect(app.text).toContain('确定要再次提交吗')
  expect(app.mall.callsOf(drawApi.exchange)).toHaveLength(1)
})

it('tells who has left the page before the mall has answered that the tickets are theirs', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(draw)
  await app.tap('兑换抽奖券')
  const exchange = app.mall.hold(drawApi.exchange)
  await app.tap('确定')
  await app.back()
  exchange()
  await app.settle()
  expect(app.text).toContain('兑换成功')
})

it('follows nobody with a prize who has left the page', async () => {
  const app = await openApp(draw, { as: 'shopper' })
  const answerNow = app.mall.hold(drawApi.draw)
  await app.tap('抽奖')
  await app.open('/pages/user/index')
  answerNow()
  await app.settle()
  expect(app.text).not.toContain('恭喜获得')
})

it('draws nothing without a ticket', async () => {
  answer(drawApi.index, () => ({ coupon_nums: 0, settings: { is_enable: 1 } }))
  const app = await openApp(draw, { as: 'shopper' })
  await app.tap('抽奖')
  expect(app.text).toContain('抽奖券不够')
  expect(app.mall.callsOf(drawApi.draw)).toEqual([])
})

it.each([
  [[], '当前插件未安装'],
  [['Draw'], '当前插件未开启'],
])('goes back where the mall has %j and the add-on is off: %s', async (addons, words) => {
  answer(drawApi.index, () => ({ coupon_nums: 3, settings: { is_enable: 0 } }))
  const mall = new Mall()
  mall.of(mallConfig).addons = addons
  const app = await openApp('/pages/user/index', { as: 'shopper', mall })
  await app.open(draw)
  expect(app.text).toContain(words)
  await app.tap('抽奖')
  expect(mall.callsOf(drawApi.draw)).toEqual([])
  await app.wait(1500)
  expect(app.route).toBe('/pages/user/index')
})

it('shows what contributions have brought, with the records behind it', async () => {
  answer(contributionApi.index, () => ({ contribution_nums: '12.5', total_bonus_score: 3 }))
  const app = await openApp('/plugins2/Contribution/index', { as: 'shopper' })
  expect(app.text).toContain('贡献值数量 12.50 激活账户 0 累计收益 3.00')
  await app.tap('我的分红')
  expect(app.mall.callsOf(contributionLogApi.records)[0]?.query).toMatchObject({ type: '6' })
})

it('orders contribution goods with the add-on', async () => {
  const app = await openApp('/plugins2/Contribution/goods', { as: 'shopper' })
  await app.tap('购买')
  await app.tap('5kg')
  // Behind the buttons of the ten goods.
  await app.tap('购买', 10)
  await app.tap('提交订单')
  expect(app.mall.callsOf(addonCalls.contribution.create)).toHaveLength(1)
})

it('orders them with the add-on from their own page, too', async () => {
  const app = await openApp('/plugins2/Contribution/goods', { as: 'shopper' })
  await app.tap('五常稻花香大米')
  await app.tap('立即购买')
  await app.tap('5kg')
  await app.tap('立即购买')
  await app.tap('提交订单')
  expect(app.mall.callsOf(addonCalls.contribution.create)).toHaveLength(1)
})

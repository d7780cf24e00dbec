import { expect, it } from 'vitest'
import { giftsFor, giftText } from '@/modules/recharge/gifts'
import { mallApi } from '@/utils/api'
import { rechargeApi, type GiftTier } from '@/utils/api/recharge'
import { paymentApi } from '@/utils/phone/pay'
import { openApp } from '@tests/kit'

const tier = (num: number): GiftTier => ({
  num,
  data: [{ type: 'score', data: num, name: '积分' }],
})
const activity = { give_info: [tier(100), tier(500), tier(200)] }

it.each([
  [50, activity, []],
  [150, activity, ['送100积分']],
  [600, activity, ['送200积分']],
  [600, [] as [], []],
])('a recharge of %d brings the last tier that it reaches', (amount, given, texts) => {
  expect(giftsFor(amount, given).map(giftText)).toEqual(texts)
})

it('makes one recharge for an amount, however often its payment is tried', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.tap('500元')
  await app.tap('立即充值')
  await app.tap('微信支付')
  await app.tap('确定')
  await app.tap('取消')
  await app.tap('重新支付')
  await app.tap('取消')
  await app.tap('立即充值')
  await app.tap('确定')
  expect(app.text).toContain('请选择支付结果')
  expect(app.mall.callsOf(rechargeApi.create)).toHaveLength(1)
})

it.each([
  ['微信支付', paymentApi.trade],
  ['银联快捷支付', mallApi.tlbank.payapplyagree],
] as const)('asks who has gone on meanwhile for no money by %s', async (way, call) => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.tap('500元')
  await app.tap('立即充值')
  await app.tap(way)
  if (app.has('添加银行卡')) {
    await app.tap('添加银行卡')
    await app.tap('云岭银行（4565）')
  }
  const arrive = app.mall.hold(call)
  await app.tap('确定')
  await app.tap('取消')
  expect([app.has('支付方式'), app.has('正在支付，请稍候')]).toEqual([true, true])
  await app.open('/plugins/pages/order/list')
  arrive()
  await app.settle()
  const payments = app.mall.callsOf(mallApi.order.payment)
  expect([app.route, payments]).toEqual(['/plugins/pages/order/list', []])
})

it('shows what the present amount brings, while cents are typed what the whole yuan bring', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  const gifts = () => /送\S+/.exec(app.text)?.[0]
  await app.tap('500元')
  const forFiveHundred = gifts()
  expect(forFiveHundred).toBeTruthy()
  await app.tap('其他金额')
  expect(gifts()).toBeUndefined()
  await app.type('请输入需要充值的金额', '500')
  await app.type('请输入需要充值的金额', '500.5')
  expect(gifts()).toBe(forFiveHundred)
})

it('brings what the page has promised', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.tap('500元')
  await app.tap('立即充值')
  await app.tap('微信支付')
  await app.tap('确定')
  await app.tap('支付成功')
  await app.tap('赠送')
  expect(app.text).toContain('+￥20.00 账户余额: ￥2208.00')
})

it('marks what the records are narrowed to', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.tap('赠送')
  expect(app.text).toContain('暂无充值记录')
  expect(app.find('赠送').className).toContain('set')
  expect(app.find('全部').className).not.toContain('set')
})

it.each([
  ['10.555', '10.55'],
  ['-20', '20'],
])('takes %s for a recharge of %s', async (typed, amount) => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.tap('其他金额')
  await app.type('请输入需要充值的金额', typed)
  await app.tap('立即充值')
  await app.tap('微信支付')
  await app.tap('确定')
  expect(app.mall.callsOf(rechargeApi.create)[0]?.query).toMatchObject({ money: amount })
})

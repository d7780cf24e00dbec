import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { openApp } from '@tests/kit'
import { ploviMerchantApi, ploviRechargeApi } from './api'

const rechargePage = '/plugins/Plovi/PloviCurrency/plovi_recharge'
const { shopper, promoter } = demoPeople

it('sells the chosen offer once, however often its payment is tried', async () => {
  const app = await openApp(rechargePage, { as: 'shopper' })
  const holds = () => app.mall.of(sideWallet).holds(shopper.user_id, 'plovi_bei')
  const before = holds()
  expect(app.text).toContain('实付金额（元） 10')
  await app.tap('55枚')
  await app.open('/plugins/Plovi/PloviCurrency/capital_member_desc')
  await app.back()
  expect(app.text).toContain('实付金额（元） 50')

  await app.tap('微信支付')
  await app.tap('立即充值')
  await app.tap('取消')
  await app.tap('重新支付')
  await app.tap('立即充值')
  await app.tap('支付成功')
  await app.wait(3000)
  expect(app.mall.callsOf(ploviRechargeApi.recharge).map(({ query }) => query)).toEqual([
    { pay_price: 50, uuid: 'a50', plovi_bei: 55, price_setting_method: 0 },
  ])
  expect(holds() - before).toBe(5500)
  await app.open('/plugins/pages/center/recharge/recharge')
  await app.wait(2500)
  expect(app.route).toBe('/plugins/pages/center/recharge/recharge')
})

it('shows what is left of the balance that has paid, and sells the same once more', async () => {
  const app = await openApp(rechargePage, { as: 'shopper' })
  await app.tap('余额支付')
  for (const left of ['1678.00', '1668.00']) {
    await app.tap('立即充值')
    await app.press('123456')
    expect(app.text).toContain(`余额支付 ￥${left}`)
  }
  expect(app.mall.callsOf(ploviRechargeApi.recharge)).toHaveLength(2)
})

it('leads guests to the login, as no way to pay shows before', async () => {
  const app = await openApp(rechargePage)
  await app.tap('去登录')
  expect(app.route).toBe('/pages/public/login')
})

it.each([
  [10, 10],
  [0, 0],
])('at a ratio of %d takes the typed amount and gives %d pieces for 100', async (ratio, pieces) => {
  const name = { plovi_bei_name: '贝', price_setting_ratio: ratio }
  answer(ploviRechargeApi.recharge_setting, () => ({ price_setting_method: 1, ...name }))
  const app = await openApp(rechargePage, { as: 'shopper' })
  await app.tap('微信支付')
  await app.tap('立即充值')
  expect(app.text).toContain('请输入金额')
  await app.type('请输入充值金额', '100')
  expect(app.text).toContain(`获得贝（枚）： ${pieces} 实付金额（元） 100`)
  await app.tap('立即充值')
  expect(app.mall.callsOf(ploviRechargeApi.recharge).map(({ query }) => query)).toEqual([
    { pay_price: 100, uuid: '0', plovi_bei: pieces, price_setting_method: 1 },
  ])
})

it('finds a consumer’s order by part of its number, and rewards it by the whole one', async () => {
  const app = await openApp('/plugins/Plovi/MerchantPloviCurrency/give_edit', { as: 'promoter' })
  const holds = () => app.mall.of(sideWallet).holds(promoter.user_id, 'plovi_bei')
  const before = holds()
  await app.type('请输入消费者订单号', '没有')
  await app.tap('搜索')
  expect(app.text).toContain('没有找到相关订单')
  await app.type('消费者订单', '8'.repeat(5))
  await app.tap('搜索')
  const [, order_no = ''] = /订单号：(\d{20})/.exec(app.text) ?? []
  await app.type('消费者订单', order_no.slice(0, 19))
  expect(app.has('搜索')).toBe(true)
  await app.type('消费者订单', order_no)
  const release = app.mall.hold(ploviMerchantApi.giving)
  await app.tap('提交')
  await app.type('消费者订单', '1'.repeat(20))
  release()
  await app.settle()
  // Nobody has seen that other order.
  await app.tap('打赏', 1)
  expect(app.mall.callsOf(ploviMerchantApi.give)).toEqual([])
  await app.type('消费者订单', order_no)
  await app.tap('提交')
  await app.tap('打赏', 1)
  expect(app.text).toContain('打赏成功')
  expect(holds()).toBeLessThan(before)
})

it('shows how far frozen amounts are, and changes with their sign', async () => {
  const app = await openApp('/plugins/Plovi/PloviCurrency/custom_earnings?type=freeze_plovi_value', {
    as: 'shopper',
  })
  expect(app.text).toContain('冻结Plovi值')
  expect(app.text).toContain('状态 待释放')
  expect(app.text).toMatch(/\+\d/)
})

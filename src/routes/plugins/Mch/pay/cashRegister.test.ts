import { expect, it } from 'vitest'
import type { QuickPayPreview } from '@/utils/api/records/quickPay'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { cashierOrders } from '@mall/stock/money/cashierOrders'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { merchantApi, merchantCashierApi } from '../api'

const cashier = '/plugins/Mch/pay/cashRegister?mch_id=3'

it('pays a merchant what is typed on its keys, as it was last priced', async () => {
  const app = await openApp(cashier, { as: 'shopper' })
  await app.tap('确定')
  expect(app.text).toContain('请输入价格')
  for (const key of ['1', '2', '.', '.', '5', '0', '7']) await app.tap(key)
  expect(app.text).toContain('¥12.50')
  const priced = app.mall.callsOf(merchantCashierApi.preview).map(({ query }) => query.money)
  expect(priced).toEqual(['1', '12', '12.5', '12.50'])
  await app.tap('删除')
  await app.tap('积分抵扣')
  expect(app.text).toMatch(/商品小计 ￥0\.\d\d|商品小计 ￥\d/)
  await app.tap('积分抵扣')
  expect(app.text).toContain('商品小计 ￥12.50')
  await app.tap('确定')
  await payFromBalance(app, '12.50')
  expect(app.route).toBe('/plugins/Mch/pay/paysuccess')
  const [paid] = app.mall.of(cashierOrders).ofStore(0)
  expect(paid).toMatchObject({ price: { asked: 1250, due: 1250 }, closedAt: 0 })
  expect(paid?.paidAt).toBeGreaterThan(0)
  expect(app.mall.callsOf(merchantCashierApi.create)[0]?.query).toMatchObject({ money: '12.5', mch_id: 3 })
  await app.tap('返回首页')
  expect(app.route).toBe('/pages/index/index')
})

it('understands a mall whose numbers come as text', async () => {
  const score = { name: '积分', deduct_val: 100, money: '1.00', is_can_use: '0' }
  const discount = { name: '开业立减', money: '2.00', is_show_radio: '0' }
  answer(merchantCashierApi.preview, () => {
    const shown: object = { pay_money: '3.00', marketing: { deduct: { score, discount } } }
    return shown as QuickPayPreview
  })
  const app = await openApp(cashier, { as: 'shopper' })
  await app.tap('5')
  expect(app.text).toContain('开业立减 ￥2.00')
  expect(app.has('积分抵扣')).toBe(false)
})

it('lets people choose which of their member cards a merchant’s price counts', async () => {
  const member_card = { list: [{ id: 7, name: '金卡', discount: 9 }], discount_money: '1.00' }
  answer(merchantCashierApi.preview, () => ({ pay_money: '4.00', marketing: { deduct: { member_card } } }))
  const app = await openApp(cashier, { as: 'shopper' })
  await app.tap('5')
  await app.tap('折扣价')
  await app.tap('金卡')
  expect(app.mall.callsOf(merchantCashierApi.preview).at(-1)?.query).toMatchObject({ user_card_id: 7 })
})

it('takes no money for a merchant that it can’t show', async () => {
  const mall = new Mall()
  mall.refuseNext(merchantApi.storeDetail, '商户已关闭', { times: 2 })
  const app = await openApp(cashier, { as: 'shopper', mall })
  expect(app.text).toContain('商户已关闭')
  await app.tap('5')
  await app.tap('确定')
  expect(mall.callsOf(merchantCashierApi.create)).toEqual([])
  await app.tap('确定')
  expect(app.text).toContain('山野粮铺')
  expect(mall.callsOf(merchantCashierApi.create)).toHaveLength(1)
})

it.each([
  ['', '支付成功', '/plugins/pages/order/list', { tabIndex: '1' }],
  ['?paytext=拼团成功', '拼团成功', '/plugins/pages/order/list', { tabIndex: '2' }],
  ['?paytext=拼团成功&type=1', '拼团成功', '/pages/index/index', {}],
])('leads on from the result "%s"', async (query, title, route, opened) => {
  const app = await openApp(`/plugins/Mch/pay/paysuccess${query}`, { as: 'shopper' })
  expect(app.text).toContain(title)
  await app.tap(route.includes('order') ? '查看订单' : '返回首页')
  expect([app.route, app.query]).toEqual([route, opened])
})

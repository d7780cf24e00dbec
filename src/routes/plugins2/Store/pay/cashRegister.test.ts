import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { cashierOrders } from '@mall/stock/money/cashierOrders'
import { mallConfig } from '@mall/stock/config'
import { bills } from '@mall/stock/money/bills'
import { stores } from '@mall/stock/shops/stores'
import { Mall } from '@mall/index'
import { payFromBalance, payUnheard } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { quickPayApi, storeCashierApi } from './api'

/** Opened over another page, as from the store's home. */
async function openCashier(storeId: number, query: object = {}) {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('MembersCard')
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper', mall })
  await app.open('/plugins2/Store/pay/cashRegister', { store_id: storeId, ...query })
  const latest = () => mall.of(cashierOrders).ofStore(storeId)[0]
  const sent = () => mall.callsOf(quickPayApi.cashierCreate).map(({ query: order }) => order)
  return { app, mall, latest, sent }
}

it('charges what it shows; a payment that was left and closed is made anew', async () => {
  const { app, mall, latest, sent } = await openCashier(1)
  await app.tap('确定')
  expect(app.text).toContain('请输入价格')
  await app.type('请输入', '12.345')
  await app.tap('1张可用')
  await app.tap('门店无门槛抵扣券')
  await app.tap('确定', 0)
  expect(app.text).toContain('商品小计 ￥2.34')

  await app.tap('确定')
  await app.tap('关闭')
  await app.tap('离开')
  const left = latest()
  expect(left?.closedAt).toBeGreaterThan(0)

  await app.tap('确定')
  expect(sent()).toMatchObject([{ money: '12.34' }, { money: '12.34' }])
  await payFromBalance(app, '2.34')
  expect(app.route).toBe('/plugins2/Store/pay/paysuccess')
  expect(latest()).not.toBe(left)
  expect(latest()).toMatchObject({ price: { asked: 1234, due: 234 }, closedAt: 0 })
  await app.tap('再看看')
  expect(app.text).toContain('支付成功 ¥ 2.34')
  expect(app.has('返回首页')).toBe(true)
  expect(app.has('查看订单')).toBe(false)
  expect(mall.callsOf(storeCashierApi.close)).toHaveLength(1)
})

it('asks for money in the store’s own currency, and gives it back so', async () => {
  const { app, mall } = await openCashier(1, { money: 5 })
  Object.assign(mall.of(mallConfig), { store: { dollars_symbol: 'S$' } })
  await app.reload()
  await app.tap('确定')
  expect(app.text).toContain('确认支付 S$5.00')
  await app.open('/plugins2/Store/orderSales/list?tabIndex=4')
  await app.tap('售后订单')
  await app.tap('查看详情')
  expect(app.text).toContain('退款金额 S$98.00')
})

it('is done where coupons have paid everything', async () => {
  answer(quickPayApi.cashierPreview, () => ({ total_pay_money: '5.00', pay_money: '0.00' }))
  answer(quickPayApi.cashierCreate, () => ({ pay_success_page: '' }))
  const { app } = await openCashier(1, { money: 5 })
  await app.tap('确定')
  await app.tap('再看看')
  expect(app.text).toContain('支付成功')
})

it('tells who has gone back before the reply that coupons have paid everything', async () => {
  answer(quickPayApi.cashierPreview, () => ({ total_pay_money: '5.00', pay_money: '0.00' }))
  answer(quickPayApi.cashierCreate, () => ({ pay_success_page: '' }))
  const { app, mall } = await openCashier(1, { money: 5 })
  const arrive = mall.hold(quickPayApi.cashierCreate)
  await app.tap('确定')
  await app.back()
  arrive()
  await app.settle()
  expect(app.text).toContain('支付成功')
})

it('believes no payment without a trade where money is due', async () => {
  const { app } = await openCashier(1, { money: 5 })
  answer(quickPayApi.cashierCreate, () => [] as never)
  await app.tap('确定')
  expect([app.has('确定'), app.text.includes('支付成功')]).toEqual([true, false])
})

it('closes a trade that was left in a tunnel before the next one is made, and frees its coupon', async () => {
  const { app, mall } = await openCashier(1, { money: 30 })
  await app.tap('1张可用')
  await app.tap('门店无门槛抵扣券')
  await app.tap('确定', 0)
  await app.tap('确定')
  mall.lose(storeCashierApi.close)
  await app.tap('关闭')
  await app.tap('离开')
  await app.tap('确定')
  expect(app.text).toContain('确认支付 ￥20.00')
  expect(mall.callsOf(storeCashierApi.close)).toHaveLength(2)
})

it('asks before the same store is paid again by another code while the first payment may still come', async () => {
  const { app } = await openCashier(1, { money: 20 })
  await app.tap('确定')
  await payUnheard(app)
  await app.open('/plugins2/Store/pay/cashRegister', { store_id: 1, money: 20, remark: '2号单' })
  await app.tap('确定')
  expect(app.text).toContain('上一笔 ￥20.00 还没有支付结果')
})

it('warns of paying twice where coupons may have paid everything though the reply got lost', async () => {
  answer(quickPayApi.cashierPreview, () => ({ total_pay_money: '5.00', pay_money: '0.00' }))
  answer(quickPayApi.cashierCreate, () => ({ pay_success_page: '' }))
  const { app, mall } = await openCashier(1, { money: 5 })
  mall.loseReply(quickPayApi.cashierCreate)
  await app.tap('确定')
  expect(app.text).toContain('可能已经成功')
  await app.tap('确定')
  expect(app.text).toContain('确定要再次提交吗')
})

it('closes no trade that was paid after all', async () => {
  const { app, mall, latest } = await openCashier(1, { money: 30 })
  await app.tap('确定')
  const bill = mall.of(bills).find(latest()?.id ?? 0)
  mall.of(bills).settle(bill)
  await app.tap('关闭')
  await app.tap('离开')
  expect(app.query).toEqual({ payCode: '1', trade_id: String(bill.id), submitKey: 'Store' })
  expect(mall.callsOf(storeCashierApi.close)).toEqual([])
})

it('makes no trade while the price of what is typed is not known', async () => {
  const { app, mall, sent } = await openCashier(1)
  const answerLate = mall.hold(quickPayApi.cashierPreview)
  await app.type('请输入', '100')
  await app.tap('确定')
  expect(app.text).toContain('正在更新价格')
  await app.type('请输入', '5')
  expect(app.text).toContain('商品小计 ￥5.00')
  answerLate()
  await app.settle()
  expect(app.text).toContain('商品小计 ￥5.00')

  mall.refuseNext(quickPayApi.cashierPreview, '系统繁忙')
  await app.type('请输入', '800')
  await app.tap('确定')
  expect(app.text).toContain('价格已更新，请确认后再支付')
  expect(app.text).toContain('商品小计 ￥800.00')
  expect(sent()).toEqual([])
})

it('prices the first member card for its part of the amount, and none once that is wanted', async () => {
  const { app, mall, sent } = await openCashier(2)
  await app.type('可享受折扣价格', '100.1')
  await app.type('不享受折扣价格', '0.2')
  expect(app.text).toContain('已选择9折扣')
  expect(app.text).toContain('会员优惠 -￥10.01 商品小计 ￥90.29')
  await app.tap('选择折扣')
  await app.tap('不选择折扣')
  expect(app.text).toContain('商品小计 ￥100.30')
  await app.type('不享受折扣价格', '1.2')
  await app.tap('确定')
  expect(sent()).toMatchObject([{ money: 101.3, user_card_money: 100.1 }])
  expect(sent()[0]).not.toHaveProperty('user_card_id')
  expect(mall.callsOf(quickPayApi.cashierCreate)).toHaveLength(1)
})

it('asks once for the price where a member card comes without its number', async () => {
  const { app, mall } = await openCashier(2)
  const list = JSON.parse('[{ "name": "金卡", "discount": 9 }]')
  answer(quickPayApi.cashierPreview, () => ({
    pay_money: 90,
    marketing: { deduct: { member_card: { list } } },
  }))
  await app.type('可享受折扣价格', '100')
  expect(app.text).toContain('商品小计 ￥90')
  expect(mall.callsOf(quickPayApi.cashierPreview)).toHaveLength(1)
})

it('names the goods that were picked for the amount', async () => {
  const { app, mall, sent } = await openCashier(2, { money: 69 })
  const goods = mall.of(stores).find(({ id }) => id === 2)?.goods[0]
  localStorage.setItem('select-goods', JSON.stringify({ goods_id: goods?.id }))
  await app.open('/plugins7/AboutUs/index')
  await app.back()
  await app.tap('雾蓝')
  await app.tap('确定', 0)
  expect(app.text).toContain(goods?.name)
  await app.tap('确定')
  expect(sent()).toMatchObject([{ attr_ids: [{ goods_id: goods?.id, num: 1 }] }])
})

import { expect, it } from 'vitest'
import { addresses } from '@mall/stock/people/addresses'
import { bills } from '@mall/stock/money/bills'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople, people } from '@mall/stock/people/people'
import { answer } from '@mall/engine'
import { paymentApi } from '@/utils/phone/pay'
import { openApp } from '@tests/kit'
import { payResultApi } from './api'

const route = '/plugins2/Store/pay/paysuccess'

/** Somebody who has just ordered, and the trade that pays it. */
async function order() {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  const { mall } = app
  const shopper = mall.of(people).byMobile(demoPeople.shopper.mobile)
  if (!shopper) throw new Error('nobody shops here')
  const address_id = mall.of(addresses).of(shopper.user_id)[0]?.id
  return { app, trade: mall.of(orders).create(shopper, { goods_id: 3, num: 1, address_id }, '').trade }
}

it('tells what was paid, and leads to the order', async () => {
  const { app, trade } = await order()
  app.mall.of(bills).settle(trade)
  await app.open(route, { payCode: 1, trade_id: trade.id })
  expect(app.text).toMatch(/支付成功 ￥(\d+\.\d\d) 已支付\1元，剩余未支付赊账0元/)
  await app.tap('查看订单')
  expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '0' }])
})

it('says how long an order can still be paid', async () => {
  const { app, trade } = await order()
  await app.open(route, { payCode: 0, trade_id: trade.id })
  expect(app.text).toMatch(/支付失败 订单剩余时间 29:5\d/)
  expect(app.text).not.toContain('已支付')
})

it.each([
  ['paytext=拼团成功&main_order_id=8', '/plugins/pages/order/list?tabIndex=2'],
  ['main_order_id=8', '/plugins/pages/order/detail?id=8'],
])('with %s its order is at %s', async (query, target) => {
  const app = await openApp(`${route}?payCode=1&${query}`, { as: 'shopper' })
  await app.tap('查看订单')
  expect(`${app.route}?${new URLSearchParams(app.query)}`).toBe(target)
})

it.each(['', 'Store'])(
  'believes no link that calls an unpaid trade paid, in the layout "%s"',
  async (submitKey) => {
    const { app, trade } = await order()
    await app.open(route, { payCode: 1, submitKey, trade_id: trade.id })
    expect([app.has('支付失败'), app.has('支付成功')]).toEqual([true, false])
    await app.back()
    app.mall.lose(paymentApi.verify)
    await app.open(route, { payCode: 1, submitKey, trade_id: trade.id })
    expect(app.has('支付成功')).toBe(true)
  },
)

it('lists what a payment in a store consists of, and other stores near the place that is chosen then', async () => {
  answer(paymentApi.verify, () => null)
  answer(payResultApi.order, () => ({
    pay_money: '50',
    credit_money: '20',
    give_score: 5,
    original_goods_price: '60',
    member_price: '10',
    score: { num: '', money: '0' },
  }))
  const app = await openApp(`${route}?payCode=1&submitKey=Store&trade_id=9`, { as: 'shopper' })
  await app.tap('定位授权')
  await app.tap('市民中心')
  expect(app.text).toContain(
    '支付成功 ¥ 30.00 赠送5积分 商品总额 ¥ 60.00 运费 ¥ 0.00 会员优惠 - ¥ 10.00 赊账金额 - ¥ 20.00 返回首页 查看订单',
  )
  expect(app.text).toMatch(/附近门店 .*护理馆 青禾护理馆·市民中心店/)
  await app.tap('茶馆')
  expect(app.text).not.toContain('市民中心店')
})

it.each([
  [-1, /支付失败 支付遇到了问题 订单剩余时间 29:5\d/],
  [0, /支付失败 返回首页/],
])('a payment in a store that ended with %d says %s', async (payCode, words) => {
  const { app, trade } = await order()
  await app.open(route, { payCode, submitKey: 'Store', trade_id: trade.id })
  await app.tap('再看看')
  expect(app.text).toMatch(words)
})

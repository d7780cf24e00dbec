import { expect, it } from 'vitest'
import { addresses } from '@mall/stock/addresses'
import { orders } from '@mall/stock/orders'
import { demoPeople, people } from '@mall/stock/people'
import { openApp } from '@tests/kit'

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
  app.mall.of(orders).settle(trade)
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

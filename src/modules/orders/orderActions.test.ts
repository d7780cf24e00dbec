import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { cartApi, venueCartApi } from '@/utils/api/cart'
import { localCartApi } from '@/utils/api/localShops'
import { orderApi } from '@/utils/api/orders'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { carts, storeCarts } from '@mall/stock/orders/cart'
import { orderRecord } from '@mall/stock/orders/orderReplies'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { payByWeChat, payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { writeOffApi } from './writeOffApi'

const { shopper, promoter } = demoPeople
const ofStore = '/plugins/pages/order/detail?id=6'
const received = '/plugins/pages/order/detail?id=3'

it('buys a store’s goods again in that store, which sells them at its own price', async () => {
  const app = await openApp(ofStore, { as: 'promoter' })
  await app.tap('再次购买')
  expect(app.route).toBe('/plugins2/Store/cart/index')
  expect(app.has('结算(1)')).toBe(true)
  const { mall } = app
  const [line] = mall.of(orders).find(6).price.lines
  expect(mall.of(storeCarts).of(promoter.user_id)).toMatchObject([{ goodsId: line?.goodsId, storeId: 1 }])
  expect(mall.of(carts).of(promoter.user_id)).toEqual([])
})

it.each([
  [
    'a local shop’s',
    { is_pelindor_order: 1, store: { id: 2 } },
    localCartApi.add,
    { store_id: 2 },
    '/customDesigns/Pelindor/cart/index',
  ],
  [
    'a course venue’s',
    { marketing_type: 'Kelmont', meetingplace_id: 1 },
    venueCartApi.add,
    { meetingplace_id: 1 },
    '/customDesigns/Kelmont/pages/courseVenue/cart',
  ],
  [
    'a purchaser’s',
    { marketing_type: 'Purchase' },
    addonCalls.Purchase.addCart,
    {},
    '/plugins1/Purchase/cart/index',
  ],
])('puts %s goods into the cart that they came from', async (_, marks, add, sent, page) => {
  const mall = new Mall()
  answer(mallApi.order.detail, (__, visit) => ({
    ...orderRecord(visit.of(orders).find(3), visit.mall),
    shipping_type_text: {},
    ...marks,
  }))
  answer(localCartApi.add, () => null)
  const app = await openApp(received, { as: 'shopper', mall })
  await app.tap('再次购买')
  expect(app.route).toBe(page)
  expect(mall.callsOf(add)[0]?.query).toMatchObject({ goods_id: 3, ...sent })
  expect(mall.callsOf(cartApi.batchAdd)).toEqual([])
})

it('asks whether goods are wanted once more whose reply was lost', async () => {
  const mall = new Mall()
  mall.loseReply(cartApi.batchAdd)
  const app = await openApp(received, { as: 'shopper', mall })
  await app.tap('再次购买')
  expect(app.route).toBe('/plugins/pages/order/detail')
  await app.tap('再次购买')
  await app.tap('不加了')
  expect([app.route, app.has('结算(0)')]).toEqual(['/pages/cart/index', false])
  const held = mall.of(carts).of(shopper.user_id)
  expect(held.find(({ goodsId }) => goodsId === 3)?.count).toBe(1)
})

it('shows how an order stands whose change got no reply', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=1', { as: 'promoter' })
  const unpaid = app.text.match(/取消订单/g)?.length ?? 0
  app.mall.loseReply(mallApi.order.updateOrder)
  await app.tap('取消订单')
  await app.tap('确定')
  expect(app.text.match(/取消订单/g) ?? []).toHaveLength(unpaid - 1)
})

it.each([
  ['before its cashier is left', [payLate, '关闭']],
  ['after that', ['关闭', payLate, '去支付']],
] as const)('offers no order for payment that has been paid %s', async (_, steps) => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=1', { as: 'promoter' })
  const unpaid = () => app.text.match(/去支付/g)?.length ?? 0
  const before = unpaid()
  await app.tap('去支付')
  for (const step of steps) await (typeof step === 'string' ? app.tap(step) : step(app))
  await app.settle()
  expect([unpaid(), app.has('收银台')]).toEqual([before - 1, false])
})

it('asks before an order is paid again while the money for the whole cart may still come', async () => {
  const app = await openApp('/pages/cart/index', { as: 'shopper' })
  await app.tap('全选')
  await app.tap('结算(2)')
  await app.tap('提交订单')
  await payUnheard(app)
  await app.tap('重新支付')
  await app.tap('关闭')
  await app.tap('离开')
  await app.tap('去支付')
  await app.tap('余额支付')
  await app.tap('确认支付 ￥188.10')
  expect(app.text).toContain('这笔订单还没有支付结果')
  await app.tap('继续支付')
  await app.browserBack()
  // Once: the next tap asks for the password.
  await app.tap('确认支付 ￥188.10')
  await app.press('123456')
  expect(app.text).toContain('支付成功')
  await app.open('/plugins/pages/order/list?tabIndex=1')
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.text).toContain('这笔订单还没有支付结果')
})

it.each([
  [
    'has cancelled, however late',
    async (app: OpenApp) => {
      await payByWeChat(app)
      await app.wait(61_000)
      await app.tap('取消')
    },
  ],
  [
    'looks at an order again long after a payment app was silent',
    async (app: OpenApp) => {
      await payUnheard(app)
      await app.reload()
      await app.wait(16 * 60_000)
      await app.tap('去支付')
    },
  ],
])('asks nobody before an order is paid who %s', async (_, spendTime) => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=1', { as: 'promoter' })
  await app.tap('去支付')
  await spendTime(app)
  if (app.has('重新支付')) await app.tap('重新支付')
  await app.tap('关闭')
  await app.reload()
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.text).toContain('支付成功')
})

it('opens no cashier for an order whose trade hasn’t come', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=1', { as: 'promoter' })
  answer(mallApi.order.toPay, () => [] as never)
  await app.tap('去支付')
  expect([app.has('收银台'), app.text]).toEqual([false, expect.stringContaining('网络不给力')])
})

it('opens no cart over the page that the shopper has gone on to', async () => {
  const mall = new Mall()
  const release = mall.hold(cartApi.batchAdd)
  const app = await openApp(received, { as: 'shopper', mall })
  await app.tap('再次购买')
  await app.open('/plugins/pages/refund/list')
  release()
  await app.settle()
  expect(app.route).toBe('/plugins/pages/refund/list')
})

it('leads from a payment to the orders that wait for their parcel', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=1', { as: 'promoter' })
  await app.tap('去支付')
  await payFromBalance(app)
  expect([app.route, app.query]).toMatchObject(['/plugins/pages/order/list', { tabIndex: '2' }])
  // Each of the two lists once.
  expect(app.mall.callsOf(orderApi.list)).toHaveLength(2)
})

it('shows an order anew whose code a clerk has written off meanwhile', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=2', { as: 'promoter' })
  await app.tap('查看核销码')
  for (const order of app.mall.of(orders).ofUser(promoter.user_id)) order.receivedAt ||= Date.now()
  await app.browserBack()
  expect(app.has('查看核销码')).toBe(false)
})

it('leads to the store where the goods are collected, with the code until then, and tells the list', async () => {
  const app = await openApp('/plugins/pages/order/list?tabIndex=2', { as: 'promoter' })
  const { address } = app.mall.of(orders).find(10)
  await app.tap('凤凰单丛 蜜兰香')
  expect(app.text).not.toContain(address?.detail)
  expect(app.text).toContain('21000010')
  expect(app.has('查看位置')).toBe(true)
  app.mall.of(orders).find(10).receivedAt = Date.now()
  await app.pullDown()
  expect([app.has('21000010'), app.has('查看物流'), app.has('再次购买')]).toEqual([false, false, true])
  app.mall.refuseNext(writeOffApi.code, '该核销码已使用')
  await app.pullDown()
  expect(app.text).toContain('文三路')
  expect(app.text).not.toContain('该核销码已使用')
  await app.back()
  expect(app.has('凤凰单丛 蜜兰香')).toBe(false)
})

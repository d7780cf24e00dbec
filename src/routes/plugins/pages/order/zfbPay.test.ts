import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { addresses } from '@mall/stock/people/addresses'
import { bills } from '@mall/stock/money/bills'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople, people } from '@mall/stock/people/people'
import { payLate } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { formatAddress } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { paymentApi } from '@/utils/phone/pay'

const alipay = 'https://openapi.alipay.com/gateway?sign=a%2Fb&out_trade_no=T1'
const folder = '/plugins/pages/order'
const zfbPay = { route: `${folder}/zfbPay`, zfbUrl: alipay.split('&'), leads: `${folder}/list` }
const guide = {
  route: `${folder}/zfbPayGuide`,
  zfbUrl: JSON.stringify(alipay),
  leads: `${folder}/zfbPayStatus`,
}

async function openPayment({ route, zfbUrl }: { route: string; zfbUrl: string | string[] }) {
  const mall = new Mall()
  const buyer = mall.of(people).byId(demoPeople.shopper.user_id)
  if (!buyer) throw new Error('the shopper is gone')
  const [address] = mall.of(addresses).of(buyer.user_id)
  const { order, trade } = mall.of(orders).create(buyer, { goods_id: 3, address_id: address?.id }, 'buy_now')
  const app = await openApp(formatAddress({ route, query: { zfbUrl, orderId: order.id } }), {
    as: 'shopper',
    mall,
  })
  return { app, pay: () => mall.of(bills).settle(trade) }
}

async function comeBack(app: OpenApp) {
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
}

it.each([zfbPay, guide])('$route goes on to Alipay, and leads on once the order is paid', async (way) => {
  const { app, pay } = await openPayment(way)
  expect(phone.opened).toEqual([alipay])
  expect(app.mall.callsOf(mallApi.order.detail)).toHaveLength(0)
  await comeBack(app)
  expect(app.route).toBe(way.route)
  // A browser that has dropped the page loads it anew: it asks, and doesn't leave again.
  await app.reload()
  expect([phone.opened.length, app.route]).toEqual([1, way.route])
  pay()
  await comeBack(app)
  expect(app.route).toBe(way.leads)
})

it.each([zfbPay, guide])('$route finds the money that comes after the person', async (way) => {
  const { app, pay } = await openPayment(way)
  await comeBack(app)
  pay()
  await app.wait(3000)
  expect(app.route).toBe(way.leads)
})

it.each([zfbPay, guide])('$route waits in WeChat, which doesn’t open Alipay', async (way) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (iPhone) MicroMessenger/8.0.50')
  const { app, pay } = await openPayment(way)
  expect(phone.opened).toEqual([])
  pay()
  await comeBack(app)
  expect(app.route).toBe(way.leads)
})

it('opens its sandbox, too', async () => {
  const address = 'https://openapi-sandbox.dl.alipaydev.com/gateway.do?sign=a'
  await openPayment({ ...guide, zfbUrl: JSON.stringify(address) })
  expect(phone.opened).toEqual([address])
})

it('leads back from what is paid without an order', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.open(guide.route, { orderId: 0, trade_id: 1 })
  await app.reload()
  expect(app.has('查看订单')).toBe(false)
  await app.tap('返回')
  expect(app.route).toBe('/plugins/pages/center/recharge/recharge')
})

it.each([
  'javascript:alert(1)',
  'http://openapi.alipay.com/',
  'https://pay.example.com/',
  'https://alipay.com.example.com/',
  'https://alipay.com@example.com/',
])('opens no payment at %s', async (address) => {
  for (const way of [zfbPay, guide]) {
    const zfbUrl = way === guide ? JSON.stringify(address) : [address]
    const { app } = await openPayment({ ...way, zfbUrl })
    expect([phone.opened, app.has('支付页面无法打开')]).toEqual([[], true])
  }
})

it.each([
  ['the order that the mall names', { orderId: 7 }, [mallApi.order.detail, { order_id: '7' }]],
  ['the trade, as another order may have an add-on’s number', {}, [paymentApi.verify, {}]],
  ['the trade, where there is no order', { orderId: 0 }, [paymentApi.verify, {}]],
] as const)('is where the cashier leads in a browser, and asks for %s', async (_, named, [call, query]) => {
  answer(mallApi.order.payment, () => ({ zfbUrl: alipay, ...named }))
  const app = await openApp(`${folder}/submit?type=buy_now&params={"goods_id":3}`, { as: 'shopper' })
  await app.tap('提交订单')
  await app.tap('支付宝')
  await app.tap('确认支付 ￥101.10')
  expect([app.route, phone.opened]).toEqual([guide.route, [alipay]])
  const before = app.mall.callsOf(call).length
  await comeBack(app)
  expect(app.mall.callsOf(call).slice(before)).toMatchObject([{ query }])
})

const card = '/customAddons/SecondaryCard/cardDetail?id=1'

async function buyCard() {
  let pay_status = 0
  answer(mallApi.order.payment, () => ({ zfbUrl: alipay, orderId: 7 }))
  answer(mallApi.order.detail, () => ({ pay_status }) as never)
  const app = await openApp(card, { as: 'shopper' })
  await app.tap('立刻开通')
  await app.tap('支付宝')
  await app.tap('确认支付 ￥1140.00')
  function pay() {
    payLate(app)
    pay_status = 1
  }
  return { app, pay }
}

it('is done with a card whose payment it has told of: who opens the card again buys another', async () => {
  const { app, pay } = await buyCard()
  pay()
  await comeBack(app)
  expect(app.route).toBe(guide.leads)
  await app.open(card)
  await app.tap('立刻开通')
  expect(app.has('确认支付 ￥1140.00')).toBe(true)
})

it('is done with an order, too, whose list has begun another trade than its checkout', async () => {
  const checkout = `${folder}/submit?type=buy_now&params={"goods_id":3,"num":1}&goods_ids=[3]`
  answer(mallApi.order.payment, ({ order_ids }) => ({
    zfbUrl: alipay,
    orderId: Number([order_ids].flat()[0]),
  }))
  const app = await openApp(checkout, { as: 'shopper' })
  for (const words of ['提交订单', '关闭', '离开', '去支付', '支付宝', '确认支付 ￥101.10'])
    await app.tap(words)
  app.mall.of(bills).settle(app.mall.of(bills).find(String(app.query?.trade_id)))
  await comeBack(app)
  expect(app.route).toBe(guide.leads)
  await app.open(checkout)
  await app.tap('提交订单')
  expect(app.has('收银台')).toBe(true)
})

it('says nothing more of money that may come once it has told that a recharge is paid', async () => {
  answer(mallApi.order.payment, () => ({ zfbUrl: alipay }))
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'shopper' })
  await app.tap('100元')
  await app.tap('立即充值')
  await app.tap('支付宝')
  await app.tap('确定')
  payLate(app)
  await comeBack(app)
  await app.tap('返回')
  expect([app.route, app.has('付款可能稍后到账，请留意支付结果')]).toEqual([`${folder}/list`, false])
})

it('has who went on before the money came hear of it before they buy again', async () => {
  const { app, pay } = await buyCard()
  await comeBack(app)
  await app.open(card)
  pay()
  await app.wait(3000)
  await app.tap('立刻开通')
  expect(app.text).toContain('已支付成功')
})

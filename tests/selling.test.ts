import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { useTransport } from '@/utils/server/transport'
import { Mall } from '@mall/index'
import { loadAnswers } from '@mall/engine'
import { appPages, type Sample } from '@mall/engine/samples'
import { rankingQueue } from '@mall/stock/campaigns/rankingQueue'
import { bills } from '@mall/stock/money/bills'
import { cashierOrders } from '@mall/stock/money/cashierOrders'
import { wallet } from '@mall/stock/money/wallet'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from './accountSteps'
import { buy, pagesThatUse } from './buying'
import { openApp, type OpenApp } from './kit'

// Whoever adds a page that sells finds it here: `tests/buying.ts` buys on it as people do.

await loadAnswers()

async function openShop({ route, query, as, staff }: Sample, prepare = (_app: OpenApp) => {}) {
  const mall = new Mall()
  // Their examples bring trades of their own, which mustn't come between two counts.
  for (const examples of [rankingQueue, cashierOrders]) mall.of<object>(examples)
  mall.of(wallet).credit(demoPeople[as].user_id, 'balance', 1_000_000, '测试')
  const app = await openApp('/plugins7/AboutUs/index', { as, staff, mall })
  prepare(app)
  await app.open(route, query)
  await app.wait(1000)
  return app
}

/** Buys by one of the page's samples, until the payment has come as far as this. */
async function startPaying(
  route: string,
  payType: string,
  isThere: (app: OpenApp) => boolean,
  open: (sample: Sample) => Promise<OpenApp> = openShop,
) {
  for (const sample of appPages().filter((page) => page.route === route)) {
    const app = await open(sample)
    if (await buy(app, payType, () => isThere(app))) return app
  }
  throw new Error('nobody gets to the cashier: name in tests/buying.ts what is tapped first')
}

const payments = ({ mall }: OpenApp) => mall.callsOf(mallApi.order.payment)
const billsOf = ({ mall }: OpenApp) => mall.of(bills)['all']

/** Where nothing is paid from the balance. */
const elsewhere = [
  // In instalments.
  '/customAddons4/LeaseMallGoods/order/OrderSubmit',
  // Prizes.
  '/plugins1/GroupRush/award_pay',
  '/plugins4/GroupBuyRebate/draw/award_pay',
  // It is the balance that is filled.
  '/plugins/pages/center/recharge/recharge',
  // What is found there is ordered as on the menu.
  '/customAddons3/BigBrandOrdering/goodSearch',
]
const orderLists = new Set(pagesThatUse('useOrderActions'))
const sellers = pagesThatUse('askPayment').filter(
  (route) => !orderLists.has(route) && !elsewhere.includes(route),
)

/** The money for the first purchase comes after the app has ended; then somebody opens the page again. */
async function reopenPaid(route: string) {
  const app = await startPaying(route, '微信支付', (shop) => shop.has('没有回应'))
  await app.tap('没有回应')
  await app.wait(5000)
  const made = billsOf(app).length
  app.mall.of(bills).settle(app.mall.of(bills).find(payments(app)[0]?.query.trade_no as string))
  const { route: shop = '', query } = app
  await app.reload()
  // Where the order waits in a list, that one has opened.
  if (app.route !== shop) await app.open(shop, query)
  await app.wait(1000)
  return { app, made }
}

it.each(sellers)('%s sells once where the money comes after the app has ended', async (route) => {
  const { app, made } = await reopenPaid(route)
  // People hear of the first one, or are asked about it where the mall can't tell.
  await buy(app, '微信支付', () => app.has('继续购买') || app.has('支付成功'))
  const sent = [payments(app).length, billsOf(app).length]
  expect(sent, 'payments and trades: see "Selling" in docs/replies.md').toEqual([1, made])
})

it.each([
  ['/customAddons1/Movie/order/submit', '去付款'],
  // Here the mall doesn't tell the order's number.
  ['/customAddons3/BigBrandOrdering/shopGoods', '去支付'],
])('%s leads to a list that asks before it takes money for the same order again', async (route, button) => {
  const app = await startPaying(route, '微信支付', (shop) => shop.has('没有回应'))
  await app.tap('没有回应')
  await app.wait(5000)
  for (const words of ['重新支付', '关闭', '离开', button]) await app.tap(words)
  await payFromBalance(app)
  expect(app.text).toContain('这笔订单还没有支付结果')
})

it('sells something else for its own price after money that came late', async () => {
  const { app } = await reopenPaid('/plugins2/Store/pay/cashRegister')
  await app.type('请输入', '300')
  await app.tap('确定')
  await app.tap('继续购买')
  await payFromBalance(app, '300.00')
  expect(billsOf(app).at(-1)).toMatchObject({ cents: 30_000, fromBalance: 30_000 })
})

/** A reply with half of each price. */
function halved(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((one) => halved(one, name))
  if (typeof value === 'object' && value)
    return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, halved(one, key)]))
  const amount = /price|money|fee|amount/i.test(name) ? Number(value) : 0
  if (!(amount > 1)) return value
  return typeof value === 'string' ? (amount / 2).toFixed(2) : amount / 2
}

it.each(sellers)('%s takes the amount that stood there, whatever it costs by now', async (route) => {
  /** After the last tap, and when the payment was sent. */
  let shown = ''
  let stoodThere = ''
  const isAsked = (app: OpenApp) => {
    shown = app.text
    return shown.includes('请输入支付密码')
  }
  const app = await startPaying(route, '余额支付', isAsked, async (sample) => {
    let isOld = true
    const shop = await openShop(sample, (opened) =>
      useTransport(async (call) => {
        if (call.url.includes(mallApi.order.payment.url)) stoodThere = shown + opened.text
        const text = await opened.mall.handle(call)
        return { status: 200, text: isOld ? JSON.stringify(halved(JSON.parse(text))) : text }
      }),
    )
    isOld = false
    return shop
  })
  const taken = () => billsOf(app).filter(({ paidAt, fromBalance }) => paidAt && fromBalance)
  const before = taken().length
  const isPaid = () => taken().length > before
  for (let tries = 0; tries < 3 && !isPaid(); tries += 1) {
    if (tries) await buy(app, '余额支付', () => isAsked(app) || isPaid())
    if (!isPaid()) await app.press('123456')
  }
  const [bill] = taken().slice(before)
  // What a random reduction takes off isn't known before.
  expect(stoodThere).toMatch(new RegExp(`${((bill?.cents ?? NaN) / 100).toFixed(2)}|最高减`))
})

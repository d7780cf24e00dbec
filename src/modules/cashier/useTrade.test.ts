import { expect, it, vi } from 'vitest'
import { defineComponent, h, ref, useTemplateRef, type Component } from 'vue'
import { answer, refuse } from '@mall/engine'
import { bills } from '@mall/stock/money/bills'
import { demoPeople } from '@mall/stock/people/people'
import { logIn, payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { pageStack, usePage, useQuery } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import { signOut } from '@/utils/session/session'
import { useSubmit } from '@/utils/session/useSubmit'
import { paymentApi } from '@/utils/phone/pay'
import krPayment from './krPayment.vue'
import { useTrade, useTradeOnPage } from './useTrade'

const api = coreApi('test/v1/ticket', {
  buy: post<{ cents: number }, { trade_no: string; trade_id: number }>('buy'),
  close: post<{ trade_id: number }, null>('close'),
})
answer(api.buy, ({ cents }, { mall }) => {
  const { no, id } = mall.of(bills).open(demoPeople.shopper.user_id, cents, () => {})
  return { trade_no: no, trade_id: id }
})
answer(api.close, () => null)

/** What `setUp` draws, on a page of its own. */
async function show(setUp: () => () => unknown) {
  const shop: Component = defineComponent({ setup: setUp })
  const app = await openApp('/test/shop', {
    as: 'shopper',
    pages: { '/test/shop': async () => ({ default: shop }) },
  })
  const made = () => app.mall.callsOf(api.buy).length
  const closed = () => app.mall.callsOf(api.close).length
  return { app, made, closed }
}

/** Sells tickets of two prices, and notes which have been paid. */
async function openShop({ closes = false, successPage = '' } = {}) {
  const paid = ref<number[]>([])
  const shop = await show(() => {
    useQuery({ show: 0 })
    const { pay } = useTrade((cents: number) => api.buy({ cents }), {
      payment: (_, cents) => ({ total: cents / 100, successPage }),
      close: closes ? ({ trade_id }) => api.close({ trade_id }) : undefined,
    })
    const { submit } = useSubmit(async (cents: number) => {
      const sold = await pay(cents)
      if (sold) paid.value.push(sold.wish)
    })
    return () => [100, 200].map((cents) => h('button', { onClick: () => submit(cents) }, `票${cents}`))
  })
  async function lookAt(...tickets: string[]) {
    for (const ticket of tickets) {
      await shop.app.tap(ticket)
      await shop.app.tap('关闭')
    }
  }
  return { ...shop, paid, lookAt }
}

it('makes one trade for a wish, however often its cashier is opened, and another for another', async () => {
  const { app, paid, made, lookAt } = await openShop()
  await lookAt('票100', '票100', '票200', '票100')
  expect(made()).toBe(2)
  await app.tap('票100')
  await payFromBalance(app)
  expect([paid.value, made()]).toEqual([[100], 2])
})

it.each([
  ['the same', '票100'],
  ['another', '票200'],
])('tells of a ticket that has been paid late, on another visit too, before it sells %s', async (_, next) => {
  const { app, paid, made, lookAt } = await openShop()
  await lookAt('票100')
  payLate(app, 0)
  await app.open('/test/shop?pid=77')
  await app.tap(next)
  expect([made(), app.text]).toEqual([1, expect.stringContaining('上一笔 ￥1.00 已支付成功')])
  await app.tap('继续购买')
  await payFromBalance(app)
  expect([paid.value, made()]).toEqual([[next === '票100' ? 100 : 200], 2])
})

it('tells of nothing that was bought while the phone’s clock was a day ahead', async () => {
  const { app, made, lookAt } = await openShop()
  const now = Date.now()
  vi.setSystemTime(now + 86_400_000)
  await app.open('/test/shop')
  await lookAt('票100')
  payLate(app)
  await app.back()
  vi.setSystemTime(now)
  await app.open('/test/shop')
  await app.tap('票200')
  expect([made(), app.has('收银台')]).toEqual([2, true])
})

it('goes on to the result of a ticket that has been paid late', async () => {
  const { app, paid, made, lookAt } = await openShop()
  await lookAt('票100')
  payLate(app, 0)
  await app.tap('票200')
  await app.tap('查看')
  expect([paid.value, made(), app.has('收银台')]).toEqual([[100], 1, false])
})

it('asks before it sells anything while a payment app still has the last ticket', async () => {
  const { app, made } = await openShop()
  await app.tap('票100')
  await payUnheard(app, '1.00')
  await app.reload()
  await app.tap('票100')
  expect([made(), app.text]).toEqual([1, expect.stringContaining('上一笔 ￥1.00 还没有支付结果')])
  await app.tap('取消')
  expect(made()).toBe(1)
  await app.tap('票100')
  await app.tap('继续购买')
  expect([made(), app.has('收银台')]).toEqual([2, true])
})

it.each([
  [
    'has been elsewhere, where orders are cancelled',
    (app: OpenApp) => app.open('/plugins/pages/settings/setting').then(() => app.back()),
  ],
  ['has waited until the mall closes orders', (app: OpenApp) => app.wait(15 * 60_000)],
])('makes another trade once the person %s', async (_, spendTime) => {
  const { app, made, lookAt } = await openShop()
  await lookAt('票100')
  await spendTime(app)
  await lookAt('票100', '票100')
  expect(made()).toBe(2)
})

it.each([
  ['订单不存在', 2],
  ['订单已超时，请重新下单', 2],
  ['支付密码不正确', 1],
  ['余额不足', 1],
  ['该订单已支付', 1],
])(
  'after the refusal "%s" the cashier stays, and who leaves it has %i trades with the next tap',
  async (words, trades) => {
    const { app, made } = await openShop()
    await app.tap('票100')
    app.mall.refuseNext(mallApi.order.payment, words)
    await payFromBalance(app)
    expect([made(), app.has('收银台')]).toEqual([1, true])
    await app.tap('关闭')
    await app.tap('票100')
    expect(made()).toBe(trades)
  },
)

it('makes no other trade where a payment app may still pay the one that the mall refuses', async () => {
  const { app, made } = await openShop()
  await app.tap('票100')
  await payUnheard(app, '1.00')
  await app.tap('重新支付')
  app.mall.refuseNext(mallApi.order.payment, '订单不存在')
  await payFromBalance(app)
  await app.tap('关闭')
  await app.tap('票100')
  expect(made()).toBe(1)
})

it('hands nobody the trade whose reply comes after they have logged in in somebody else’s place', async () => {
  const { app, made } = await openShop()
  const arrive = app.mall.hold(api.buy)
  await app.tap('票100')
  signOut()
  const { mall } = app
  const next = await openApp('/test/shop', { as: 'newcomer', mall, freshPhone: false, pages: app['pages'] })
  arrive()
  await next.settle()
  await next.tap('票100')
  expect(made()).toBe(2)
})

it.each([
  ['tells', demoPeople.shopper.mobile, true],
  ['tells nobody else', demoPeople.promoter.mobile, false],
])('%s of a ticket that has been paid late, once a new session has begun', async (_, mobile, isTold) => {
  const { app, lookAt } = await openShop()
  await lookAt('票100')
  payLate(app, 0)
  useRootStore().setToken('ended')
  await app.tap('票100')
  // A login in WeChat starts the app anew, which knows only what the phone has stored.
  const stored = { ...localStorage }
  signOut()
  Object.assign(localStorage, stored)
  await app.reload()
  await logIn(app, mobile)
  await app.open('/test/shop')
  await app.tap('票200')
  expect(app.text.includes('上一笔 ￥1.00 已支付成功')).toBe(isTold)
})

it('makes nothing new while nobody can tell whether the last ticket is paid', async () => {
  const { app, made, lookAt } = await openShop()
  await lookAt('票100')
  app.mall.lose(paymentApi.verify)
  await app.tap('票200')
  expect([made(), app.has('收银台')]).toEqual([1, false])
})

it('takes an order without its trade for a lost reply', async () => {
  const { app, paid } = await openShop()
  answer(api.buy, () => [] as never)
  await app.tap('票100')
  expect([paid.value, app.text]).toEqual([[], expect.stringContaining('网络异常，操作可能已经成功')])
})

it('sells nothing else until the page after the payment can be opened', async () => {
  const { app, made } = await openShop({ successPage: '/plugins7/AboutUs/index' })
  await app.tap('票100')
  let arrive: (isThere: boolean) => void = () => {}
  vi.spyOn(pageStack(), 'has').mockReturnValue(new Promise((resolve) => (arrive = resolve)))
  await payFromBalance(app)
  await app.tap('票100')
  arrive(true)
  await app.settle()
  expect([made(), app.route]).toEqual([1, '/plugins7/AboutUs/index'])
})

it('leads to the orders where the mall names a result page that this release lacks', async () => {
  const { app } = await openShop({ successPage: '/plugins9/newer/result' })
  await app.tap('票100')
  await payFromBalance(app)
  expect(app.route).toBe('/plugins/pages/order/list')
})

it('makes another trade once the mall has closed the first', async () => {
  const { app, paid, made } = await openShop()
  await app.tap('票100')
  app.mall.refuseNext(mallApi.order.payment, '交易已关闭')
  await payFromBalance(app)
  expect(app.has('收银台')).toBe(false)
  await app.tap('票100')
  await payFromBalance(app)
  expect([paid.value, made()]).toEqual([[100], 2])
})

it('closes a trade with its cashier, though not one that is paid', async () => {
  const { app, paid, made, closed, lookAt } = await openShop({ closes: true })
  await lookAt('票100')
  expect(closed()).toBe(1)
  await app.tap('票100')
  expect(made()).toBe(2)
  payLate(app)
  await app.tap('关闭')
  expect([paid.value, closed()]).toEqual([[100], 1])
})

it('closes a trade once more, and asks nobody, when the reply got lost', async () => {
  const { app, closed, lookAt } = await openShop({ closes: true })
  app.mall.loseReply(api.close)
  await lookAt('票100')
  await app.tap('票100')
  expect([closed(), app.has('收银台')]).toEqual([2, true])
})

it('sells nothing while the mall says that the last ticket is paid', async () => {
  const { app, made, lookAt } = await openShop({ closes: true })
  app.mall.refuseNext(api.close, '订单已支付', { times: 2 })
  await lookAt('票100')
  await app.tap('票200')
  expect([made(), app.has('收银台')]).toEqual([1, false])
})

it('closes a trade whose page was left before it was there', async () => {
  const { app, made, closed } = await openShop({ closes: true })
  await app.open('/test/shop')
  const arrive = app.mall.hold(api.buy)
  await app.tap('票100')
  await app.back()
  arrive()
  await app.settle()
  expect([made(), closed()]).toEqual([1, 1])
})

it('takes no other amount than the one that is shown, also when that changes while the password is typed', async () => {
  let due = '76.00'
  const { app } = await show(() => {
    const { pay } = useTrade(async () => ({ trade_no: 'T1', trade_id: 55 }), {
      tradeOf: (trade) => ({ ...trade, amount: async () => due }),
      payment: () => ({ total: '￥76.00' }),
    })
    return () => h('button', { onClick: () => pay({}) }, '付款')
  })
  const balance = { name: '余额支付', img: '', pay_type: 5, trade_type: 'default', is_wallet: 1 }
  answer(mallApi.default.payType, () => ({ list: [balance] }))
  answer(mallApi.order.payment, () => refuse('请稍后'))
  await app.tap('付款')
  await app.tap('余额支付')
  await app.tap('确认支付 ￥76.00')
  due = '200.00'
  await app.press('123456')
  expect(app.text).toContain('订单金额已变更为￥200.00')
  expect(app.mall.callsOf(mallApi.order.payment)).toEqual([])
  await app.tap('确认支付 ￥200.00')
  await app.press('123456')
  expect(app.mall.callsOf(mallApi.order.payment)).toHaveLength(1)
})

/** The same tickets, with the cashier on their page. */
async function openCounter() {
  const paid = ref<number[]>([])
  const shop = await show(() => {
    usePage({ title: '售票处' })
    const cents = ref(100)
    const { trade, pay } = useTradeOnPage(useTemplateRef('cashier'), {
      wish: () => String(cents.value),
      create: async () => ({ ...(await api.buy({ cents: cents.value })) }),
    })
    return () => [
      [100, 200].map((price) => h('button', { onClick: () => (cents.value = price) }, `票${price}`)),
      h(krPayment, {
        ref: 'cashier',
        params: trade.value,
        total_pay_money: cents.value / 100,
        urlSuccess: '',
        onSubmitPay: () => paid.value.push(cents.value),
      }),
      h('button', { onClick: pay }, '买票'),
    ]
  })
  return { ...shop, paid }
}

it('asks for no password over the page to which somebody has gone on, and pays the same trade later', async () => {
  const { app, paid, made } = await openCounter()
  await app.tap('余额支付')
  const arrive = app.mall.hold(api.buy)
  await app.tap('买票')
  await app.open('/plugins/pages/settings/setting')
  arrive()
  await app.settle()
  expect(app.text).not.toContain('请输入支付密码')
  await app.back()
  await app.tap('买票')
  await app.press('123456')
  expect([paid.value, made()]).toEqual([[100], 1])
})

it('asks nothing about a ticket in whose place another has been chosen, and finds it paid with the next tap', async () => {
  const { app, made } = await openCounter()
  await app.tap('微信支付')
  await app.tap('买票')
  app.find('票200').click()
  await app.tap('支付成功')
  await app.wait(5000)
  expect(app.has('支付确认')).toBe(false)
  await app.tap('买票')
  expect([app.text.includes('上一笔 ￥1.00 已支付成功'), made()]).toEqual([true, 1])
})

it('asks about a ticket that a payment app has, also once its counter sells another one in its place', async () => {
  const { app, made } = await openCounter()
  await app.tap('微信支付')
  await app.tap('买票')
  await app.tap('没有回应')
  await app.wait(15 * 60_000)
  await app.tap('重新支付')
  await app.tap('买票')
  expect([app.text.includes('上一笔 ￥1.00 还没有支付结果'), made()]).toEqual([true, 1])
})

it.each([
  ['没有回应', true, []],
  ['支付成功', false, [100]],
])(
  'tells who leaves a page with a cashier that a payment app may still pay, unless it has: %s',
  async (answered, isTold, sold) => {
    const { app, paid } = await openCounter()
    await app.open('/test/shop')
    await app.tap('微信支付')
    await app.tap('买票')
    await app.tap(answered)
    await app.wait(5000)
    await app.back()
    expect([app.text.includes('付款可能稍后到账'), paid.value]).toEqual([isTold, sold])
  },
)

it('keeps the way to pay that was chosen on the page when another trade is made', async () => {
  const { app, paid, made } = await openCounter()
  await app.tap('余额支付')
  app.mall.refuseNext(mallApi.order.payment, '交易已关闭')
  for (const ticket of ['票100', '票200', '票100']) {
    await app.tap(ticket)
    await app.tap('买票')
    await app.press('123456')
  }
  expect([paid.value, made()]).toEqual([[200, 100], 3])
})

import { expect, it } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { answer, refuse } from '@mall/engine'
import { bills } from '@mall/stock/money/bills'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance, payLate } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import { useSubmit } from '@/utils/server/useSubmit'
import { paymentApi } from '@/utils/phone/pay'
import { useTrade } from './useTrade'

const api = coreApi('test/v1/ticket', {
  buy: post<{ cents: number }, { trade_no: string; trade_id: number }>('buy'),
  close: post<{ trade_id: number }, null>('close'),
})
answer(api.buy, ({ cents }, { mall }) => {
  const { no, id } = mall.of(bills).open(demoPeople.shopper.user_id, cents, () => {})
  return { trade_no: no, trade_id: id }
})
answer(api.close, () => null)

/** Sells tickets of two prices, and notes which have been paid. */
async function openShop({ closes = false } = {}) {
  const paid = ref<number[]>([])
  const shop = defineComponent(() => {
    const { pay } = useTrade((cents: number) => api.buy({ cents }), {
      payment: (_, cents) => ({ total: cents / 100 }),
      close: closes ? ({ trade_id }) => api.close({ trade_id }) : undefined,
    })
    const { submit } = useSubmit(async (cents: number) => {
      const sold = await pay(cents)
      if (sold) paid.value.push(sold.wish)
    })
    return () => [100, 200].map((cents) => h('button', { onClick: () => submit(cents) }, `票${cents}`))
  })
  const app = await openApp('/test/shop', {
    as: 'shopper',
    pages: { '/test/shop': async () => ({ default: shop }) },
  })
  const made = () => app.mall.callsOf(api.buy).length
  return { app, paid, made }
}

it('makes one trade for a wish, however often its cashier is opened, and another for another', async () => {
  const { app, paid, made } = await openShop()
  for (const ticket of ['票100', '票100', '票200', '票100']) {
    await app.tap(ticket)
    await app.tap('关闭')
  }
  expect(made()).toBe(2)
  await app.tap('票100')
  await payFromBalance(app)
  expect([paid.value, made()]).toEqual([[100], 2])
})

it.each(['票100', '票200'])(
  'takes no money for %s when the last ticket has been paid meanwhile',
  async (next) => {
    const { app, paid, made } = await openShop()
    await app.tap('票100')
    await app.tap('关闭')
    payLate(app)
    await app.tap(next)
    expect([paid.value, made(), app.has('收银台')]).toEqual([[100], 1, false])
  },
)

it('makes nothing new while nobody can tell whether the last ticket is paid', async () => {
  const { app, made } = await openShop()
  await app.tap('票100')
  await app.tap('关闭')
  app.mall.lose(paymentApi.verify)
  await app.tap('票200')
  expect([made(), app.has('收银台')]).toEqual([1, false])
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
  const { app, paid, made } = await openShop({ closes: true })
  const closed = () => app.mall.callsOf(api.close).length
  await app.tap('票100')
  await app.tap('关闭')
  expect(closed()).toBe(1)
  await app.tap('票100')
  expect(made()).toBe(2)
  payLate(app)
  await app.tap('关闭')
  expect([paid.value, closed()]).toEqual([[100], 1])
})

it('takes no other amount than the one that is shown', async () => {
  const trade = { trade_no: 'T1', trade_id: 55, amount: async () => '200.00' }
  const shop = defineComponent(() => {
    const { pay } = useTrade(async () => trade, { payment: () => ({ total: '￥76.00' }) })
    return () => h('button', { onClick: () => pay({}) }, '付款')
  })
  const app = await openApp('/test/shop', {
    as: 'shopper',
    pages: { '/test/shop': async () => ({ default: shop }) },
  })
  const balance = { name: '余额支付', img: '', pay_type: 5, trade_type: 'default', is_wallet: 1 }
  answer(mallApi.default.payType, () => ({ list: [balance] }))
  answer(mallApi.order.payment, () => refuse('请稍后'))
  await app.tap('付款')
  await payFromBalance(app)
  expect(app.text).toContain('订单金额已变更为￥200.00')
  expect(app.mall.callsOf(mallApi.order.payment)).toEqual([])
  await app.tap('确认支付 ￥200.00')
  await app.press('123456')
  expect(app.mall.callsOf(mallApi.order.payment)).toHaveLength(1)
})

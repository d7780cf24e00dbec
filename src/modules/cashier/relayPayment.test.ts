import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { paymentApi } from '@/utils/phone/pay'

const relay = '/plugins2/transferPay/tlpay?pay_money=12.00&trade_no=T7&trade_id=7&token=demo-77&pay_type=1'

it.each([
  ['支付成功', '支付成功', '/plugins/pages/order/list'],
  ['取消', '支付失败', '/plugins/pages/transferPay/transferPay'],
  ['没有回应', '暂未收到这笔付款', '/plugins/pages/transferPay/transferPay'],
])('a payment by JoinPay’s element that ends with "%s" says "%s"', async (tap, words, route) => {
  const app = await openApp('/plugins/pages/transferPay/transferPay?pay_money=12.00&trade_no=T7', {
    as: 'shopper',
  })
  await app.doubleTap('立即支付')
  await app.tap(tap)
  expect(app.text).toContain(words)
  await app.wait(1000)
  expect(app.route).toBe(route)
})

it('pays for whoever the link names, and leaves the session as it is', async () => {
  let isPaid = false
  answer(mallApi.order.payment, () => ({ pay_info: { sign: 'a' } }))
  answer(paymentApi.verify, () => (isPaid ? null : refuse('未支付')))
  const app = await openApp(relay, { as: 'shopper' })
  await app.tap('立即支付')
  await app.tap('取消')
  expect(app.text).toContain('取消支付')
  isPaid = true
  await app.tap('立即支付')
  await app.tap('支付成功')
  expect(app.text).toContain('即将关闭小程序')
  const calls = [mallApi.order.payment, paymentApi.verify].flatMap((call) => app.mall.callsOf(call))
  expect(calls.map(({ headers }) => headers['x-access-token'])).toEqual(calls.map(() => 'demo-77'))
  expect(calls[0]?.query.pay_type).toBe('16')
  expect(useRootStore().token).toBe('demo-101')
})

it('takes no money once more where the first has come late', async () => {
  let isPaid = false
  answer(mallApi.order.payment, () => ({ pay_info: { sign: 'a' } }))
  answer(paymentApi.verify, () => (isPaid ? null : refuse('未支付')))
  const app = await openApp(relay, { as: 'shopper' })
  await app.tap('立即支付')
  await app.tap('没有回应')
  await app.wait(4000)
  isPaid = true
  await app.tap('立即支付')
  expect([app.has('支付成功'), app.mall.callsOf(mallApi.order.payment).length]).toEqual([true, 1])
})

it('stays logged in when the link’s own session is over', async () => {
  const app = await openApp(relay, { as: 'shopper' })
  app.mall.refuseNext(mallApi.order.payment, '')
  await app.tap('立即支付')
  expect(app.text).toContain('操作失败')
  app.mall.refuseNext(mallApi.order.payment, '登录已过期', { code: -1000 })
  await app.tap('立即支付')
  expect(app.text).toContain('登录已过期')
  expect([app.route, useRootStore().token]).toEqual(['/plugins2/transferPay/tlpay', 'demo-101'])
})

it('goes on to the provider’s own cashier', async () => {
  answer(mallApi.order.payment, () => ({ extraData: { order: 'T7' } }))
  const app = await openApp(`${relay}&trade_type=W06-CASHIER`, { as: 'shopper' })
  await app.tap('立即支付')
  expect(app.has('在小程序中完成')).toBe(true)
})

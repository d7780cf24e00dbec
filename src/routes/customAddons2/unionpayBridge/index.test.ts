import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { playsWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import { OrderStatus } from '@/utils/api/records/order'
import { launchFailure } from './launchFailure'

const bridge = '/customAddons2/unionpayBridge/index?appId=wx1&path=pay%3Fid%3D5&amount=12'

/** The shopper's order 17 as the mall knows it at the moment. */
async function openInWeChat(address: string) {
  await openApp('/nowhere', { as: 'shopper' })
  playsWeChat.set('1')
  return openApp(address, { as: 'shopper', freshPhone: false })
}

async function launch(address: string) {
  const app = await openInWeChat(address)
  document.querySelector<HTMLElement>('wx-open-launch-weapp')?.click()
  await app.settle()
  await app.tap('在小程序中完成')
  await app.wait(3000)
  return app
}

it('asks the mall before it calls an order paid', async () => {
  const state = { order_status: OrderStatus.unpaid as number }
  const app = await launch(`${bridge}&order_id=17`)
  const order = await mallApi.order.detail({ order_id: 17 })
  answer(mallApi.order.detail, () => ({ ...order, ...state }))
  expect(app.text).toContain('¥12.00')
  await app.tap('已完成支付')
  expect(app.text).toContain('暂未收到这笔付款')
  expect(app.route).toBe('/customAddons2/unionpayBridge/index')

  state.order_status = OrderStatus.paid
  document.querySelector<HTMLElement>('wx-open-launch-weapp')?.click()
  await app.settle()
  await app.tap('在小程序中完成')
  await app.wait(3000)
  await app.tap('已完成支付')
  expect(app.text).toContain('支付确认成功')
  await app.wait(500)
  const paidOrders = ['/plugins/pages/order/list', { tabIndex: '2' }]
  expect([app.route, app.query]).toEqual(paidOrders)
  // WeChat may have dropped the page while the person paid.
  await app.open(`${bridge}&order_id=17`)
  expect([app.route, app.query]).toEqual(paidOrders)
})

it('goes on with the order once its payer has logged in', async () => {
  const app = await openApp(`${bridge}&order_id=17`)
  playsWeChat.set('1')
  await logIn(app, demoPeople.shopper.mobile)
  expect(app.text).toContain('订单总金额')
})

it('opens the orders without a word of success when it doesn’t know which one was paid', async () => {
  const app = await launch(bridge)
  await app.tap('已完成支付')
  expect(app.text).not.toContain('支付确认成功')
  await app.wait(500)
  expect(app.route).toBe('/plugins/pages/order/list')
})

it('shows why nothing can be launched, and tries again', async () => {
  const app = await openApp(`${bridge}&orderId=17`, { as: 'shopper' })
  expect(app.text).toContain('请在微信中打开此页面')
  playsWeChat.set('1')
  app.mall.refuseNext(mallApi.user.jssdkConfig, '签名失败')
  await app.tap('重试')
  expect(app.text).toContain('获取支付配置失败，请稍后重试')
  await app.tap('重试')
  expect(document.querySelector('wx-open-launch-weapp')).not.toBeNull()
  await app.back()
  expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '1' }])
})

it('shows the launch button once a late answer comes, though it had given up', async () => {
  const app = await openApp(bridge, { as: 'shopper' })
  playsWeChat.set('1')
  const sign = app.mall.hold(mallApi.user.jssdkConfig)
  await app.tap('重试')
  await app.wait(10_000)
  expect(app.text).toContain('初始化超时，请检查网络后重试')
  sign()
  await app.settle()
  expect(app.text).toContain('订单总金额')
})

it.each([
  ['launch:fail:user deny', '您已拒绝唤起云闪付，请重新尝试'],
  ['launch:fail path is invalid (1)', '支付路径无效，请返回重新发起支付'],
  ['launch:fail', '支付唤起失败：launch:fail'],
])('tells "%s" as "%s"', (errMsg, words) => {
  expect(launchFailure(errMsg)).toBe(words)
})

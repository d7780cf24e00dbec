import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openPhone } from './kit'

/** Plays WeChat's browser; `paid` gets what it was asked to pay, which WeChat tells the mall. */
const playWeChat = (paid: Record<string, string>[]) => async (page: Page) => {
  let mall = ''
  await page.route('**/v1/payment/pay', async (route) => {
    mall = new URL(route.request().url()).origin
    const response = await route.fetch()
    const reply = await response.json()
    // Where WeChat tells it stands in what only WeChat reads.
    const { notify_url } = reply.data.pay_info
    const payment = { timeStamp: 1_700_000_000, nonceStr: 'n', signType: 'RSA', paySign: 's' }
    reply.data.pay_info = { ...payment, appId: 'wx1', package: notify_url }
    await route.fulfill({ response, json: reply })
  })
  await page.exposeFunction('payInWeChat', async (payment: Record<string, string>) => {
    paid.push(payment)
    await fetch(`${mall}${payment.package}`, { method: 'POST' })
  })
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'userAgent', { value: `${navigator.userAgent} MicroMessenger/8.0.50` })
    const invoke = async (call: string, given: object, tell: (answer: object) => void) => {
      if (call !== 'getBrandWCPayRequest') return tell({ err_msg: `${call}:permission denied` })
      await Reflect.get(window, 'payInWeChat')(given)
      tell({ err_msg: 'get_brand_wcpay_request:ok' })
    }
    Object.assign(window, { WeixinJSBridge: { invoke } })
  })
}

it('pays an order by WeChat in its own browser, once', async () => {
  const paid: Record<string, string>[] = []
  const phone = await openPhone('/plugins/pages/goods/detail?proId=3', {
    as: 'shopper',
    isOutside: true,
    before: playWeChat(paid),
  })
  await phone.tap('立即购买')
  await phone.tap('100g 罐装')
  await phone.page.locator('.goods-attr').getByText('立即购买').click()
  await phone.tap('提交订单')
  await phone.tap('微信支付')
  await phone.find(/^确认支付 ￥/).dblclick()
  await phone.sees('我的订单')
  expect(paid).toMatchObject([{ appId: 'wx1', timeStamp: '1700000000', signType: 'RSA' }])
})

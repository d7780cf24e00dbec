import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { weChatChannelApi } from './api'

const route = '/plugins3/WeChatChannel/index'
const call = weChatChannelApi.payment_parameter
const prepared = { timeStamp: 1, nonceStr: 'a', package: 'p', signType: 'MD5', paySign: 's' }

it.each([
  ['支付成功', '支付成功，已开启视频号场景接入'],
  ['没有回应', '暂未收到支付结果'],
  ['取消', '支付失败'],
])('a payment that ends with "%s" says "%s"', async (tap, words) => {
  const app = await openApp(route, { as: 'shopper' })
  await app.tap('立即支付')
  await app.tap(tap)
  expect(app.text).toContain(words)
  expect(app.has('立即支付')).toBe(tap !== '支付成功')
})

it('lets people go on where WeChat never answers', async () => {
  const app = await openApp(route, { as: 'shopper' })
  await app.tap('立即支付')
  await app.wait(60_000)
  expect(app.text).toContain('暂未收到支付结果')
})

it('takes a member’s id as number and as text, and turns others away', async () => {
  answer(call, () => ({ ...prepared, user_id: '101' }))
  expect((await openApp(route, { as: 'shopper' })).has('立即支付')).toBe(true)
  const other = await openApp(route, { as: 'newcomer' })
  expect(other.has('立即支付')).toBe(false)
  await other.tap('确定')
  expect(other.route).toBe('/pages/user/index')
})

it('asks nothing for a visitor', async () => {
  const app = await openApp(route)
  expect(app.mall.callsOf(call)).toHaveLength(0)
  expect(app.has('去登录')).toBe(true)
})

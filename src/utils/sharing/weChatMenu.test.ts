import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { playWeChat } from '@tests/weChat'
import { mallApi } from '@/utils/api'

const goods = (id: number) => `/plugins/pages/goods/detail?proId=${id}`

it('keeps WeChat’s own menu at the page on top, without a word where the mall refuses', async () => {
  const weChat = playWeChat('android', { updateAppMessageShareData: ['permission denied', 'ok'] })
  const cards = () =>
    weChat.given('updateAppMessageShareData') as { title: string; link: string; imgUrl: string }[]
  const app = await openApp(goods(9), { as: 'shopper' })
  await app.wait(1000)
  // Denied, as its signature is still being checked.
  await app.wait(1000)
  const [first, ...again] = cards()
  expect(again).toEqual([first])
  expect(first?.imgUrl).toMatch(/^http/)
  await app.open(goods(10))
  await app.wait(1000)
  expect(cards().at(-1)?.link).toContain('proId=10')
  expect(cards().at(-1)?.title).not.toBe(first?.title)
  await app.back()
  await app.wait(1000)
  expect(cards().at(-1)).toEqual(first)

  const before = cards().length
  app.mall.refuseNext(mallApi.user.jssdkConfig, '签名失败')
  await app.open('/plugins/pages/coupon/gift')
  await app.wait(1000)
  expect([cards().length, app.has('签名失败')]).toEqual([before, false])
})

it('keeps the code with which WeChat has answered a login out of what its menu sends', async () => {
  const weChat = playWeChat('android')
  const app = await openApp('/pages/public/login?code=used&state=s1')
  await app.wait(1000)
  const cards = weChat.given('updateAppMessageShareData')
  expect(cards).toMatchObject([{ link: expect.stringMatching(/login\?(?!.*used)/) }])
})

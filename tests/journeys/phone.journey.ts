import { expect, it } from 'vitest'
import { openPhone } from './kit'

it('gives the rest of a triple tap to nothing that has just appeared', async () => {
  const phone = await openPhone('/plugins/pages/goods/detail?proId=3', { as: 'shopper' })
  await phone.tap('立即购买')
  await phone.tap('100g 罐装')
  await phone.page.locator('.goods-attr').getByText('立即购买').click()
  await phone.tap('提交订单')
  await phone.tap('余额支付')
  const { x = 0, y = 0, width = 0 } = (await phone.find('确认支付 ￥101.10').boundingBox()) ?? {}
  for (let taps = 0; taps < 3; taps += 1) {
    await phone.page.touchscreen.tap(x + width / 2, y + 5)
    await phone.page.waitForTimeout(150)
  }
  await phone.sees('请输入支付密码')
  expect(await phone.page.locator('.van-password-input__security i:visible').count()).toBe(0)
})

it('goes on as whoever another tab has logged in', async () => {
  const phone = await openPhone('/pages/user/index')
  await phone.sees('登录')
  const other = await phone.page.context().newPage()
  await other.goto('/plugins/pages/settings/setting')
  await other.evaluate(() => localStorage.setItem('token', 'demo-101'))
  await phone.sees('林小满')
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { tessrinApi } from './api'

const always = { total_tessrin: 9, now_tessrin: 8, available_tessrin: 7 }
const info = { name: '通证', wallet_tessrin: 6, release_num: 0.01, total_num: 0, today_num: -1, now_price: 2 }

it('cashes tokens out at the price of the day, less the fee', async () => {
  const app = await openApp('/customAddons1/Tessrin/index', { as: 'shopper' })
  await app.tap('变现')
  await app.type('请输入数量', '10')
  // 10 pieces at 2.68, of which 5 percent are kept.
  expect(app.text).toContain('可兑换： 25.46')
  expect(app.text).toContain('兑换手续费：5%')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.press('123456')
  await app.back()
  expect(app.text).toMatch(/变现 .*-10\.00/)
  await app.open('/plugins/pages/assets/balance/index')
  expect(app.text).toContain('当前余额(元) 1713.46')
})

it('names what tokens give by now where their price has moved', async () => {
  let now_price = 2
  answer(tessrinApi.account, () => ({ always, info: { ...info, now_price } }))
  const app = await openApp('/customAddons1/Tessrin/conversion', { as: 'shopper' })
  await app.type('请输入数量', '10')
  now_price = 1
  await app.tap('确认兑换')
  expect(app.text).toContain('现在可兑换9.50余额。您确认转换吗？')
  expect(app.text).toContain('可兑换： 9.50')
})

it('says so where no income has come, and offers only the ways out that are open', async () => {
  answer(tessrinApi.account, () => ({ always, info, enable_to_balance: 0, enable_transfer: 1 }))
  const app = await openApp('/customAddons1/Tessrin/index', { as: 'shopper' })
  expect(app.text).toMatch(
    /0\.01 释放收益（枚） 暂无收益 累计收益（枚） 暂无收益 今日收益（枚） 通证今日价格 ≈￥2/,
  )
  expect([app.has('变现'), app.has('转送')]).toEqual([false, true])
})

it('tells what members have to know, or that there is nothing to tell', async () => {
  const app = await openApp('/customAddons1/Tessrin/index', { as: 'shopper' })
  await app.tap('资金会员须知 >')
  expect(app.text).toContain('每日价格由商城公布')
  answer(tessrinApi.notice, () => ({ detail: '' }))
  await app.open('/customAddons1/Tessrin/capital_member_desc')
  expect(app.text).toContain('暂无说明')
})

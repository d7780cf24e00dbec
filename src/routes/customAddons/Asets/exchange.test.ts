import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { assetExchangeApi } from './api'

const page = '/customAddons/Asets/recharge'

it('exchanges red packets once, which the account shows whichever way leads back', async () => {
  const app = await openApp('/plugins/pages/assets/currency/index?home_type=asset', { as: 'shopper' })
  const before = Number(/红包 ([\d.]+)/.exec(app.text)?.[1])
  await app.tap('红包兑换')
  expect(app.route).toBe(page)
  await app.type('请输入兑换数量', '5')
  expect(app.text).toContain('2.50红包兑换1通证')
  expect(app.text).toContain('可兑换 2通证')

  await app.tap('确认兑换')
  await app.tap('确定')
  expect(app.text).toContain('请输入红包地址')
  await app.type('请输入钱包地址', '13800000001')
  await app.doubleTap('确认兑换')
  await app.tap('确定')
  expect(app.mall.callsOf(assetExchangeApi.recharge)).toMatchObject([
    { query: { amount: '5', address: '13800000001' } },
  ])

  await app.browserBack()
  expect(app.text).toContain(`红包 ${(before - 5).toFixed(2)}`)
  await app.tap('红包明细')
  expect(app.text).toContain('兑换通证')
})

it.each([
  ['2', '5', '2.5通证'],
  ['3', '2', '0.66通证'],
  ['1', '0.29', '0.29通证'],
  [undefined, '5', '0通证'],
])('at a price of %s, %s give %s', async (close, amount, gives) => {
  answer(assetExchangeApi.price, () => ({ close }))
  const app = await openApp(page, { as: 'shopper' })
  await app.type('请输入兑换数量', amount)
  expect(app.text).toContain(`可兑换 ${gives}`)
  expect(app.text).toContain(`${close ?? '*'}红包兑换1通证`)
})

it('asks again by name where the price has moved since it was shown', async () => {
  let close = '2'
  answer(assetExchangeApi.price, () => ({ close }))
  const app = await openApp(page, { as: 'shopper' })
  await app.type('请输入兑换数量', '8')
  await app.tap('确认兑换')
  expect(app.has('您确认兑换吗？')).toBe(true)
  await app.tap('取消')
  close = '4'
  await app.tap('确认兑换')
  expect(app.text).toContain('价格已变动，现在可兑换2通证。您确认兑换吗？')
  await app.tap('取消')
  expect(app.text).toContain('可兑换 2通证')
  app.mall.lose(assetExchangeApi.price)
  await app.tap('确认兑换')
  expect(app.has('您确认兑换吗？')).toBe(true)
})

it('exchanges also while the price cannot be asked', async () => {
  const app = await openApp('/plugins/pages/assets/currency/index?home_type=asset', { as: 'shopper' })
  app.mall.lose(assetExchangeApi.price)
  await app.tap('红包兑换')
  expect(app.text).toMatch(/可兑红包 [\d.]+ .*\*红包兑换1通证 可兑换 0通证/)
})

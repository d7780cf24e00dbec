import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { energyValueApi } from './api'

it('converts one asset into another without the pay password', async () => {
  const app = await openApp('/customAddons1/EnergyValue/index', { as: 'shopper' })
  expect(app.has('CE提现')).toBe(false)
  await app.tap('CE转余额')
  await app.type('请输入CE', '25')
  expect(app.text).toContain('10个CE转换1个余额')
  expect(app.text).toContain('可兑换： 2.50')
  await app.doubleTap('确认转换')
  await app.tap('确定')
  expect(app.mall.callsOf(energyValueApi.convert)).toMatchObject([
    { query: { from: 'ce', to: 'balance', num: '25' } },
  ])
  await app.back()
  await app.tap('CE')
  expect(app.text).toMatch(/说明：转为余额 [-\d]+ [:\d]+ -25\.00/)
})

it('converts equity from the page of the balance', async () => {
  const app = await openApp('/plugins/pages/assets/balance/index', { as: 'shopper' })
  await app.tap('青禾权益转CE')
  await app.type('请输入青禾权益', '3')
  expect(app.text).toContain('1青禾权益兑换0.5个CE')
  expect(app.text).toContain('可兑换： 1.50')
  await app.tap('确认转换')
  await app.tap('确定')
  await app.open('/customAddons1/TessrinEquity/EquityList')
  expect(app.text).toMatch(/说明：转为CE [-\d]+ [:\d]+ -3\.00/)
})

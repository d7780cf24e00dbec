import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { cloudStockApi } from './api'

it('lets nobody change a quantity while its order is made', async () => {
  const app = await openApp('/plugins/CloudStock/replenish?goods_id=3', { as: 'shopper' })
  await app.type('请填写补货数量', '20')
  const release = app.mall.hold(cloudStockApi.create)
  await app.tap('去支付')
  expect(app.isInert('请填写补货数量')).toBe(true)
  release()
  await app.settle()
  await app.tap('关闭')
  expect(app.isInert('请填写补货数量')).toBe(false)
})

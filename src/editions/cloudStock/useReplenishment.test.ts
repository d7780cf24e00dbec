import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { cloudStockApi } from './api'

it('takes no money for a quantity that was changed while its order was being made', async () => {
  const app = await openApp('/plugins/CloudStock/replenish?goods_id=3', { as: 'shopper' })
  await app.type('请填写补货数量', '20')
  const release = app.mall.hold(cloudStockApi.create)
  await app.tap('去支付')
  await app.type('请填写补货数量', '2')
  release()
  await app.settle()
  expect(app.text).not.toContain('确认支付')
  await app.tap('去支付')
  expect(app.text).toContain('确认支付')
  expect(app.mall.callsOf(cloudStockApi.create).map(({ query }) => query.number)).toEqual([20, 2])
})

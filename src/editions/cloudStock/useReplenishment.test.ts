import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { cloudStockApi } from './api'

it('sells no stock whose price the mall has left out', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const { replenish_price: _, ...goods } = await cloudStockApi.goods({ goods_id: 3 })
  answer(cloudStockApi.goods, () => ({ ...goods, is_take_by_range: 0 }))
  await app.open('/plugins/CloudStock/replenish', { goods_id: 3 })
  await app.type('请填写补货数量', '20')
  await app.tap('去支付')
  expect(app.text).toMatch(/合计 -- .*暂无补货价/)
  expect(app.mall.callsOf(cloudStockApi.create)).toEqual([])
})

it('lets nobody buy goods of which the mall allows none', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const goods = await cloudStockApi.goods({ goods_id: 3 })
  answer(cloudStockApi.goods, () => ({ ...goods, is_allow_fill: 0, pick_number_limit: 0 }))
  await app.open('/plugins/CloudStock/replenish', { goods_id: 3 })
  await app.type('请填写补货数量', '20')
  expect(app.text).toContain('该商品的补货数量最多为0件')
})

it('knows no most where the mall leaves it empty', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const goods = await cloudStockApi.goods({ goods_id: 3 })
  answer(cloudStockApi.goods, () => ({ ...goods, is_allow_fill: 0, pick_number_limit: '' as never }))
  await app.open('/plugins/CloudStock/replenish', { goods_id: 3 })
  await app.type('请填写补货数量', '20')
  expect([app.has('去支付'), app.text]).toEqual([true, expect.not.stringContaining('最多为')])
})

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

import { expect, it } from 'vitest'
import { orderApi } from '@/utils/api/orders'
import { openApp } from '@tests/kit'

it.each([
  '/plugins/group_buy/orderList',
  '/plugins/bargain/myActive',
  '/plugins2/MiniMall/order/buyerOrderList',
  '/customAddons2/SuperOrder/My/OrderCenter/myOrder',
  '/customAddons4/LeaseMallGoods/order/index',
  '/plugins/score_mall/buyList',
])('has the same orders after a look at %s', async (address) => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  const count = async () => (await orderApi.list({ page: 1, limit: 10, order_status: 999 })).row_count
  const before = await count()
  await app.open(address)
  expect(await count()).toBe(before)
})

import { expect, it } from 'vitest'
import { ShippingType } from '@/utils/api/records/order'
import { entryGoods } from '@mall/stock/goods/entryGoods'
import { bills } from '@mall/stock/money/bills'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople, people } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'

it('tells who may open a store, as soon as they have bought what the mall asks for', async () => {
  const app = await openApp('/plugins7/StoreEntryLimit/index', { as: 'newcomer' })
  expect([app.has('未达成'), app.has('申请入驻')]).toEqual([true, false])
  await app.tap('已流失订单')
  expect([app.has('已流失0单'), app.has('暂无数据~')]).toEqual([true, true])
  const buyer = app.mall.of(people).byId(demoPeople.newcomer.user_id)
  const collected = { goods_id: entryGoods[0], num: 1, shipping_type: ShippingType.pickup }
  const made = buyer && app.mall.of(orders).create(buyer, collected, 'buy_now')
  if (made) app.mall.of(bills).settle(made.trade)
  await app.back()
  await app.tap('申请入驻')
  expect(app.route).toBe('/plugins2/Store/index')
})

it('shows whose orders were lost, each with its goods', async () => {
  const app = await openApp('/plugins7/StoreEntryLimit/lose_order_list', { as: 'shopper' })
  expect(app.text).toMatch(/已流失4单 周启航 凤凰单丛 蜜兰香 .* 手作紫砂小品壶 .*共2件商品/)
})

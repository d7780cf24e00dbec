import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { GoodsType } from '@/utils/api/records/goods'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { fullDeliveryApi } from './api'

const folder = '/customAddons/FullDeliveryActivity'

it('sells goods of a category through the activity’s cart, and leads where the new order says', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('正山小种 松烟香')
  await app.tap('加入购物车')
  await app.tap('100g 罐装')
  await app.tap('加入购物车')
  expect(app.text).toContain('已加入购物车')
  await app.tap('购物车')
  await app.tap('全选')
  await app.tap('结算(2)')
  expect(app.route).toBe(`${folder}/order/OrderSubmit`)
  expect(app.text).toContain('满额包邮')
  await app.tap('去支付')
  const [sent] = app.mall.callsOf(fullDeliveryApi.create)
  expect(sent?.query).toMatchObject({ type: 'cart', data: { address_id: expect.any(Number) } })
  await payFromBalance(app, '280.25')
  expect(app.route).toBe('/plugins/pages/order/list')
  expect(app.query).toMatchObject({ tabIndex: '2' })
})

it('says why an order is forbidden, keeps its button closed and leads back to the goods', async () => {
  const app = await openApp(`${folder}/order/OrderSubmit?params={"attr_ids":[301]}`, { as: 'shopper' })
  expect(app.text).toContain('活动商品满99元起送')
  await app.tap('去支付')
  expect(app.mall.callsOf(fullDeliveryApi.create)).toEqual([])
  await app.tap('知道了')
  expect(app.route).toBe(`${folder}/index`)
  // From there it is home, not the order again.
  await app.back()
  expect(app.route).toBe('/pages/index/index')
})

it.each([
  ['shopper', GoodsType.reservation, '预约商品无法加入购物车'],
  [undefined, GoodsType.normal, '登录'],
] as const)('answers %s, who wants goods of type %i, with %s', async (as, goods_type, said) => {
  answer(fullDeliveryApi.goods, () => ({
    list: [
      { id: 3, goods_name: '正山小种', cover_pic: '', price: '98.00', sales_num: 0, stock: 9, goods_type },
    ],
    page_count: 1,
  }))
  const app = await openApp(`${folder}/index`, { as })
  await app.tap('加入购物车')
  expect(app.text).toContain(said)
  expect(app.has('数量')).toBe(false)
})

it('says why the activity is closed, and leads back to where the shopper was', async () => {
  const app = await openApp('/pages/user/user', { as: 'shopper' })
  app.mall.refuseNext(fullDeliveryApi.home, '活动未开始')
  await app.open(`${folder}/index`)
  expect(app.text).toContain('活动未开始')
  await app.wait(2000)
  expect(app.route).toBe('/pages/user/user')
})

it('lists goods whose details the mall leaves out', async () => {
  answer(fullDeliveryApi.preview, () => ({
    group_order_goods: [
      { mch_order_info: { mch_id: 0 }, goods: { 3: { goods_name: '正山小种', num: 2, goods_details: [] } } },
    ],
    total_pay_money: '8.00',
  }))
  const app = await openApp(`${folder}/order/OrderSubmit?params={"attr_ids":[301]}`, { as: 'shopper' })
  expect(app.text).toContain('正山小种 ￥0.00 x2')
})

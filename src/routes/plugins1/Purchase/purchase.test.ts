import { expect, it } from 'vitest'
import { carts, purchaserCarts } from '@mall/stock/orders/cart'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { purchasers } from '@mall/stock/people/purchasers'
import { openApp, type OpenApp } from '@tests/kit'
import { chooseFiles } from '@tests/phone'
import { purchaseApi } from './api'

const reviewMs = 60_000

async function addPicture(app: OpenApp, label: string) {
  app.find(label).closest('.van-cell')?.querySelector<HTMLElement>('.add')?.click()
  await app.settle()
  chooseFiles(new File(['picture'], 'picture.png', { type: 'image/png' }))
  await app.settle()
}

it('takes an application, lets it be mended while it waits, and opens the shop with the mall’s yes', async () => {
  const app = await openApp('/plugins1/Purchase/index', { as: 'newcomer' })
  await app.tap('去申请')
  await app.type('店铺信息', '山野茶铺')
  await app.tap('提交')
  expect(app.text).toContain('资料未填写完整')
  for (const label of ['营业执照', '身份证人像面', '身份证国徽面', '手持身份证']) await addPicture(app, label)
  await app.type('联系手机号', '12345')
  await app.tap('提交')
  expect([app.has('请输入正确的手机号'), app.mall.callsOf(purchaseApi.apply)]).toEqual([true, []])
  await app.type('联系手机号', '13800000002')
  await app.doubleTap('提交')
  expect(app.mall.callsOf(purchaseApi.apply).map(({ query }) => query)).toEqual([
    expect.objectContaining({ store_info: '山野茶铺', mobile: '13800000002', is_poss: 0 }),
  ])
  await app.wait(1000)
  expect([app.route, app.has('采购商资料审核中，请稍后再来，')]).toEqual(['/plugins1/Purchase/index', true])

  await app.open('/plugins1/Purchase/apply')
  expect([app.has('资料已提交，审核期间可以修改'), app.text.includes('山野茶铺')]).toEqual([true, true])
  await app.wait(reviewMs)
  await app.open('/plugins1/Purchase/apply')
  await app.tap('去采购')
  expect([app.route, app.has('搜索商品')]).toEqual(['/plugins1/Purchase/index', true])
})

it('opens a refused application anew before it can be sent again', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'newcomer' })
  const { user_id } = demoPeople.newcomer
  const sent = app.mall.of(purchasers).of(demoPeople.shopper.user_id)
  if (sent) app.mall.of(purchasers).apply(user_id, sent)
  app.mall.of(purchasers).refuse(user_id)
  await app.open('/plugins1/Purchase/index')
  await app.tap('去申请')
  expect([app.has('审核不通过'), app.has('提交')]).toEqual([true, false])
  await app.tap('重新提交')
  await app.tap('提交')
  expect(app.mall.callsOf(purchaseApi.apply)[0]?.query).toEqual({ ...sent, is_poss: 0 })
})

it('keeps what a purchaser buys apart from their own shopping, from the goods to the order', async () => {
  const { user_id } = demoPeople.shopper
  const app = await openApp('/plugins1/Purchase/index', { as: 'shopper' })
  const own = app.mall.of(carts).of(user_id)
  const putAside = app.mall.of(purchaserCarts).of(user_id)
  await app.type('搜索商品', '正山小种')
  await app.tap('搜索')
  await app.tap('正山小种 松烟香')
  expect(app.query).toMatchObject({ proId: '3', marketing_type: 'Purchase' })
  await app.tap('加入购物车')
  await app.tap('100g 罐装')
  await app.tap('加入购物车')
  expect(app.text).toContain('已加入购物车')

  await app.tap('购物车')
  expect(app.route).toBe('/plugins1/Purchase/cart/index')
  await app.tap('选择正山小种 松烟香')
  const total = /合计：\s*￥([\d.]+)/.exec(app.text)?.[1]
  await app.tap('结算(1)')
  expect([app.route, app.query]).toEqual([
    '/plugins/pages/order/submit',
    expect.objectContaining({ key: 'Purchase', type: 'cart' }),
  ])
  await app.tap('提交订单')
  const [order] = app.mall.of(orders).ofUser(user_id)
  expect(order).toMatchObject({ marketingType: 'Purchase', price: { lines: [{ goodsId: 3, count: 1 }] } })
  expect(order?.price.goods).toBe(Number(total) * 100)
  expect([app.mall.of(purchaserCarts).of(user_id), app.mall.of(carts).of(user_id)]).toEqual([putAside, own])
})

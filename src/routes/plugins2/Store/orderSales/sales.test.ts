import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp, type OpenApp } from '@tests/kit'
import { salesListApi } from './api'

const folder = '/plugins2/Store/orderSales'
const asked = (
  { mall }: OpenApp,
  call: typeof salesListApi.ordersaleslist | typeof salesListApi.refundslist,
) => mall.callsOf(call).map(({ query }) => query.order_status ?? query.refund_status)

it('keeps the place among the tabs for what comes back, whose tabs are others, where there is one', async () => {
  const app = await openApp(`${folder}/list?tabIndex=4`, { as: 'shopper' })
  // The tabs come with the first reply.
  expect(asked(app, salesListApi.ordersaleslist)).toEqual(['999', '3'])
  expect(app.text).toMatch(/周启航 已收货 .*共1件商品 合计: ￥98\.00/)
  await app.tap('待收货')
  await app.tap('售后订单')
  // All of it, as there is no fourth tab.
  expect(asked(app, salesListApi.refundslist)).toEqual(['999'])
  expect(app.text).toMatch(/全部 2 .*待商家收货 1 .*凤凰单丛 蜜兰香 ￥139.00 x1 退款且退货 查看详情/)
  await app.tap('查看详情')
  expect(app.route).toBe(`${folder}/refundDetail`)
  expect(app.text).toMatch(/买家 周启航 订单编号 QH/)
  await app.back()
  await app.tap('订单管理')
  await app.tap('待付款')
  expect(app.text).toContain('￥168.00')
})

it('opens from a card what came back, which may have the number of an order, and by its button the order', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  const reply = await salesListApi.ordersaleslist({ order_status: 1 })
  const list = reply.list.slice(0, 1).flatMap((order) => [order, { ...order, type: 2 }])
  answer(salesListApi.ordersaleslist, () => ({ ...reply, list }))
  await app.open(`${folder}/list`)
  await app.tap('周启航', 1)
  expect(app.route).toBe(`${folder}/refundDetail`)
  await app.back()
  await app.tap('查看详情')
  expect(app.route).toBe(`${folder}/orderDetail`)
})

it('finds orders by what is known of them, and shows what their buyers wrote', async () => {
  const app = await openApp(`${folder}/list`, { as: 'shopper' })
  await app.tap('搜索订单')
  await app.tap('商品名称')
  await app.type('请输入关键词', '桂花乌龙')
  app.find('请输入关键词').dispatchEvent(new KeyboardEvent('keypress', { key: 'Enter', keyCode: 13 }))
  await app.settle()
  expect(app.mall.callsOf(salesListApi.ordersaleslist).at(-1)?.query).toMatchObject({
    search_type: 'goods_name',
    keyword: '桂花乌龙',
  })
  await app.tap('桂花乌龙 三角茶包')
  await app.tap('买家备注')
  expect([app.route, app.has('暂无备注信息')]).toEqual([`${folder}/remark`, true])
  await app.open(`${folder}/remark`, { remark: '{"a' })
  expect(app.has('暂无备注信息')).toBe(true)
})

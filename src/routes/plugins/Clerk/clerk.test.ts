import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { clerkApi } from './api'
import { clerkedGoods, clerkRow } from './clerkRow'

const order = {
  verify_type: 1,
  scan_type: '订单自提',
  nickname: '周启航',
  user_id: 77,
  orderinfo: [{ pic_url: 'tea.svg', goods_name: '龙井', goods_price: 128 }],
}

it('writes off what it scans, and shows it among the latest', async () => {
  const app = await openApp('/plugins/Clerk/index', { as: 'shopper' })
  expect(app.text).not.toContain('手工晾晒')
  await app.tap('扫码核销')
  await app.type('输入二维码或条形码的内容', '30000011')
  await app.tap('确认')
  expect(app.text).toContain('核销成功')
  expect(app.mall.callsOf(clerkApi.clerk)).toHaveLength(1)
  expect(app.mall.callsOf(clerkApi.log)).toHaveLength(2)
})

it('turns away who is no clerk, with the reason', async () => {
  const app = await openApp('/pages/menu/index', { as: 'newcomer' })
  await app.open('/plugins/Clerk/index')
  expect(app.text).toContain('您还不是核销员')
  await app.tap('确定')
  expect(app.route).toBe('/pages/menu/index')
})

it('shows an order in its own form in either list', () => {
  const lines = { 核销类型: '订单自提', 核销用户: { text: '周启航 ID:77' } }
  expect(clerkRow(order, false)).toMatchObject({ goods: [{ goods_name: '龙井' }], lines })
  const goods = { ...order, pic_url: 'mug.svg', goods_name: '茶杯', price: 20, num: 2 }
  expect(clerkedGoods(goods)).toMatchObject({
    goods: [{ goods_name: '茶杯' }, { goods_name: '龙井' }],
    lines,
  })
})

it('shows the amount of a ticket without a picture, and its income only where that is asked for', () => {
  const ticket = { pic: '', money: 50, name: '电子券', clerk_nums: 1, commission: 2 }
  expect(clerkRow(ticket, false)).toEqual({
    title: '电子券',
    amount: { text: '￥50.00' },
    lines: { 核销数量: 1 },
  })
  const pictured = clerkRow({ ...ticket, pic: 'card.svg' }, true)
  expect(pictured).toMatchObject({ goods: [{ pic_url: 'card.svg' }], lines: { 收入: '￥2.00' } })
  expect(pictured).not.toHaveProperty('amount')
})

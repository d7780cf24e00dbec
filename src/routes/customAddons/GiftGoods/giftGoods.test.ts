import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { productGiftApi } from './api'

const list = '/customAddons/GiftGoods/index'
const [notebook, pen, offSale] = [44, 45, 53]

it('lists the goods of a block in its order, without those off sale, and puts them into the cart', async () => {
  const app = await openApp(`${list}?source=1&goods_id=[${pen},${offSale},${notebook}]`, { as: 'shopper' })
  expect(app.text).toMatch(/赠送商品数：3 .*黄铜钢笔.*布面精装笔记本/)
  expect(app.text).toContain('¥ 168 ')
  await app.pullDown()
  expect(app.mall.callsOf(mallApi.index.getComponentsData)).toHaveLength(2)
  expect(app.mall.callsOf(productGiftApi.gifts)).toHaveLength(0)

  await app.tap('把黄铜钢笔 F 尖加入购物车')
  await app.tap('加入购物车')
  expect(app.text).toContain('添加成功')
  expect(app.mall.callsOf(cartApi.add)[0]?.query).toMatchObject({ goods_id: pen, num: 1 })
  await app.tap('布面精装笔记本')
  expect([app.route, app.query]).toEqual(['/plugins/pages/goods/detail', { proId: String(notebook) }])
})

it('asks for a long block’s goods page by page', async () => {
  const ids = Array.from({ length: 14 }, (_, index) => index + 1)
  const app = await openApp(`${list}?source=1&goods_id=${JSON.stringify(ids)}`)
  await app.reachBottom()
  const asked = app.mall.callsOf(mallApi.index.getComponentsData).map(({ query }) => {
    const [{ id }] = JSON.parse(String(query.form))
    return JSON.parse(id)
  })
  expect(asked).toEqual([ids.slice(0, 10), ids.slice(10)])
})

it.each([
  ['a member', true, 'VIP ￥9.50', '¥12.00'],
  ['anybody else', false, '¥12.00', 'VIP'],
])('shows %s what a gift costs them', async (_, member_price_is_show, shown, hidden) => {
  const price = { price: 10.5, original_price: 12, member_price: 9.5, member_price_is_show }
  answer(productGiftApi.gifts, () => [
    { id: pen, goods_name: '钢笔', cover_pic: '', sales_num: 5, stock: 1, gift_num: 2, ...price },
  ])
  const app = await openApp(`${list}?source=2&goods_id=${notebook}`)
  expect(app.text).toContain('赠送商品数：2')
  expect(app.text).toContain('¥ 10 .50')
  expect(app.text).toContain(shown)
  expect(app.text).not.toContain(hidden)
})

it('counts what gifts have brought in and what is left of them, for the chosen days', async () => {
  const app = await openApp('/customAddons/GiftGoods/count', { as: 'promoter' })
  const asked = () => app.mall.callsOf(productGiftApi.incomes).at(-1)?.query
  expect(asked()).toMatchObject({ page: '1', startDate: '', endDate: '', is_settled: '0' })
  await app.tap('已结算', 1)
  expect(asked()).toMatchObject({ is_settled: '1' })
  await app.tap('选择日期范围')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  await app.tap('商品数据')
  const today = { startDate: '2027-01-01', endDate: '2027-01-01' }
  expect(app.mall.callsOf(productGiftApi.owned).at(-1)?.query).toMatchObject(today)
  await app.tap('清除')
  expect(app.text).toContain('商品总数 15 已用数量 6 剩余数量 9')
  expect(app.text).toContain('ID 45 总数 5 剩余 3')
  await app.tap('分享')
  expect(app.has('保存图片')).toBe(true)
  expect(app.mall.callsOf(mallApi.default.posterIndex)[0]?.query).toMatchObject({
    source: '3',
    goods_id: String(pen),
    extra: '{"marketing_type":"ProductGift"}',
  })
})

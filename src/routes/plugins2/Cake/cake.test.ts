import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { cakeApi } from './api'
import { cakeCity } from './cakeCity'

const folder = '/plugins2/Cake'
const strawberry = `${folder}/goods/detail?goods_id=1001`

it('leads from a city and a brand to a cake, its order and its parcel', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('确定')
  await app.tap('苏州市')
  expect(app.has('苏州市')).toBe(true)
  await app.tap('麦穗与奶油')
  expect(app.text).toMatch(/双层祝寿蛋糕 .*已售0件/)
  expect(app.text).not.toContain('提拉米苏')
  await app.tap('草莓奶油蛋糕')
  await app.tap('立即购买')
  await app.tap('10寸 9-12人')
  await app.tap('立即购买')
  expect(app.route).toBe(`${folder}/order/submit`)
  await app.tap('提交订单')
  await payFromBalance(app, '273.60')
  await app.open(`${folder}/order/list`, { tabIndex: 2 })
  await app.tap('草莓奶油蛋糕')
  expect([app.route, app.has('待发货')]).toEqual([`${folder}/order/detail`, true])
  await app.open(`${folder}/order/list`, { tabIndex: 3 })
  await app.tap('查看物流')
  expect([app.route, app.has('派送中')]).toEqual([`${folder}/order/logistics`, true])
})

it('finds an order again whose reply got lost, among the cakes', async () => {
  const params = encodeURIComponent(JSON.stringify({ goods_id: 1001, num: 1 }))
  const app = await openApp(`${folder}/order/submit?type=buy_now&params=${params}`, { as: 'shopper' })
  app.mall.loseReply(cakeApi.create)
  await app.tap('提交订单')
  await app.tap('提交订单')
  await app.tap('关闭')
  await app.tap('离开')
  const created = app.mall.callsOf(cakeApi.create).map(({ query }) => query)
  expect(created).toMatchObject([{ data: { remark: { 0: '' } } }])
  expect([app.route, app.query]).toEqual([`${folder}/order/list`, { tabIndex: '1' }])
})

it('asks once for the address that a delivery needs', async () => {
  cakeCity.set({ third_city_id: '10100', third_city_name: '杭州市' })
  answer(mallApi.user.address, () => ({ list: [], page_count: 0 }))
  const app = await openApp(strawberry, { as: 'shopper', freshPhone: false })
  expect(app.text).toContain('请添加配送地址')
  await app.tap('前往')
  expect(app.route).toBe('/plugins/pages/settings/edit-address')
  await app.back()
  expect(app.text).not.toContain('请添加配送地址')
})

it('asks again for brands that did not come', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  app.mall.lose(cakeApi.brands)
  await app.open(`${folder}/index`)
  await app.tap('取消')
  expect(app.has('麦穗与奶油')).toBe(false)
  await app.pullDown()
  expect(app.has('麦穗与奶油')).toBe(true)
})

it('narrows a list only once that is confirmed', async () => {
  const app = await openApp(`${folder}/list`, { as: 'shopper' })
  await app.tap('筛选')
  await app.tap('价格', 1)
  await app.tap('100元以下')
  expect(app.mall.callsOf(cakeApi.list)).toHaveLength(1)
  await app.tap('确定')
  expect(app.text).toContain('伯爵茶戚风')
  expect(app.text).not.toContain('草莓奶油蛋糕')
})

it('puts no ordered cake into the mall’s cart, and lets a request be withdrawn that the baker has refused', async () => {
  const app = await openApp(`${folder}/order/list`, { as: 'shopper' })
  expect([app.has('去评论'), app.has('再次购买')]).toEqual([true, false])
  await app.tap('售后')
  expect(app.text).toContain('商家已拒绝')
  await app.tap('撤销售后')
  await app.tap('确定')
  expect(app.text).not.toContain('提拉米苏')
})

import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { o2oHomeApi } from './api'

const home = '/customDesigns/DravikStore/store/index'

it('searches through all categories, and keeps the word for those that are chosen afterwards', async () => {
  const app = await openApp(`${home}?store_id=1`, { as: 'shopper' })
  await app.tap('食品')
  await app.type('请输入商品', '茶')
  await app.tap('搜索')
  await app.tap('茶饮')
  const asked = app.mall.callsOf(o2oHomeApi.goods).map(({ query }) => [Number(query.cate_id), query.keyword])
  expect(asked).toEqual([
    [0, ''],
    [expect.any(Number), ''],
    [0, '茶'],
    [1, '茶'],
  ])
})

it('asks for each level of the mall’s categories, and shows its goods also without them', async () => {
  const mall = new Mall()
  mall.lose(mallApi.menu.goodsCate)
  const app = await openApp(`${home}?store_id=1`, { as: 'shopper', mall })
  expect([app.has('食品'), app.has('赣南脐橙 5 斤')]).toEqual([false, true])
  await app.open(`${home}?store_id=1`)
  await app.tap('食品')
  await app.tap('茶饮')
  const levels = mall.callsOf(mallApi.menu.goodsCate).map(({ query }) => Number(query.cate_id))
  expect([new Set(levels).size, levels.at(-1)]).toEqual([3, expect.any(Number)])
})

it('puts goods into the mall’s cart, and counts them there', async () => {
  const app = await openApp(`${home}?store_id=1`, { as: 'shopper' })
  const count = () => Number(app.find('购物车').parentElement?.textContent)
  const before = count()
  await app.tap('把赣南脐橙 5 斤加入购物车')
  await app.tap('加入购物车')
  expect(count()).toBe(before + 1)
})

it('tells what points take off, what is new, and which licence the store has', async () => {
  const app = await openApp(`${home}?store_id=1`, { as: 'shopper' })
  expect(app.text).toContain('领9折券')
  await app.tap('积分抵5%')
  expect(app.text).toContain('消费在0元至500元之间，可以用积分抵扣5%')
  await app.open(`${home}?store_id=4`)
  expect(app.text).toContain('暂无评分')
  expect(app.text).toContain('休息中')
  await app.tap('介绍')
  await app.tap('资质详情')
  expect([app.route, app.text]).toEqual([
    '/customDesigns/DravikStore/store/storeLicense',
    expect.stringContaining('暂无数据'),
  ])
})

it('says why a store has no home, and goes back', async () => {
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open(home, { store_id: 99 })
  expect(app.text).toContain('门店不存在')
  await app.wait(1000)
  expect(app.route).toBe('/plugins7/AboutUs/index')
})

import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { posts } from '@mall/stock/people/posts'
import { posters } from '@mall/stock/posters'
import { materialApi } from './api'

const route = '/plugins/material/index'
const lastAsked = (mall: Mall) => mall.callsOf(materialApi.getMaterialList).at(-1)?.query

it('narrows the material by two levels of categories, or searches through all of it', async () => {
  const app = await openApp(route)
  expect(lastAsked(app.mall)).toMatchObject({ cate_id: '0', second_cate_id: '' })
  await app.tap('护肤')
  expect(lastAsked(app.mall)).toMatchObject({ cate_id: '2', second_cate_id: '0' })
  expect(app.text).not.toContain('山茶油')
  await app.tap('吃喝')
  await app.tap('茶饮')
  expect(lastAsked(app.mall)).toMatchObject({ cate_id: '1', second_cate_id: '102', page: '1' })
  expect(app.text).toContain('茶馆一角')
  expect(app.text).not.toContain('山茶油拌面')

  await app.tap('搜索')
  await app.type('搜索发布人昵称', '林小满')
  await app.tap('搜索')
  expect(lastAsked(app.mall)).toMatchObject({ user_name: '林小满', second_cate_id: '102' })
  expect(lastAsked(app.mall)).not.toHaveProperty('cate_id')
  await app.tap('取消搜索')
  await app.tap('全部')
  expect(lastAsked(app.mall)).toMatchObject({ user_name: '', cate_id: '0', second_cate_id: '' })
  expect(app.has('茶饮')).toBe(false)
})

it('begins with the material of a scanned poster, once', async () => {
  const mall = new Mall()
  const { id = 0 } = mall.of(posts).search({ kind: 'material' }).at(-1) ?? {}
  const app = await openApp(`${route}?scene=${mall.of(posters).make({ goods_id: id }, 77)}`, { mall })
  expect(lastAsked(mall)).toMatchObject({ cate_id: '0', material_id: String(id) })
  await app.reachBottom()
  expect(lastAsked(mall)).toMatchObject({ page: '2', second_cate_id: '' })
  expect(lastAsked(mall)).not.toHaveProperty('material_id')
})

it('offers publishing to nobody but those who may', async () => {
  const app = await openApp(route)
  expect(app.has('发布')).toBe(false)
})

it('publishes a text about a goods, which the next one starts without', async () => {
  const app = await openApp(route, { as: 'shopper' })
  const publish = async () => {
    await app.tap('发布')
    await app.tap('文本')
  }
  await publish()
  await app.tap('非必填')
  expect(app.route).toBe('/plugins/material/release/goods')
  await app.type('搜索商品名称或商品ID', '侧把茶壶')
  await app.tap('服饰')
  expect(app.has('选择商品')).toBe(false)
  await app.tap('茶饮')
  await app.tap('搜索')
  await app.tap('选择商品')
  expect(app.text).toContain('月白釉侧把茶壶')
  await app.type('分享你的素材说明', '倒茶不滴水')
  await app.tap('选择分类')
  await app.tap('确认')
  await app.tap('确认发布')
  await app.wait(2000)
  expect(app.route).toBe(route)
  expect(app.mall.callsOf(materialApi.saveEdit).map(({ query }) => query)).toEqual([
    {
      describe: '倒茶不滴水',
      cate_id: 1,
      second_cate_id: 0,
      goods_id: expect.any(Number),
      download_type: 3,
    },
  ])
  expect(app.text).toContain('倒茶不滴水')
  await publish()
  expect(app.text).toContain('非必填')
})

it('publishes also where the mall has no categories', async () => {
  answer(materialApi.getCateList, () => null)
  const app = await openApp('/plugins/material/release/index?name=text', { as: 'shopper' })
  await app.type('分享你的素材说明', '早安')
  await app.tap('确认发布')
  expect(app.mall.callsOf(materialApi.saveEdit)).toHaveLength(1)
})

it('leaves changed material where it is, though the categories below can’t be loaded', async () => {
  answer(materialApi.getCateList, ({ parent_id }) =>
    parent_id ? refuse('系统繁忙') : { materil_cate_list: { list: [{ id: 1, name: '吃喝' }] } },
  )
  const app = await openApp('/plugins/material/release/index?id=1', { as: 'shopper' })
  await app.type('分享你的素材说明', '拌面凉菜都香')
  await app.tap('确认发布')
  expect(app.mall.callsOf(materialApi.saveEdit)[0]?.query).toMatchObject({ cate_id: 1, second_cate_id: 101 })
})

it('no longer shows what somebody has deleted on their own page', async () => {
  const app = await openApp(route, { as: 'shopper' })
  expect(app.text).toContain('山茶油拌面')
  await app.tap('我的发布')
  await app.tap('删除')
  await app.tap('确定')
  await app.back()
  expect(app.route).toBe(route)
  expect(app.text).not.toContain('山茶油拌面')
})

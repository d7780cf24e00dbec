import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { contentMatrixApi } from './api'

const page = '/customAddons/ContentMatrix/index'

it('keeps the chosen category for a search, and the words for the next category', async () => {
  const app = await openApp(page, { as: 'shopper' })
  await app.tap('知识科普')
  await app.type('请输入关键词', '茶')
  await app.tap('搜索')
  await app.tap('全部')
  const asked = app.mall.callsOf(contentMatrixApi.getList).map(({ query }) => [query.tid, query.keyword])
  expect(asked).toEqual([
    ['', ''],
    ['3', ''],
    ['3', '茶'],
    ['', '茶'],
  ])
})

it('lists the contents by turns in two columns, also when the categories are refused', async () => {
  answer(contentMatrixApi.getList, () => ({
    list: [1, 2, 3, 4, 5].map((id) => ({ id, title: `第${id}条` })),
    page_count: 1,
  }))
  const app = await openApp('/a', { as: 'shopper' })
  app.mall.refuseNext(contentMatrixApi.getCateList, '分类加载失败')
  await app.open(page)
  expect(app.text).toContain('分类加载失败')
  expect(app.has('全部')).toBe(false)
  expect(app.text.match(/第\d/g)).toEqual(['第1', '第3', '第5', '第2', '第4'])
})

it.each([
  ['/api/v1/film.mp4', '保存成功', 1],
  ['/static/lost.mp4', '下载失败，请稍后重试', 0],
])('saves the video %s: %s', async (address, told, saved) => {
  answer(contentMatrixApi.getList, () => ({ list: [{ id: 1, media_url: address }], page_count: 1 }))
  const app = await openApp(page, { as: 'shopper' })
  phone.mall = async () => 'film'
  await app.tap('保存视频')
  await vi.waitFor(() => expect(app.text).toContain(told))
  expect(phone.saved).toHaveLength(saved)
})

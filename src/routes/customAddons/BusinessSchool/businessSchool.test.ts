import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { businessSchoolApi } from './api'

const folder = '/customAddons/BusinessSchool'

it('shows all courses until a category is chosen, and opens one with its own place', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.reachBottom()
  await app.tap('展开')
  await app.tap('茶与器')
  expect(app.has('展开')).toBe(true)
  await app.tap('开店经营')
  const asked = app.mall.callsOf(businessSchoolApi.list).map(({ query }) => [query.category_id, query.page])
  expect(asked).toEqual([
    ['0', '1'],
    ['0', '2'],
    ['2', '1'],
    ['1', '1'],
  ])
  await app.tap('新店开业前的三十天')
  expect(app.text).toContain('开课地址：浙江省杭州市')
  expect(app.text).toContain('课程内容')
})

it('lists what the search page was asked for', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('请输入你想搜索的活动')
  await app.type('搜索课程', '茶')
  await app.tap('搜索', 1)
  expect([app.route, app.has('壶与杯：门店茶器陈列'), app.has('手机拍出好货架')]).toEqual([
    `${folder}/index`,
    true,
    false,
  ])
})

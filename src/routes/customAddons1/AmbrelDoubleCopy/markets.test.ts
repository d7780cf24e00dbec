import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { ambrelApi } from './api'

const folder = '/customAddons1/AmbrelDoubleCopy'

it.each([
  ['1,2号市场总订单 >', 'performance_order_statistics', '一二号市场总订单'],
  ['1,2号市场总业绩 >', 'performance_statistics', '直推渠道总业绩'],
])('leads from "%s" to what it is made of', async (tile, page, shown) => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  await app.tap(tile)
  expect(app.route).toBe(`${folder}/${page}`)
  expect(app.text).toContain(shown)
})

it('leads to the rights of its own levels', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  await app.tap('权益中心')
  expect(app.text).toContain('身份: 团队领袖')
})

it('shows what was bought below one member, and of a chosen month only that', async () => {
  const app = await openApp(`${folder}/myClient`, { as: 'promoter' })
  await app.tap('总业绩')
  await app.tap('2号市场')
  await app.tap('业绩明细')
  expect([app.route, app.query]).toEqual([`${folder}/performance_details`, { user_id: '206' }])
  expect(app.text).toContain('下单时间: 2026-11')
  await app.tap('全部月份')
  await app.tap('确认')
  expect(app.mall.callsOf(ambrelApi.achievements).at(-1)?.query).toMatchObject({
    page: '1',
    user_id: '206',
    month: '2027-01',
  })
  expect(app.text).not.toContain('下单时间: 2026')
})

it('has no total before there is any performance', async () => {
  answer(ambrelApi.market, () => ({ nickname: '周启航', user_id: 77 }))
  const app = await openApp(`${folder}/myClient`, { as: 'promoter' })
  expect(app.text).toMatch(/总业绩 1号市场业绩 2号市场业绩/)
})

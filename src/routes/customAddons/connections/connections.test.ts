import { expect, it } from 'vitest'
import { keepPhonePlace } from '@/utils/place/location'
import { Mall } from '@mall/index'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { connectionsApi } from './api'

const folder = '/customAddons/connections'
const asked = (mall: Mall) => mall.callsOf(connectionsApi.list).map(({ query }) => query)
const nowhere = { latitude: 0, longitude: 0 }

it('finds members by what is chosen, in the order of the choice, or by a name in place of it', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('精准找人脉')
  for (const choice of ['男', '女', '女', '女', '虎', '鼠', '牛', '虎', '虎']) await app.tap(choice)
  await app.tap('查看人脉')
  const filter = { level_status: '', distance: '', sex: 2, marry_status: '', identity_tags: '', industry: '' }
  expect(asked(app.mall).at(-1)).toEqual({ ...nowhere, ...filter, zodiac: '1,2,3', page: 1, limit: 20 })

  await app.type('请输入用户名/昵称', '周启航')
  app.find('请输入用户名/昵称').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
  await app.settle()
  expect(asked(app.mall).at(-1)).toEqual({ ...nowhere, name: '周启航', page: 1, limit: 20 })
  await app.tap('联系TA')
  expect([app.route, app.query]).toEqual(['/plugins2/BusinessCard/index', { card_id: '3' }])

  await app.back()
  await app.back()
  expect(app.find('女').getAttribute('aria-pressed')).toBe('true')
})

it('keeps the name for further pages', async () => {
  answer(connectionsApi.list, ({ page = 1 }) => ({
    list: [{ id: page, nickname: `第${page}位` }],
    page_count: 2,
  }))
  const app = await openApp(`${folder}/connections_search?params={broken`, { as: 'shopper' })
  await app.type('请输入用户名/昵称', '位')
  app.find('请输入用户名/昵称').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
  await app.settle()
  await app.reachBottom()
  expect(asked(app.mall).map(({ page, name }) => [page, name])).toEqual([
    [1, undefined],
    [1, '位'],
    [2, '位'],
  ])
  expect(app.text).toContain('第2位')
})

it('leads who has no card yet to the cards, once the notice has been read', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  expect([app.has('请先完善您的名片'), app.has('该插件暂未开启~'), app.route]).toEqual([
    true,
    true,
    `${folder}/index`,
  ])
  await app.wait(2000)
  expect(app.route).toBe('/plugins2/BusinessCard/index')
})

it('tells how far they are once the mall knows from where', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await keepPhonePlace()
  await app.settle()
  expect(app.text).not.toMatch(/距离[\d.]+km/)
  await app.pullDown()
  expect(app.text).toMatch(/距离[\d.]+km/)
  expect(asked(app.mall).map(({ latitude }) => latitude !== 0)).toEqual([false, true])
})

/*
 * Walks through the pages of the add-on in an app with a simulated mall, and checks `placesBelow`
 * on its own. Where the first load has to fail, the refusal is set on a mall made beforehand and
 * handed to `openApp`, since the page asks as soon as it opens.
 */
import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { starGroupApi, type StarTreeNode } from './api'
import { placesBelow } from './tree'

const folder = '/customAddons3/StarGroup'

it('sells each level’s goods on their own page, and tells the rules', async () => {
  const app = await openApp(`${folder}/activityCenter`, { as: 'shopper' })
  await app.tap('活动说明')
  expect(app.text).toContain('满7人成团')
  await app.tap('我已知晓')
  await app.tap('二星拼团')
  await app.tap('立即购买')
  expect(app.route).toBe('/plugins/pages/goods/detail')
  // Changing to another level must not ask again: the goods of all levels came with the first
  // reply.
  expect(app.mall.callsOf(starGroupApi.levels)).toHaveLength(1)
})

it('stays whole without banners and rules', async () => {
  const mall = new Mall()
  mall.refuseNext(starGroupApi.banners, '暂无')
  mall.refuseNext(starGroupApi.rules, '规则未设置')
  const app = await openApp(`${folder}/activityCenter`, { as: 'shopper', mall })
  // The refused rules show their reason in their own spot, while the goods can still be bought.
  expect(app.text).toContain('规则未设置')
  expect(app.has('立即购买')).toBe(true)
})

it('says why there are no levels, and asks again', async () => {
  const mall = new Mall()
  mall.refuseNext(starGroupApi.levels, '活动升级中')
  const app = await openApp(`${folder}/activityCenter`, { as: 'shopper', mall })
  // The reason has to show in place of the words for an empty list, which would pass a failure off
  // as "no levels".
  expect([app.has('活动升级中'), app.has('暂无数据')]).toEqual([true, false])
  await app.tap('重新加载')
  expect(app.has('立即购买')).toBe(true)
})

it('opens groups that have begun, and none that waits', async () => {
  const app = await openApp(`${folder}/starGroup`, { as: 'shopper' })
  expect(app.text).toMatch(/\d+% 已拼团\d人/)
  await app.tap('待进入')
  await app.tap('桂花乌龙 三角茶包')
  // The tap on a waiting group leaves the route as it was, and its row tells no number of members.
  expect([app.route, app.text.includes('已拼团')]).toEqual([`${folder}/starGroup`, false])
  await app.tap('已成团')
  expect(app.text).toContain('拼团成功')
  await app.tap('正山小种 松烟香')
  expect(app.text).toMatch(/已成团 .*成团信息 商品价格 ¥ 98\.00 成团奖励 ¥ 9\.80/)
})

const [one, other] = [{ user: { id: 1 } }, { user: { id: 2 } }]
// Free places are filled in where nobody stands below at all: a single member stays single. A lone
// node counts as a list of one if it has a user or a number, and as nobody if it is empty.
it.each<[string, StarTreeNode['children'], StarTreeNode[]]>([
  ['two', [one, other], [one, other]],
  ['one of a list', [one], [one]],
  ['one alone', one, [one]],
  ['a free place', [one, {}], [one, {}]],
  ['nobody', [], [{}, {}]],
  ['nothing', null, [{}, {}]],
  ['an empty node', {}, [{}, {}]],
])('a member with %s below has places for them', (_, children, places) => {
  expect(placesBelow({ ...one, children })).toEqual(places)
})

it('shows each further page of a group in place of the one before', async () => {
  // Each reply names its own page, so the text shows which one is on display.
  answer(starGroupApi.group, ({ page }) => ({
    rank_info: { rank_text: `第${page}页` },
    page_count: 2,
  }))
  const app = await openApp(`${folder}/inProgress?rank_id=4`, { as: 'shopper' })
  await app.reachBottom()
  await app.reachBottom()
  expect([app.has('第1页'), app.has('第2页')]).toEqual([false, true])
  // Opening asks for page 1 and the first scroll for page 2. The second scroll asks for nothing,
  // as `page_count` is 2.
  expect(app.mall.callsOf(starGroupApi.group)).toHaveLength(2)
})

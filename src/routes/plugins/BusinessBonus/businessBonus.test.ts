import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import type { BusinessLevelRecord } from './api'
import { roles } from './roles'
import { upgradeGoodsPage } from './upgradeGoods'

const [promoter, center] = roles
const folder = '/plugins/BusinessBonus'
const nothing = null as never

it('takes applications in the centre: one role is had at once, the other waits for a review', async () => {
  const app = await openApp(`${folder}/index?name=招商`, { as: 'newcomer' })
  expect(app.text).toContain('普通招商员')
  await app.doubleTap('提交')
  expect(app.text).toContain('提交成功，自动审核通过')
  expect(app.mall.callsOf(promoter.calls.apply).map(({ query }) => query)).toEqual([{ level: '1' }])
  expect(app.text).toMatch(/累计分红 .*已结算.*暂无数据/)

  await app.tap('招商中心')
  await app.tap('提交')
  expect(app.text).toContain('招商中心的申请，系统将在24小时内反馈审核意见')
  await app.tap('招商员')
  expect(app.has('提交')).toBe(false)
  await app.tap('招商中心')
  expect(app.text).toContain('您已成功提交')
})

it('takes applications also where the mall answers without a record', async () => {
  for (const { calls } of roles) {
    answer(calls.userInfo, () => nothing)
    answer(calls.applyInfo, () => nothing)
  }
  answer(promoter.calls.apply, () => nothing)
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  expect(app.text).toContain('普通招商员')
  await app.open(`${folder}/applyBusinessUser`)
  await app.tap('提交')
  expect(app.mall.callsOf(promoter.calls.apply)).toHaveLength(1)
  expect(app.text).toContain('普通招商员')
})

it('applies for the chosen level of the shown role, and tells in the centre what has become of it', async () => {
  const app = await openApp(`${folder}/beBusinessUser?type=0`, { as: 'newcomer' })
  await app.tap('升级', 1)
  await app.tap('申请升级')
  expect([app.query, app.has('银牌招商员')]).toEqual([{ type: '0', level: '2' }, true])
  await app.tap('招商中心')
  expect(app.text).toContain('银牌招商中心')
  await app.tap('提交')
  expect(app.mall.callsOf(center.calls.apply)[0]?.query).toEqual({ level: '2' })
  await app.wait(1200)
  expect([app.route, app.query]).toEqual([`${folder}/index`, { tab: '1', applyResult: '1' }])
  expect(app.text).toContain('您已成功提交')
})

it('applies for no other role than the chosen one, also while that can’t be had', async () => {
  const app = await openApp(`${folder}/applyBusinessUser`, { as: 'newcomer' })
  app.mall.lose(center.calls.applyInfo)
  await app.tap('招商中心')
  expect([app.has('提交'), app.text.includes('普通招商员')]).toEqual([false, false])
  await app.tap('重新加载')
  await app.tap('提交')
  expect([promoter, center].map(({ calls }) => app.mall.callsOf(calls.apply).length)).toEqual([0, 1])
})

it('narrows the bonuses down, and keeps the total that the first page has told', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  const asked = () => app.mall.callsOf(center.calls.rewards).at(-1)?.query
  expect(asked()).toEqual({
    page: 1,
    bonus_status: 1,
    store_id: 0,
    store_type: 0,
    time_value: '',
    add_order_goods: 1,
  })
  const total = /分红合计：[\d.]+/.exec(app.text)?.[0] ?? 'no total'
  answer(center.calls.rewards, () => ({ list: [], page: 2, page_count: 9, bonus_amount_count: 0 }))
  await app.reachBottom()
  expect(asked()).toMatchObject({ page: 2 })
  expect(app.text).toContain(total)
  app.mall.lose(center.calls.rewards)
  await app.tap('待结算')
  expect(asked()).toMatchObject({ page: 1, bonus_status: 0 })
  expect(app.text).not.toContain('分红合计')
})

it.each([
  [1, '请先成为推广员', `${folder}/index`],
  [3, '招商员升级', `${folder}/beBusinessUser`],
])('follows the upgrade rule %i of the mall once', async (upgrade_type, words, route) => {
  const mall = new Mall()
  answer(promoter.calls.userInfo, () => ({ is_business_user: 0, upgrade_type }))
  const app = await openApp('/pages/user/index', { as: 'newcomer', mall })
  await app.open(`${folder}/index`)
  expect([app.route, app.text.includes(words)]).toEqual([route, true])
  await app.wait(3000)
  if (app.route !== `${folder}/index`) await app.back()
  else await app.pullDown()
  expect([app.route, app.text.includes(words)]).toEqual([`${folder}/index`, false])
})

it('sends nobody away who is only a centre, whatever the mall wants of promoters', async () => {
  answer(promoter.calls.userInfo, () => ({ is_business_user: 0, upgrade_type: 3 }))
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  expect([app.route, app.text.includes('累计分红')]).toEqual([`${folder}/index`, true])
})

it('shows nothing of the centre as long as it isn’t known who the member is', async () => {
  const mall = new Mall()
  answer(center.calls.userInfo, () => refuse('系统繁忙'))
  const app = await openApp(`${folder}/index`, { as: 'newcomer', mall })
  expect(app.text).toContain('系统繁忙')
  expect(app.has('提交')).toBe(false)
})

const level: BusinessLevelRecord = { level: 3, level_name: '金牌', is_buy_goods_upgrade: 1, is_apply: 0 }

it.each([
  [1, 1, '/pages/menu/index'],
  [2, 1, '/plugins2/Store/store/storeindex'],
  [1, 2, '/customAddons2/BusinessBonus/shopList?upgrade_type=1&upgrade_method=2&level=3&goods_list=%5B%5D'],
  [2, 3, undefined],
  [3, 2, undefined],
])(
  'goods of kind %i, chosen by %i, are bought on %s',
  (buy_goods_upgrade_type, buy_goods_upgrade_method, page) => {
    expect(upgradeGoodsPage({ ...level, buy_goods_upgrade_type, buy_goods_upgrade_method })).toBe(page)
  },
)

it('leads from a level to the goods of a store that it is had for', async () => {
  const app = await openApp(`${folder}/beBusinessUser?type=1`, { as: 'shopper' })
  await app.tap('升级', 0)
  await app.tap('购物升级')
  expect(app.route).toBe(`${folder}/beBusinessUser`)
  await app.tap('关闭')
  await app.wait(500)
  await app.tap('升级', 4)
  await app.tap('购物升级')
  expect(app.route).toBe('/customAddons2/BusinessBonus/shopList')
  await app.tap('去购买', 1)
  expect([app.route, app.query]).toMatchObject(['/plugins2/Store/mall/shopDetail', { store_id: '1' }])
})

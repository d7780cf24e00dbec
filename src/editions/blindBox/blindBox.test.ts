/*
 * Runs the blind box pages in the whole app against prepared answers: the bonus log, the goods by
 * category, the search and the decorated home page. Two editions are involved, so each `answer`
 * must name the api of the edition whose route is opened.
 */
import { expect, it } from 'vitest'
import { cartApi } from '@/utils/api/cart'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { blindBox, blindBoxs } from './editions'

it('names where a bonus comes from, and whether each payout was made', async () => {
  const log = { id: 5, order_no: 'A', contribution: 1, divided_times: 1, total_times: 2, divided_money: 3 }
  // An unknown or missing type has to read as something too: without a type, the source is the
  // same as for "own".
  answer(blindBoxs.api.bonusLog, () => ({
    list: ['x', 't', 'own', undefined].map((type) => ({ ...log, type, created_at: 0 })),
  }))
  const payout = { order_no: 'A', total_contribution: 9, contribution: 1, total_bonus: 2, created_at: 0 }
  answer(blindBoxs.api.bonusLogDetail, () => ({ list: [payout, { ...payout, is_settlement: 1 }] }))
  const app = await openApp('/customAddons1/BlindBoxs/bonusDetailed', { as: 'shopper' })
  expect(app.text.match(/来源: \S+/g)).toEqual([
    '来源: 直推消费',
    '来源: 拉新奖励',
    '来源: 购买商品',
    '来源: 购买商品',
  ])
  await app.tap('查看详情')
  // All four rows share id 5, so it doesn't matter which one the tap reaches.
  expect([app.route, app.query]).toEqual(['/customAddons1/BlindBoxs/bonusDetail', { bonus_log_id: '5' }])
  // The first payout lacks `is_settlement` and counts as not made.
  expect(app.text.match(/[已未]发放/g)).toEqual(['未发放', '已发放'])
})

it('opens the category that a link names, and has no row of them where there are none', async () => {
  const app = await openApp('/plugins1/BlindBox/GoodsList?cate_id=1', { as: 'shopper' })
  await app.tap('文具盲盒')
  // Exactly two requests: the linked category is the first one asked for, with no unfiltered list
  // before it.
  expect(app.mall.callsOf(blindBox.api.goodsList).map(({ query }) => query.cate_id)).toEqual(['1', '7'])

  // Without categories `firstTab` gives -1, and the goods must be listed all the same.
  answer(blindBox.api.category, () => ({ list: [] }))
  await app.open('/plugins1/BlindBox/GoodsList')
  expect(app.has('文具盲盒')).toBe(false)
  expect(app.text).toContain('明前龙井')
})

it('puts what was found into the cart', async () => {
  const app = await openApp('/plugins1/BlindBox/searchBonus', { as: 'shopper' })
  // The search page asks for no goods until somebody searches.
  expect(app.mall.callsOf(blindBox.api.goodsList)).toHaveLength(0)
  await app.type('搜索商品', '钢笔')
  await app.tap('搜索')
  await app.tap('把黄铜钢笔 F 尖加入购物车')
  await app.tap('加入购物车')
  expect(app.mall.callsOf(cartApi.add)).toHaveLength(1)
})

it.each([
  [1, true],
  [3, false],
])('has a bar of its own in location mode %i: %s', async (locationStyle, isOwn) => {
  // The navigation block is the page's only one, so its name is all the text there may be in
  // either mode.
  const nav = { funcListItem: { type: 'nav' }, isShow: true, data: { name: '盲盒', locationStyle } }
  answer(blindBox.api.diyIndex, () => ({ content: JSON.stringify([nav]) }))
  const app = await openApp('/plugins1/BlindBox/index', { as: 'shopper' })
  expect(app.text.trim()).toBe('盲盒')
  expect(document.querySelector('.decorated .nav-bar') !== null).toBe(isOwn)
})

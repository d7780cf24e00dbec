/*
 * Checks the statistics page from the outside: which figures appear for which basis, and which
 * queries go out as days, tab and choices change. The first test feeds in the same amounts each
 * time and varies only the user's settings.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { performanceStatisticsApi, type PerformanceUser } from './api'

const index = '/customAddons4/PerformanceStatistics/index'
const { summary, friends, details } = performanceStatisticsApi

// The first case has amounts but no basis, so none is shown; the others turn on one basis and then
// both.
it.each<[string, PerformanceUser, RegExp]>([
  ['no figures without a basis', {}, /本月活跃度: 我的好友 .*用户1 本月新增业绩: \| 本月活跃度: 没有更多了/],
  [
    'what the reply has of the basis in use',
    { according_selling_price: 1, total_performance_name: '合计' },
    /本月活跃度: 个人业绩 0 合计 8 我的好友 .*用户1 .*本月活跃度: 大区业绩 5 没有更多了/,
  ],
  [
    'what was paid before the selling price',
    { according_selling_price: 1, according_actual_payment: 1 },
    /按商品实付 小区业绩 7 按商品售价 个人业绩 0 总业绩 8 我的好友/,
  ],
])('shows %s', async (_, user, text) => {
  // Covers the ways an amount can be empty: '' is shown as 0, while null and a key that is missing
  // drop the figure with its title.
  const total = {
    personal_achievement_price: '',
    max_price: null,
    total_performance_price: 8,
    min_amount_paid: 7,
  }
  answer(summary, () => ({ user, total }))
  // A friend has only a larger-region price, so 大区业绩 5 can come from this row alone.
  answer(friends, () => ({ list: [{ max_price: 5 }] }))
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toMatch(text)
})

it('takes the chosen days from the friends to the orders, which have kinds and states', async () => {
  const app = await openApp(index, { as: 'shopper' })
  await app.tap('选择日期范围')
  // The same day is tapped twice, as start and as end.
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  await app.tap('业绩明细')
  await app.tap('团队业绩')
  await app.tap('支付')
  const days = { startDate: '2027-01-01', endDate: '2027-01-01' }
  // The summary is asked for once at the opening and once for the days; neither the tab nor the
  // choices ask again.
  expect(app.mall.callsOf(summary).map(({ query }) => query)).toEqual([{ startDate: '', endDate: '' }, days])
  expect(app.mall.callsOf(friends).at(-1)?.query).toEqual({ page: '1', ...days })
  // The days are in the first query of the orders already, and each choice keeps the one made
  // before.
  expect(app.mall.callsOf(details).map(({ query }) => query)).toEqual([
    { page: '1', ...days, type: '', status: '0' },
    { page: '1', ...days, type: '2', status: '0' },
    { page: '1', ...days, type: '2', status: '1' },
  ])
})

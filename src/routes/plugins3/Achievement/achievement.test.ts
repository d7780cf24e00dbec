import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { achievementApi, achievementBApi, type AchievementReward, type AchievementSummary } from './api'
import { datedReward, namedReward } from './rewardRows'

const index = '/plugins3/Achievement/index'

const reward: AchievementReward = {
  id: 1,
  personal_achievement: '100.00',
  award_proportion: 4,
  award_money: '4.00',
  achievement_sum: 900,
  equal_money: 0,
  accumulated_performance: 0,
  big_market_achievement: 700,
  small_market_achievement: 200,
  created_at: 1_798_000_000,
  is_settlement: 0,
}
const usual = [
  ['我的业绩', '100.00元'],
  ['奖励比例', '4%'],
  ['我的收益', '4.00元'],
  ['渠道总业绩', '900元'],
]

it.each<[string, Partial<AchievementSummary>, Partial<AchievementReward>, unknown[]]>([
  ['as usual', { frontend_setting: null }, {}, usual],
  [
    'without hidden ones, and apart where two bear one name',
    {
      frontend_setting: {
        my_achievement_hidden: 1,
        channel_total_hidden: 1,
        award_ratio: '我的业绩',
        my_income: '我的业绩',
      },
    },
    {},
    [
      ['我的业绩', '4%'],
      ['我的业绩', '4.00元'],
    ],
  ],
  [
    'without units',
    { frontend_setting: { my_achievement_unit_hidden: true, channel_total_unit_hidden: 1 } },
    {},
    [['我的业绩', '100.00'], ...usual.slice(1, 3), ['渠道总业绩', 900]],
  ],
  [
    'with markets',
    { is_equal: 1, hide_market_display: 0 },
    {},
    [...usual, ['大市场业绩', 700], ['小市场业绩', 200]],
  ],
  ['without markets unless the mall shows them', { is_equal: 1 }, {}, usual],
  [
    'with what there is',
    {},
    { equal_money: 0.01, accumulated_performance: '5.00' },
    [...usual, ['平级收益', '0.01元'], ['业绩累计', '5.00元']],
  ],
])('names the lines of a reward %s', (_, summary, fields, expected) => {
  const { lines } = namedReward(
    { ...reward, ...fields },
    { list: [], is_accumulated_performance: true },
    summary,
  )
  expect(lines.filter(([, text]) => text !== undefined)).toEqual(expected)
})

it.each([
  [1_234_567.5, true, '¥1,234,567.50'],
  ['12', 1, '¥12.00'],
  ['0.00', true, undefined],
  [12, false, undefined],
])('writes the accumulated %j with %j as %j', (accumulated_performance, is_accumulated_performance, text) => {
  const { lines } = datedReward(
    { ...reward, accumulated_performance },
    { list: [], is_accumulated_performance },
  )
  expect(lines.累计总业绩).toEqual(text && { text, tone: 'good' })
})

it('titles the page as the mall does and lists the rewards of each state', async () => {
  answer(achievementApi.infoList, () => ({
    nickname: '周启航',
    user_id: 77,
    settlement_cycle: '每月',
    all_income: '8',
    frontend_setting: { title: '渠道奖励' },
  }))
  const app = await openApp(`${index}?type=achievementb`, { as: 'promoter' })
  expect(app.text).toMatch(/渠道奖励.*结算周期: 每月 未结算 0元 已结算 0元 总计 8.00元/)
  await app.tap('待结算')
  await app.tap('已结算', 1)
  expect(app.mall.callsOf(achievementApi.rewardList).map(({ query }) => query.type)).toEqual(['0', '2', '1'])
})

it('pays by the second scheme too, also when its summary is refused', async () => {
  const app = await openApp('/plugins/public/promotion/index', { as: 'promoter' })
  await app.tap('收入来源')
  app.mall.refuseNext(achievementBApi.infoList, '系统繁忙')
  await app.tap('业绩奖励B')
  expect(app.text).toContain('系统繁忙')
  expect(app.text).toContain('本期总业绩')
})

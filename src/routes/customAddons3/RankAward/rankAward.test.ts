/*
 * Checks the award page in an app with a simulated mall, and `isPending` on its own. The two kinds
 * of member matter throughout: the promoter has the state 预收益 and the shopper has not, which moves
 * the status numbers by one.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { rankAwardApi } from './api'
import { isPending } from './settlementStates'

const route = '/customAddons3/RankAward/index'

it.each([
  ['promoter', '已结算', '2'],
  ['shopper', '已结算', '1'],
] as const)('asks for a %s’s awards by the place of their state', async (as, state, status) => {
  const app = await openApp(route, { as })
  await app.tap('奖励明细')
  expect(app.has('预收益')).toBe(as === 'promoter')
  // The name also occurs outside the filter, so the tap needs a position. Three occurrences split
  // the text into four parts, which makes it 1.
  await app.tap(state, app.text.split(state).length - 3)
  expect(app.mall.callsOf(rankAwardApi.getAwardLogList).at(-1)?.query.status).toBe(status)
  expect(app.text).not.toMatch(/注：|剩余时间/)
})

it('offers no states while nobody knows which there are, and asks for the awards all the same', async () => {
  // The app starts on another page so that the refusal is in place before the award page asks for
  // its summary.
  const app = await openApp('/pages/index/index', { as: 'promoter' })
  app.mall.refuseNext(rankAwardApi.getUserInfo, '统计中')
  await app.open(route)
  await app.tap('奖励明细')
  expect(app.text).not.toContain('待结算(')
  await app.tap('统计中，点击重试')
  expect(app.text).toContain('待结算(')
  // One call in all: the awards were asked for without a summary, and loading that again does not
  // repeat them.
  expect(app.mall.callsOf(rankAwardApi.getAwardLogList).map(({ query }) => query.status)).toEqual(['0'])
})

it('names the order of an award, also where a position has collected it', async () => {
  const app = await openApp(route, { as: 'shopper' })
  await app.tap('奖励明细')
  expect(app.text).toMatch(/领奖点位： 点位1 订单编号： PB\d+ 下单时间： 2026/)
})

it('narrows the summary to some days, until they are cleared', async () => {
  const app = await openApp(route, { as: 'shopper' })
  const dates = () => app.mall.callsOf(rankAwardApi.getUserInfo).map(({ query }) => query.date)
  await app.tap('开始日期')
  // Two taps on the same day make it both start and end of the period.
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  await app.tap('清空')
  expect(dates()).toEqual([undefined, '2027-01-01,2027-01-01', undefined])
})

// An `expect_award` of 0 still counts as present, so that state 1 alone is pending there, whatever
// the award's own `settle_status`. Without the field, states 0 and 1 are pending unless
// `settle_status` is 0.
it.each([
  [{ expect_award: 0 }, 0, 1, false],
  [{ expect_award: 0 }, 1, 0, true],
  [{ expect_award: 0 }, 2, 1, false],
  [{}, 0, 1, true],
  [{}, 0, 0, false],
  [{}, 1, 2, true],
  [{}, 2, 2, false],
])(
  'with %j, in state %i, an award settled as %i is pending: %s',
  (summary, state, settle_status, pending) => {
    expect(isPending({ settle_status }, state, summary)).toBe(pending)
  },
)

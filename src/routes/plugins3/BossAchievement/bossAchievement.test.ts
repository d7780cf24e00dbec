import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { bossAchievementApi } from './api'

it.each([
  [25, ['1', '2', '3']],
  [20, ['1', '2']],
  [0, ['1']],
])('loads the next of %i months with each pull, down to the last page', async (count, asked) => {
  answer(bossAchievementApi.index, ({ page }) => {
    const from = (Number(page) - 1) * 10
    const rows = Array.from({ length: Math.min(10, count - from) }, (_, index) => ({
      id: from + index + 1,
      month: `第${from + index + 1}月`,
      standard_money: 100,
      achievement: 0,
      settlement_num: 0,
      settlement_money: 0,
      bonus: 0,
      is_settlement: index % 2,
    }))
    return {
      user_id: 77,
      nickname: '周启航',
      commission: 5,
      achievement: 6,
      standard_money: 7,
      list: { list: rows },
      count,
      page_size: 10,
      page: Number(page),
    }
  })
  const app = await openApp('/plugins3/BossAchievement/index', { as: 'promoter' })
  expect(app.text).toContain('累计分红 5元 当月业绩 6元 考核要求 7元')
  for (let pull = 0; pull < 4; pull += 1) await app.pullDown()
  expect(app.mall.callsOf(bossAchievementApi.index).map(({ query }) => query.page)).toEqual(asked)
  expect(app.has('暂无数据')).toBe(!count)
  if (count) expect(app.text).toMatch(new RegExp(`第1月 .*到账金额 0 元 是否结算 未结算.* 第${count}月`))
})

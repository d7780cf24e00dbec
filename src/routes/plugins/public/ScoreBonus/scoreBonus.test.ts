import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { scoreBonusApi, type ScoreBonusState } from './api'

const route = '/plugins/public/ScoreBonus/index'

it.each<[Partial<ScoreBonusState>, string[]]>([
  [{ settle_method: 0 }, ['本期待结算', '50/200 (达标可瓜分奖池)']],
  [{ settle_method: 1 }, ['本期待结算', '个人权重']],
  [{ settle_method: 1, is_hidden_bonus: true }, ['个人权重']],
])('shows with %j only %j', async (fields, shown) => {
  answer(scoreBonusApi.state, () => ({
    title: '积分分红',
    nickname: '林小满',
    user_id: 101,
    settle_date: '2027-01-05',
    is_hidden_bonus: false,
    settle_bonus: 8,
    bonus_pool: 90,
    settle_method: 0,
    score: 50,
    target_score: 200,
    weight: 3,
    over_settle_bonus: 1,
    over_settle_bonus_total: 2,
    ...fields,
  }))
  const app = await openApp(route, { as: 'shopper' })
  const parts = ['本期待结算', '50/200 (达标可瓜分奖池)', '个人权重']
  expect(parts.filter((part) => app.text.includes(part))).toEqual(shown)
})

it('narrows the records by cycle', async () => {
  const app = await openApp(route, { as: 'shopper' })
  expect(app.text).toContain('(每周)')
  await app.tap('全部周期')
  await app.tap('每月')
  await app.tap('确认')
  expect(app.mall.callsOf(scoreBonusApi.logs).at(-1)?.query).toMatchObject({ page: '1', settle_circle: '3' })
  expect(app.text).toContain('(每月)')
  expect(app.text).not.toContain('(每周)')
})

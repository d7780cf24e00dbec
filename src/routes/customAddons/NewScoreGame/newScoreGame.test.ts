import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { gameStandingApi } from './api'

it('opens the accounts that the mall names', async () => {
  answer(gameStandingApi.standing, () => ({
    increment_arr: [
      {
        name: '积分',
        value: '12',
        route: '/customAddons/NewScoreGame/goldenBeanPoints/index?home_type=score',
      },
    ],
    role_arr: ['享分红-合伙人-一级', '到店九折'],
  }))
  const app = await openApp('/customAddons/NewScoreGame/pointsWinProfits', { as: 'shopper' })
  expect(app.text).toContain('用户等级 合伙人 享分红 到店九折 积分明细 积分 12')
  await app.tap('点击进入')
  expect([app.route, app.query]).toEqual([
    '/customAddons/NewScoreGame/goldenBeanPoints/index',
    { home_type: 'score' },
  ])
})

it.each([
  [{ is_score_transfer: 1, is_score_balance: 0 }, '提现 提现明细 转赠 已结算'],
  [{ is_score_transfer: 0, is_score_balance: 1 }, '提现 提现明细 转余额 已结算'],
  [{}, '提现 提现明细 已结算'],
])('offers with %j "%s"', async (switches, tiles) => {
  answer(mallApi.assets.currency.totalData, () => ({ score: 5, ...switches }))
  const app = await openApp('/customAddons/NewScoreGame/goldenBeanPoints/index', { as: 'shopper' })
  expect(app.text).toContain(tiles)
})

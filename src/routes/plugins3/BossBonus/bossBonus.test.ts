import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { bossBonusApi, FreezeState } from './api'

const index = '/plugins3/BossBonus/index'

it.each([
  ['none', false, false],
  ['frozen', false, true],
  ['released', true, false],
] as const)(
  'with %s income marks the target as reached: %s, and tells what is frozen: %s',
  async (state, isReached, isTold) => {
    answer(bossBonusApi.centre, () => ({
      nickname: '周启航',
      id: 77,
      income: { unsettled_income: '待入账' },
      unsettled_income: '9.00',
      is_freeze_fund: FreezeState[state],
      freeze_fund: '30.00',
      freeze_fund_data: { differ_num: 2, level_name: '金牌股东', level_num: 5, frozen_scale: 10 },
      percentage: 60,
    }))
    const app = await openApp(index, { as: 'promoter' })
    expect(app.text).toContain('待入账 9.00元')
    expect(app.has('已达标')).toBe(isReached)
    expect(app.text.includes('已冻结：30.00元 60% 差2个金牌股东解冻')).toBe(isTold)
    expect(app.has('每单冻结10%收益,渠道人数达到金牌股东5个可全部解冻')).toBe(isTold)
  },
)

it('leads to the rights of the levels and to the customers, under who has brought the member', async () => {
  answer(bossBonusApi.inviter, () => ({ parent_data: { nickname: '山野来信' } }))
  const app = await openApp(index, { as: 'promoter' })
  await app.tap('权益中心')
  expect(app.text).toContain('高级分红股东')
  await app.back()
  await app.tap('我的客户')
  expect(app.text).toMatch(/推荐人：山野来信 直接客户/)
  await app.tap('间接客户')
  expect(app.mall.callsOf(bossBonusApi.clients).map(({ query }) => query.level)).toEqual(['1', '2'])
})

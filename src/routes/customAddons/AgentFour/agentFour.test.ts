import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { agentFourApi } from './api'

it('lists the rewards of each state, and writes sums that the mall leaves out as nothing', async () => {
  answer(agentFourApi.summary, () => ({ all_income: '12.50' }))
  const app = await openApp('/customAddons/AgentFour/index?type=AchievementB', { as: 'promoter' })
  expect(app.text).toMatch(/业绩奖励B.*未结算 0元 已结算 0元 总计 12.50元/)
  await app.tap('待结算')
  expect(app.text).not.toMatch(/元 奖励比例.*已结算 当月业绩/)
  await app.tap('已结算', 1)
  expect(app.mall.callsOf(agentFourApi.rewards).map(({ query }) => query.type)).toEqual(['0', '2', '1'])
})

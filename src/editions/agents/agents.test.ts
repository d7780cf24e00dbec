/*
 * Opens the centre of each agent programme in the whole app and checks that its amounts, lists and
 * rights page come from that programme's own entry in `agentProgrammes`.
 */
import { expect, it } from 'vitest'
import { CommissionList } from '@/utils/api/records/promotion'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { agentProgrammes } from './agentProgrammes'

it.each([
  ['/plugins3/agent/index', agentProgrammes.agent, '城市代理'],
  ['/plugins3/AgentBase/index', agentProgrammes.base, '高级代理'],
  ['/plugins7/AgentDividend/index', agentProgrammes.dividend, '高级分红代理'],
  ['/plugins4/AgentBonus/index', agentProgrammes.bonus, '总代理'],
])(
  '%s lists what its own mall server pays, and leads to the rights of its levels',
  async (route, { api, rights }, level) => {
    const app = await openApp(route, { as: 'promoter' })
    expect(app.text).toContain(level)
    // Only what isn't settled comes back in parts.
    expect(app.text).toMatch(/待返金额 [\d.]+元 已返金额 [\d.]+元/)
    await app.tap('已结算')
    // The settled list has no split amounts, so the words vanish once the list has changed.
    expect(app.text).not.toContain('待返金额')
    await app.tap('总收益')
    // Two requests for three taps' worth of lists: "总收益" chooses no list and asks for nothing.
    expect(app.mall.callsOf(api.commissions).map(({ query }) => Number(query.list_type))).toEqual([
      CommissionList.unsettled,
      CommissionList.settled,
    ])
    await app.tap('权益中心')
    // `route` is compared without the query that some `rights` addresses carry, such as
    // `?type=agent`.
    expect(app.route).toBe(rights.split('?')[0])
    expect(app.text).toContain(level)
  },
)

// With an empty nickname, the programme's `level_name` has to stand in.
it('shows agents without a name at the level of the programme, not of the mall', async () => {
  answer(agentProgrammes.agent.api.info, () => ({
    avatar_url: '',
    nickname: '',
    user_id: 77,
    level_name: '城市代理',
    accountList: [],
  }))
  const app = await openApp('/plugins3/agent/index', { as: 'promoter' })
  expect([app.has('城市代理'), app.has('钻石会员')]).toEqual([true, false])
})

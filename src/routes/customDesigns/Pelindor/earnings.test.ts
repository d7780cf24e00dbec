import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { earningsApi } from './earningsApi'

it.each([
  ['', earningsApi.stores, { type: 'command_store', store_id: '301', agent_id: '0' }],
  ['role=agent', earningsApi.agentStores, { type: 'agent', store_id: '0', agent_id: '301' }],
  ['type=city', earningsApi.agents, { type: 'command_agent', store_id: '0', agent_id: '402' }],
  ['type=city&role=agent', earningsApi.agents, { type: 'agent', store_id: '0', agent_id: '402' }],
])('lists who is below a member, and what each has brought: %s', async (query, list, sent) => {
  const app = await openApp(`/customDesigns/Pelindor/earningsCentre?${query}`, { as: 'shopper' })
  expect(app.mall.callsOf(list)).toHaveLength(1)
  await app.tap('查看收益')
  expect(app.mall.callsOf(earningsApi.log)[0]?.query).toMatchObject({ ...sent, commission_status: '-1' })
})

it('leaves the earnings of somebody whom the mall refuses', async () => {
  const app = await openApp('/customDesigns/Pelindor/pension', { as: 'shopper' })
  app.mall.refuseNext(earningsApi.summary, '您还不是代理')
  await app.open('/customDesigns/Pelindor/earningsShare', { type: 'agent' })
  expect(app.text).toContain('您还不是代理')
  await app.wait(1100)
  expect(app.route).toBe('/customDesigns/Pelindor/pension')
})

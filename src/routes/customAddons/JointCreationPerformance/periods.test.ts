import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { jointPerformanceApi } from './api'

const period = { id: 8, cid: 9, static_time: 0, first_achievement: 11, second_achievement: 22 }

it.each([
  ['间接业绩', { id: '8', cid: '9', type: '2', page: '1', size: '10' }],
  ['二代业绩', { id: '8', cid: '9', type: '3', page: '1', size: '10' }],
])('shows whose performance %s is', async (title, query) => {
  answer(jointPerformanceApi.periods, () => ({ list: [{ ...period, status: 0 }] }))
  const app = await openApp('/customAddons/JointCreationPerformance/index', { as: 'promoter' })
  await app.tap(title)
  expect(app.text).toMatch(new RegExp(`^ ?${title}`))
  expect(app.mall.callsOf(jointPerformanceApi.members)[0]?.query).toEqual(query)
})

it('shows every period of a cycle', async () => {
  const periods = [8, 9].map((cid) => ({ ...period, cid, first_achievement: cid * 100, status: 0 }))
  answer(jointPerformanceApi.periods, () => ({ list: periods }))
  const app = await openApp('/customAddons/JointCreationPerformance/index', { as: 'promoter' })
  expect(app.text).toMatch(/800.*900/)
})

it.each([{ is_hidden: 1 }, {}])('keeps the second generation to itself with %j', async (summary) => {
  answer(jointPerformanceApi.summary, () => summary)
  const app = await openApp('/customAddons/JointCreationPerformance/index', { as: 'promoter' })
  expect(app.text).toContain('间接业绩')
  expect(app.text).not.toContain('二代业绩')
})

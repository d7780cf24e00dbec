import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { jointPerformanceApi } from './api'

const period = { id: 8, cid: 9, static_time: 0, first_achievement: 11, second_achievement: 22 }

it.each([
  ['间接业绩', '11 >', { id: '8', cid: '9', type: '2', page: '1', size: '10' }],
  ['二代业绩', '22 >', { id: '8', cid: '9', type: '3', page: '1', size: '10' }],
])('shows whose performance %s is', async (title, figure, query) => {
  answer(jointPerformanceApi.periods, () => ({ list: [{ ...period, status: 0 }] }))
  const app = await openApp('/customAddons/JointCreationPerformance/index', { as: 'promoter' })
  await app.tap(figure)
  expect(app.text).toMatch(new RegExp(`^ ?${title}`))
  expect(app.mall.callsOf(jointPerformanceApi.members)[0]?.query).toEqual(query)
})

it.each([{ is_hidden: 1 }, {}])('keeps the second generation to itself with %j', async (summary) => {
  answer(jointPerformanceApi.summary, () => summary)
  const app = await openApp('/customAddons/JointCreationPerformance/index', { as: 'promoter' })
  expect(app.text).toContain('间接业绩')
  expect(app.text).not.toContain('二代业绩')
})

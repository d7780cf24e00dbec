/*
 * Opens the regional assessment page on prepared replies and reads its text, first for three
 * states of the assessment, then for a refusal.
 */
import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { regionalAssessmentApi } from './api'

const route = '/customAddons/RegionalAssessment/index'
const figures = { exemption_period: '三个月', new_direct_count: 8, direct_performance: '900.00' }

// Numbers and booleans are mixed because the reply may hold either. In the last case the closing
// `$` makes sure that nothing follows the empty notice, although `is_qualified` is 1.
it.each([
  [{ is_assessment: 1, is_qualified: 1 }, /考核中 免考核期 三个月 .*已达标 .*当前新增会员等级用户 8 /],
  [{ is_assessment: true, is_qualified: false }, /考核中 .*未达标/],
  [{ is_assessment: 0, is_qualified: 1 }, /代理区域： 暂无数据 $/],
])('tells with %j how the region is assessed', async (state, shown) => {
  answer(regionalAssessmentApi.index, () => ({
    agent_info: { level_text: '2' },
    assessment: { ...figures, ...state },
  }))
  const app = await openApp(route, { as: 'promoter' })
  expect(app.text).toMatch(shown)
})

it('tells who has no region why, and goes back', async () => {
  answer(regionalAssessmentApi.index, () => refuse('您还不是区域代理'))
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(route)
  // The refusal has to be readable while the page is still open; the way back follows within the
  // next 1500 ms.
  expect([app.route, app.has('您还不是区域代理')]).toEqual([route, true])
  await app.wait(1500)
  expect(app.route).toBe('/pages/user/index')
})

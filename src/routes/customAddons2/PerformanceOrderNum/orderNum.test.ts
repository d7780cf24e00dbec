/*
 * Checks that the count is shown while the add-on is on, and that otherwise a notice leads back to
 * the page before.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { performanceOrderNumApi } from './api'

it.each([
  [{ performance: 12 }, '总计业绩单数 12', '/customAddons2/PerformanceOrderNum/index'],
  [{ is_enable: 0, performance: 12 }, '插件未开启', '/pages/user/index'],
  [{ is_enable: '', performance: 12 } as const, '插件未开启', '/pages/user/index'],
])('with %j shows "%s"', async (reply, words, route) => {
  answer(performanceOrderNumApi.detail, () => reply)
  const app = await openApp('/pages/user/index', { as: 'promoter' })
  await app.open('/customAddons2/PerformanceOrderNum/index')
  expect(app.text).toContain(words)
  // Long enough for the notice to close the page; an open page must still be there.
  await app.wait(1600)
  expect(app.route).toBe(route)
})

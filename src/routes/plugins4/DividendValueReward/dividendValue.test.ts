/*
 * Moves from all rewards to the pending ones, then opens the page for a member without any.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { dividendValueApi } from './api'

it('shows what has added to the dividend value by its state, and says when nothing has', async () => {
  const page = '/plugins4/DividendValueReward/index'
  const app = await openApp(page, { as: 'shopper' })
  await app.tap('待结算')
  // The statuses arrive as text: '0' from opening the page, '2' from the tab 待结算.
  expect(app.mall.callsOf(dividendValueApi.rewards).map(({ query }) => query.status)).toEqual(['0', '2'])
  expect(app.text).toMatch(/总分红值 [\d.]+ .*奖励：好友消费 .* \+[\d.]+ 说明：/)
  expect((await openApp(page, { as: 'newcomer' })).text).toContain('暂无明细')
})

/*
 * Checks that the tab decides which list is requested: the referral rewards at first, then
 * commissions by type, and no rewards at all without tabs.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { fastModeApi } from './api'

const route = '/plugins4/FastMode/index'

it('lists the rewards for referrals and, on other tabs, the commissions of their type', async () => {
  const app = await openApp(route, { as: 'promoter' })
  expect(app.text).toMatch(/直推人数 \d+人 奖励比例 \d%/)
  await app.tap('管理佣金')
  expect(app.text).toMatch(/奖励佣金 [\d.]+ 奖励时间 .* 奖励说明/)
  // The rows of the first tab have to be gone, not just followed by others.
  expect(app.has('直推人数')).toBe(false)
  expect(app.mall.callsOf(fastModeApi.commissions)[0]?.query).toMatchObject({ type: '2', page: '1' })
})

it('has neither records nor a word about them without tabs', async () => {
  answer(fastModeApi.centre, () => ({
    nickname: '周启航',
    expired_day: 3,
    settlement_time: '明天',
    tabs: [],
  }))
  const app = await openApp(route, { as: 'promoter' })
  // The pattern ends with the page's text, so no notice of an empty list may follow the settlement
  // time.
  expect(app.text).toMatch(/结算时间：明天\s*$/)
  expect(app.mall.callsOf(fastModeApi.rewards)).toEqual([])
})

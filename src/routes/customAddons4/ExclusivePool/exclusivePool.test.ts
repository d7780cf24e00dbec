import { expect, it } from 'vitest'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { exclusivePoolApi } from './api'

it('lists cycles by their state, and starts each tab with all', async () => {
  const app = await openApp('/customAddons4/ExclusivePool/index', { as: 'shopper' })
  expect(app.text).toMatch(/个人专属池 排名 12 .*还差 16 服务分/)
  await app.tap('已结算')
  expect(app.text).toMatch(/已结算 奖励时间/)
  expect(app.text.match(/未结算/g)).toHaveLength(1)
  await app.tap('服务分明细')
  await app.tap('周期明细')
  expect(app.mall.callsOf(exclusivePoolApi.cycles).map(({ query }) => query)).toEqual([
    { page: '1', settlement_status: '0' },
    { page: '1', settlement_status: '2' },
    { page: '1', settlement_status: '0' },
  ])
})

it('reads states that the mall sends as text', async () => {
  const texts = coreApi('exclusive-pool/v1/default', { summary: get('index'), scores: get('log-list') })
  answer(texts.summary, () => ({ type: '1', individual_text: '个人池', from_reward: '0' }))
  answer(texts.scores, () => ({ list: [{ is_settlement: '0', service_charge: 3 }] }))
  const app = await openApp('/customAddons4/ExclusivePool/index', { as: 'shopper' })
  await app.tap('服务分明细')
  expect(app.text).toMatch(/个人池 排名 .*所属周期： 未结算 3/)
  expect(app.text).not.toContain('还差')
})

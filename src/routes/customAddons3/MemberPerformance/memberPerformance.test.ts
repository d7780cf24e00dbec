import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { memberPerformanceApi } from './api'

it('lists rewards by their state, also while the totals are missing', async () => {
  const mall = new Mall()
  mall.refuseNext(memberPerformanceApi.getUserData, '系统繁忙')
  const app = await openApp('/customAddons3/MemberPerformance/index', { as: 'shopper', mall })
  expect(app.text).toMatch(/总计 -- 未结算 -- 已结算 --/)
  await app.tap('未结算', 1)
  await app.tap('已结算', 1)
  expect(mall.callsOf(memberPerformanceApi.getAwardLog).map(({ query }) => query)).toEqual([
    { page: '1', limit: '5' },
    { page: '1', limit: '5', is_settlement: '0' },
    { page: '1', limit: '5', is_settlement: '1' },
  ])
})

it('finds who has contributed, and says what who has left brings', async () => {
  const app = await openApp('/customAddons3/MemberPerformance/groupList?id=50', { as: 'shopper' })
  expect(app.text).toContain('直推用户 3')
  await app.type('请输入用户ID/昵称/手机号', '阿树')
  answer(memberPerformanceApi.getChildAwardLog, ({ keyword }) => ({
    list: [{ is_detach: 1, achievement_sum: `${keyword} 5` }],
    row_count: 1,
  }))
  await app.tap('搜索')
  expect(app.text).toMatch(/直推用户 1 贡献奖励 阿树 5/)
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { boleRewardApi } from './api'

const { getCapitalList, getCapitalLog, getCapitalOrder, getTeamAchievement } = boleRewardApi

it('leads from a talent to their weeks, and on to the orders that counted', async () => {
  const app = await openApp('/customAddons2/BoleReward/index', { as: 'shopper' })
  await app.tap('查看明细')
  await app.tap('查看业绩详情', 1)
  expect(app.text).toMatch(/订单编号：PB\d+ .*业绩类型 团队业绩/)
  const asked = [getCapitalList, getCapitalLog, getCapitalOrder].map(
    (call) => app.mall.callsOf(call)[0]?.query,
  )
  expect(asked).toEqual([
    { page: '1', limit: '5' },
    { page: '1', limit: '5', id: '206' },
    { page: '1', limit: '5', id: '20651' },
  ])
})

it('finds friends of a talent by what is typed, in both tabs', async () => {
  const app = await openApp('/customAddons2/BoleReward/groupList?userId=206', { as: 'shopper' })
  expect(app.text).toMatch(/直推用户\(2\) 间推用户\(0\) .*手机号：13906122244/)
  await app.type('请输入用户ID/昵称/手机号', '204')
  await app.tap('搜索')
  await app.type('请输入用户ID/昵称/手机号', '216')
  await app.tap('间推用户(0)')
  const asked = app.mall.callsOf(getTeamAchievement).map(({ query }) => [query.type, query.keyword])
  expect(asked).toEqual([
    ['1', ''],
    ['1', '204'],
    ['2', '216'],
  ])
})

it('calls no order settled of which the mall tells nothing, and shows weeks without dates', async () => {
  answer(getCapitalOrder, () => ({ list: [{ status: null as never, type: 1 }] }))
  const orders = await openApp('/customAddons2/BoleReward/rewardDetail', { as: 'shopper' })
  expect(orders.text).toMatch(/订单编号： 未结算 订单金额 订单业绩 0 业绩类型 个人业绩/)
  expect(orders.mall.callsOf(getCapitalOrder)[0]?.query.id).toBe('0')
  answer(getCapitalLog, () => ({ list: [{ id: 1, is_complete: 0, reward_money: '5' }] }))
  const weeks = await openApp('/customAddons2/BoleReward/rewardInfo', { as: 'shopper' })
  expect(weeks.text).toMatch(/ - 未达标 0 总业绩 .*发放伯乐奖励 ¥5/)
})

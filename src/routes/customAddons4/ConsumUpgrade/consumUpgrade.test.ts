import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { consumUpgradeApi } from './api'

const index = '/customAddons4/ConsumUpgrade/index'
const { getUserInfo, getList } = consumUpgradeApi

it('asks for the total again with each market and state, and keeps the one it has where that fails', async () => {
  const app = await openApp(index, { as: 'shopper' })
  expect(app.mall.callsOf(getUserInfo)).toHaveLength(1)
  app.mall.refuseNext(getUserInfo, '系统繁忙')
  await app.tap('一级市场')
  expect(app.text).toMatch(/累计升级值 \d.*系统繁忙/)
  await app.tap('待统计(4)')
  expect(app.mall.callsOf(getUserInfo).map(({ query }) => query)).toEqual([{}, {}, {}])
  expect(app.mall.callsOf(getList).map(({ query }) => query)).toEqual([
    { page: '1', limit: '5', tab: '1', statistics_status: '1' },
    { page: '1', limit: '5', tab: '2', statistics_status: '1' },
    { page: '1', limit: '5', tab: '2', statistics_status: '0' },
  ])
})

it('has one list where orders are counted at once', async () => {
  answer(getUserInfo, () => ({ statistics_type: 1, frontend_names: { self: '本人' } }))
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toMatch(/消费升级 .*当前会员总计算数量 0 本人 一级市场 .*累计计算数量 \d/)
  expect(app.mall.callsOf(getList)[0]?.query).toEqual({ page: '1', limit: '5', tab: '1' })
})

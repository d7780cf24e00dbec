import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { agentGratitudeApi } from './api'

const route = '/customAddons/AgentGratitude/index'

it('shows what an order has brought in, however little the mall tells of it', async () => {
  answer(agentGratitudeApi.incomes, () => ({
    list: [{ created_at: 0 }, { created_at: 1_798_000_000, user: { nickname: '阿树' }, money: '3.20' }],
  }))
  const app = await openApp(route, { as: 'promoter' })
  expect(app.text).toMatch(
    /未结算 商品名称 - 商品金额 0元 订单收入 0元 订单编号 收入类型 阿树 ID：-- .*3.20元.*下单时间： 2026/,
  )
})

it.each([{ is_enable: 0 }, null])('turns away who has no part in it, told by %j', async (standing) => {
  answer(agentGratitudeApi.info, () => standing)
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open(route)
  expect([app.has('暂无权限'), app.has('已结算')]).toEqual([true, false])
  await app.tap('确定')
  expect(app.route).toBe('/pages/user/index')
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { rewardStatisticsApi } from './api'

const index = '/customAddons4/RewardStatistics/index'

it('opens the orders of a reward, or what each of them brings', async () => {
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toContain('预结算(2)')
  await app.tap('关联订单：4条')
  expect(app.route).toBe('/customAddons4/RewardStatistics/relatedOrders')
  await app.back()
  expect(app.route).toBe(index)
  await app.tap('已结算')
  expect(app.text).not.toContain('关联订单')
  await app.tap('好友拼单返利')
  expect(app.query).toEqual({ current: '1', rId: '1' })
  expect(app.text).toMatch(/订单编号：.*下单时间.*获得奖励/)
  await app.tap('获得奖励')
  expect(app.text).toMatch(/获得优惠券 .*满100减10元券 x2/)
})

it('shows each part of a reward, also where two have one name', async () => {
  answer(rewardStatisticsApi.getUnSettlementList, () => ({
    list: [
      { id: 1, title: '返利', summary: ['满减券', '折扣券'].map((value) => ({ name: '优惠券', value })) },
    ],
  }))
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toMatch(/满减券 优惠券 折扣券 优惠券/)
})

it('leaves out rewards of nothing, but not coupons that are still to be chosen', async () => {
  answer(rewardStatisticsApi.getUnSettlementOrderList, () => ({
    list: [{ summary: { commission: 0, integral: 0, coupon: [], total_coupon_num: 3 } }],
  }))
  const app = await openApp('/customAddons4/RewardStatistics/RewardDetails', { as: 'shopper' })
  expect(app.text).toMatch(/奖励资产 优惠券 3张 没有更多了/)
})

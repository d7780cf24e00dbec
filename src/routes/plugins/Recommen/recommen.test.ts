import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { recommenApi, type RewardTier } from './api'
import { tiersOfCard } from './rewardTexts'

const tiers = [1, 2, 3, 4, 5, 6].map((arrive_num): RewardTier => ({
  arrive_num,
  data: [
    { type: 'balance', data: '5.00' },
    { type: 'score', data: 20 },
    { type: 'coupon', data: [{ name: '新人', num: 2 }] },
  ],
}))

it.each([
  [1, 4, '新人优惠券2'],
  [2, 6, '奖励: 新人优惠券2张'],
])('a card of type %i shows %i tiers, with coupons as "%s"', (type, count, coupons) => {
  const shown = tiersOfCard(type, tiers)
  expect(shown).toHaveLength(count)
  expect(shown[0]).toEqual({
    demand: '活动要求:推荐1个新人',
    rewards: ['奖励: 5.00元', '奖励: 20积分', coupons],
  })
})

it('leads from the ranking over the activities to one of them', async () => {
  const app = await openApp('/plugins/Recommen/index', { as: 'shopper' })
  await app.tap('所有活动')
  expect(app.route).toBe('/plugins/Recommen/list')
  await app.tap('新春邀友季')
  expect(app.text).toMatch(/被推荐人奖励.*活动二维码/)
  await app.back()
  await app.tap('全年推荐计划')
  expect(app.text).toContain('推荐人奖励')
  expect(app.text).not.toContain('被推荐人奖励')
})

it('says that there is nothing when the reply has no activities at all', async () => {
  answer(recommenApi.activities, () => ({}) as never)
  const app = await openApp('/plugins/Recommen/list', { as: 'shopper' })
  expect(app.text).toContain('暂无数据')
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { consumptionRewardsApi } from './api'

it('lists rewarded orders by their status, and opens what one has gained', async () => {
  const app = await openApp('/customAddons/ConsumptionRewards/index', { as: 'shopper' })
  expect(app.text).toContain('推荐朋友下单或自行下单，能加速转换为金币哦！')
  await app.tap('确定')
  await app.tap('获取中')
  const sent = app.mall.callsOf(consumptionRewardsApi.orders).map(({ query }) => query.status)
  expect(sent).toEqual(['', '2'])
  await app.tap('总奖励：534，剩余奖励：473')
  expect(app.route).toBe('/customAddons/ConsumptionRewards/details')
})

it('names what has released points, where it is known', async () => {
  const gain = { price: 3, sign_time: '2027-01-01 10:00:00' }
  answer(consumptionRewardsApi.gains, () => ({
    list: [
      { ...gain, id: 1, type: 1 },
      { ...gain, id: 2, type: 2, order_user_id: 205, order_no: 'PB7' },
      { ...gain, id: 3, type: 9 },
    ],
    page_count: 1,
    score: 10,
    settle_score: 9,
  }))
  const { text } = await openApp('/customAddons/ConsumptionRewards/details?id=1', { as: 'shopper' })
  expect(text).toMatch(/已获取 9 待获取 10/)
  expect(text).toMatch(/签到 \+3\.00 .*下单加速 \+3\.00 来源： 用户（205）下单 订单编号： PB7/)
  expect(text.match(/\+3\.00/g)).toHaveLength(3)
  expect(text.match(/来源/g)).toHaveLength(1)
})

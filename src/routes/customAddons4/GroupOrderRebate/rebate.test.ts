import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { groupOrderRebateApi } from './api'

const index = '/customAddons4/GroupOrderRebate/index'
const { getUserData, getRuleList, getRewardList, getRewardDetail } = groupOrderRebateApi

it('counts goods that were bought by way of an activity towards its next reward', async () => {
  const app = await openApp(index, { as: 'shopper' })
  const counted = () => Number(/好物同享 已满足条件 奖励 20.00 当前进度 (\d)\/5/.exec(app.text)?.[1])
  const before = counted()
  await app.tap('指定商品')
  await app.tap('手工拉坯马克杯')
  await app.tap('立即购买')
  await app.tap('雾蓝')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await payFromBalance(app, '73.55')
  for (const page of ['/plugins/pages/goods/detail', '/customAddons4/GroupOrderRebate/goodsList', index]) {
    await app.back()
    expect(app.route).toBe(page)
  }
  expect(counted()).toBe((before + 1) % 5)
  expect(app.mall.callsOf(getUserData)).toHaveLength(2)
  expect(app.mall.callsOf(getRuleList).map(({ query }) => query.page)).toEqual(['1', '1'])
})

it('comes back from the orders of a reward to the rewards', async () => {
  const app = await openApp(index, { as: 'shopper' })
  await app.tap('奖励明细')
  await app.tap('查看详情')
  expect(app.text).toMatch(/订单编号 PB\d+ .*数量：\d .*商品实付款 ¥\d/)
  await app.back()
  expect(app.mall.callsOf(getRewardList)).toHaveLength(2)
  expect(app.mall.callsOf(getRuleList)).toHaveLength(1)
})

it('shows goods whose order has gone', async () => {
  answer(getRewardDetail, () => [{ goods: [{ cover_pic: '', goods_name: '茶' }] }])
  const app = await openApp('/customAddons4/GroupOrderRebate/orderDetail?id=5', { as: 'shopper' })
  expect(app.text).toMatch(/奖励详情 茶 数量：0 商品实付款 没有更多了/)
})

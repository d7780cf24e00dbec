import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { corvelloApi } from './api'

const names = { green_score_custom_name: '绿分', green_score: 1, voucher: 50 }

it('tells of converted green points without the order that brought them', async () => {
  const app = await openApp('/customAddons2/Corvello/greenPointsDetails/index', { as: 'shopper' })
  expect(app.text).toMatch(/绿色积分\+[\d.]+ 待结算 订单编号/)
  await app.tap('已转换')
  expect(app.text).toContain('转换为消费券')
  expect(app.text).not.toContain('订单编号')
})

it.each([
  [undefined, true],
  [1, true],
  [0, false],
  [false, false],
  ['', false],
] as const)('offers to withdraw coupons when the mall says %j: %j', async (can_withdraw, isOffered) => {
  answer(corvelloApi.account, () => ({ ...names, can_withdraw }))
  const app = await openApp('/customAddons2/Corvello/consumerCoupon/index', { as: 'shopper' })
  expect(app.has('立即提现')).toBe(isOffered)
  expect(app.has('提现记录')).toBe(true)
})

it('shows what a withdrawal has left', async () => {
  const app = await openApp('/customAddons2/Corvello/consumerCoupon/index', { as: 'shopper' })
  await app.tap('立即提现')
  expect(app.route).toBe('/plugins/pages/assets/withdraw/edit')
  answer(corvelloApi.account, () => names)
  await app.back()
  expect(app.text).toContain('可用消费券 50')
})

it('leaves the pool again when the mall says that there is none for this member', async () => {
  const app = await openApp('/pages/user/index', { as: 'newcomer' })
  await app.open('/customAddons2/Corvello/merchantAccelerationPool/index')
  expect(app.text).toContain('您还不是商家')
  await app.wait(1600)
  expect(app.route).toBe('/pages/user/index')
})

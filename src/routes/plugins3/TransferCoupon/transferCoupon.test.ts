import { expect, it } from 'vitest'
import { seededCopies } from '@mall/stock/money/coupons'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { transferCouponApi } from './api'

it('sends the coupon that the link names to the member on the screen', async () => {
  const app = await openApp(`/plugins3/TransferCoupon/index?id=${seededCopies.exchange}`, { as: 'shopper' })
  await app.tap('确认转送')
  expect(app.text).toContain('请选择转送会员')
  await app.type('请输入会员ID', '999')
  await app.wait(500)
  expect(app.text).toContain('暂未搜索到相关会员')
  await app.type('请输入会员ID', '')
  await app.wait(3000)
  expect(app.text).not.toContain('暂未搜索到相关会员')
  await app.type('请输入会员ID', String(demoPeople.promoter.user_id))
  await app.wait(500)
  await app.doubleTap('确认转送')
  expect(app.mall.callsOf(transferCouponApi.transfer).map(({ query }) => query)).toEqual([
    { user_coupon_ids: [seededCopies.exchange], receive_user_id: demoPeople.promoter.user_id },
  ])
  expect(app.text).not.toContain('正山小种兑换券')
})

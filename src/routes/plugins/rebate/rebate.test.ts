import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { rebateApi } from './api'
import { standardOf } from './records'

it.each([
  [1, 0, '已达标'],
  [1, 7, '已达标'],
  [0, 0, '未达标'],
  [0, undefined, '未达标'],
  [0, 7, '已失效'],
  [2, 0, '已失效'],
])('an order settled as %i with refund %s is %s', (order_settlement_status, refund_id, text) => {
  expect(standardOf({ order_settlement_status, refund_id }).text).toBe(text)
})

it('sells an activity’s goods as such, and skips entries without one', async () => {
  const goods = { id: 3, cover_pic: '', goods_name: '春茶', price: 12 }
  answer(rebateApi.index, () => ({
    addons_name: '有礼季',
    ad: [],
    list: { list: [{ goods: null }, { goods }] },
  }))
  const app = await openApp('/plugins/rebate/index', { as: 'shopper' })
  expect(app.text).toMatch(/有礼季 已参加活动 活动规则 春茶 ￥ 12 .00 没有更多了/)
  await app.tap('春茶')
  expect(app.query).toEqual({ proId: '3', marketing_type: 'Rebate' })
  await app.tap('立即购买')
  expect(app.text).toContain('数量')
})

it('shows what friends have ordered, narrowed by the tags that the mall gives', async () => {
  const app = await openApp('/plugins/rebate/activity', { as: 'shopper' })
  // The oldest purchase has had the time to bring something.
  await app.tap('推广下单数量', 3)
  await app.tap('未达标')
  const [all, open] = app.mall.callsOf(rebateApi.payNum)
  expect([all?.query.type, open?.query.type, open?.query.page]).toEqual(['', 'open', 1])
  expect(app.text).not.toContain('已达标 订单编号')
  await app.browserBack()
  await app.tap('奖励明细', 3)
  expect(app.text).toContain('好友下单奖励')
})

import { expect, it } from 'vitest'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance, payLate } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { electronCouponApi, type ElectronCouponRow } from './api'
import { couponRecord } from './couponRecord'

const owner = { id: 5, nickname: '持有人' }
const proper = { id: 6, nickname: '专属人' }
const kind = { pic: '', name: '茶饮券', is_give: 1 }
const coupon: ElectronCouponRow = {
  id: 1,
  e_coupon: kind,
  is_proper: 0,
  user: owner,
  receive_amount: '3',
  active_amount: 2,
}
const actions = {
  toActive: () => {},
  qrcodeCreate: () => {},
  showRules: () => {},
  giving: () => '/gift',
}

it.each([
  [-1, 1, coupon, { 总数量: 5, 待激活: 3, 已激活: 2 }, ['立即激活', '查看规则']],
  [0, 1, coupon, { 已激活: 2 }, ['去赠送', '核销码', '查看规则']],
  [0, 0, coupon, { 已激活: 2 }, ['核销码', '查看规则']],
  [0, 1, { ...coupon, e_coupon: { ...kind, is_give: 0 } }, { 已激活: 2 }, ['核销码', '查看规则']],
  [1, 1, coupon, { 已兑换: 0 }, undefined],
  [2, 1, coupon, { 已过期: 5 }, undefined],
])('counts coupons in list %i (giving allowed: %i)', (status, is_allow_deal, row, counts, buttons) => {
  const record = couponRecord(row, { status, is_allow_deal }, actions)
  expect(record.lines).toEqual(counts)
  expect(record.actions?.map(({ name }) => name)).toEqual(buttons)
})

it.each([
  [{ is_proper: 1, properUser: proper }, proper],
  [{ is_proper: 1 }, owner],
  [{ is_proper: 0, properUser: proper }, owner],
])('names the owner of %j', (fields, person) => {
  expect(
    couponRecord({ ...coupon, ...fields }, { status: 0, is_allow_deal: 1 }, actions).person,
  ).toMatchObject(person)
})

it('takes no money again for coupons whose payment came late', async () => {
  const app = await openApp('/plugins2/ElectronCoupon/index', { as: 'shopper' })
  await app.tap('立即激活')
  await app.tap('关闭')
  payLate(app)
  await app.tap('立即激活')
  await app.tap('查看')
  expect([app.has('收银台'), app.text.includes('手冲茶饮券')]).toEqual([false, false])
  expect(app.mall.callsOf(electronCouponApi.activate)).toHaveLength(1)
})

it('activates coupons once that is paid, and gives some of them to a friend', async () => {
  const app = await openApp('/plugins2/ElectronCoupon/index', { as: 'shopper' })
  await app.tap('立即激活')
  await payFromBalance(app, '3.00')
  expect(app.text).not.toContain('手冲茶饮券')
  await app.tap('已激活')
  await app.tap('去赠送')

  await app.type('请输入好友ID', '999')
  await app.wait(500)
  expect(app.text).toContain('用户不存在')
  await app.type('请输入好友ID', String(demoPeople.promoter.user_id))
  await app.wait(500)
  expect(app.text).toContain('昵称： 周启航')
  await app.type('请输入赠送数量', '0')
  expect(app.has('数量有误')).toBe(true)
  await app.type('赠送数量', '6')
  expect(app.text).toContain('电子券数量不足')
  await app.type('赠送数量', '5')
  expect([app.has('数量可用'), app.text.includes('此电子券数量5张')]).toEqual([true, true])
  await app.tap('确定')
  expect(app.text).toMatch(/是否确认赠送 昵称：周启航 好友ID：77 数量：5张/)
  await app.tap('确认')
  expect(app.mall.callsOf(electronCouponApi.give)).toHaveLength(1)
  await app.back()
  expect(app.text).not.toContain('手冲茶饮券')

  const friend = await openApp('/plugins2/ElectronCoupon/index?tabIndex=1', {
    as: 'promoter',
    mall: app.mall,
  })
  expect(friend.text).toMatch(/手冲茶饮券 已激活 5/)
})

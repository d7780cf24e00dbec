import { expect, it } from 'vitest'
import { groupDataApi } from '@/routes/customAddons/GroupData/api'
import { userAchievementApi } from '@/routes/plugins7/PerformanceStatistics/api'
import type { AnyEndpoint } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'

const groupPage = '/customAddons/GroupData/index'
const friend = { id: 5, nickname: '阿树', mobile: '13900000005', statics_data: { child_total_order_num: 3 } }
const asked = (mall: Mall, call: AnyEndpoint) => mall.callsOf(call).map(({ query }) => query)

it('keeps the chosen days from list to list, with what they have brought', async () => {
  const app = await openApp(groupPage, { as: 'promoter' })
  const today = { page: '1', startDate: '2027-01-01', endDate: '2027-01-01' }
  await app.tap('选择日期范围')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(asked(app.mall, groupDataApi.friends)).toEqual([{ page: '1', startDate: '', endDate: '' }, today])
  await app.tap('群组明细')
  expect(asked(app.mall, groupDataApi.orders)).toEqual([today])
  expect(app.text).toMatch(/47 群组订单数 13695.00 群组产品总额 .* 1 群组订单数/)
  expect(app.text).toMatch(/手机号：139\*{4}\d{4} 订单编号/)
})

it.each([
  [
    { is_show_first: 1, is_hide_mobile: 0 },
    /好友统计 成员 群组明细 .*阿树 ID：5 手机号：139\*{4}0005 3 订单/,
  ],
  [{ is_show_first: 1, is_hide_mobile: 1 }, /阿树 ID：5 手机号：13900000005 3 订单/],
  [{ is_show_first: 1 }, /阿树 ID：5 手机号：13900000005/],
  [{ is_show_first: 0 }, /群组订单业绩 成员 群组明细/],
])('with %j in the words of the mall', async (settings, shown) => {
  const custom_system = { group_statistics: '成员', group_order_num: '订单', my_fans: '' }
  answer(groupDataApi.summary, () => ({ ...settings, custom_system }))
  answer(groupDataApi.friends, () => ({ list: [friend] }))
  const app = await openApp(groupPage, { as: 'promoter' })
  expect(app.text).toMatch(shown)
  expect(app.text).toContain('我的粉丝')
  expect(app.mall.callsOf(groupDataApi.members)).toHaveLength(settings.is_show_first ? 0 : 1)
})

it('lets only the figures stand out that the mall marks', async () => {
  answer(groupDataApi.summary, () => ({
    reduce_color: 'rgb(1, 2, 3)',
    total_data: {
      team_goods_price_total: 7,
      is_show_team_goods_price_total_color: 1,
      team_pay_selling_price: 8,
    },
  }))
  const app = await openApp(groupPage, { as: 'promoter' })
  expect(app.find('7').style.color).toBe('rgb(1, 2, 3)')
  expect(app.find('8').style.color).toBe('')
})

it.each([
  [{ is_hide_parent: 0 }, true],
  [{ is_hide_parent: 1 }, false],
  [{}, false],
])('shows who has brought a member with %j: %s', async (user, isShown) => {
  answer(userAchievementApi.summary, () => ({ user }))
  const app = await openApp('/plugins7/PerformanceStatistics/index', { as: 'shopper' })
  expect(app.has('上级')).toBe(isShown)
  if (!isShown) return
  await app.tap('上级')
  expect(app.text).toContain('平台 ID：-- 手机号：-- 确认')
  await app.tap('确认')
  expect(app.has('确认')).toBe(false)
})

it('keeps what the days have brought where a later reply leaves it out', async () => {
  answer(groupDataApi.members, () => ({ list: [friend], page_count: 1 }))
  answer(groupDataApi.orders, ({ page }) => ({
    order_list: { list: [{ order_no: `A${page}`, pay_time: '', created_at: '' }], page_count: 2 },
    ...(Number(page) === 1 && { statistics_data: { child_total_order_num: 77 } }),
  }))
  const app = await openApp(groupPage, { as: 'promoter' })
  await app.tap('群组明细')
  await app.reachBottom()
  expect(app.text).toMatch(/77 群组订单数.*A2/)
  await app.tap('群组统计')
  expect(app.text).toContain('77 群组订单数')
})

it('leaves nothing of all time under days whose own figures got lost', async () => {
  const app = await openApp(groupPage, { as: 'promoter' })
  app.mall.refuseNext(groupDataApi.friends, '系统繁忙')
  await app.tap('选择日期范围')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.text).toContain('-- 群组订单数 -- 群组产品总额')
  await app.tap('点击重试')
  expect(app.text).not.toContain('-- 群组订单数')
})

it('lists the team also where its totals are refused', async () => {
  const mall = new Mall()
  mall.refuseNext(userAchievementApi.summary, '系统繁忙')
  const app = await openApp('/plugins7/PerformanceStatistics/index', { as: 'shopper', mall })
  expect(app.text).toMatch(/系统繁忙.*订单数量/)
})

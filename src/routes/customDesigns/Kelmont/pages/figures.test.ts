import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { sellerPayouts } from '@mall/stock/courses/sellerPayouts'
import type { StaffRole } from '@mall/stock/people/staff'
import { kelmontDataApi } from './dataApi'
import { statsOf } from './productAnalytics/stats'
import { commissionText } from './revenueCenter/commissionText'
import { kelmontScheduleApi } from './scheduleSetup/api'

const pages = '/customDesigns/Kelmont/pages'
const openAs = (staff: StaffRole, page: string) => openApp(`${pages}/${page}`, { as: 'shopper', staff })

it.each([
  [-5, '-5.00'],
  [0, '0'],
  [5, '+5.00'],
])('writes a commission of %d as %s', (change, text) => {
  expect(commissionText(change)).toBe(text)
})

it('shows each role its own figures, and none that the server left out', () => {
  expect(statsOf(4, { goods_num: 6 }).map(({ title, value }) => `${title} ${value}`)).toEqual([
    '销售额(元) ',
    '商品数 6',
    '课程数 ',
    '提成(元) ',
  ])
  expect(statsOf(5, { goods_num: 6 })).toEqual([])
})

it('asks for a lecturer’s ranking when it is opened, and forgets the search with the tab', async () => {
  const app = await openAs('kelmont', 'productAnalytics/productAnalytics')
  const asked = () => app.mall.callsOf(kelmontDataApi.getDataStatistics).at(-1)?.query
  await app.type('请输入商品名称', '小品壶')
  await app.tap('搜索')
  expect(asked()).toEqual({ keyword: '小品壶', type: 'company' })
  expect([app.has('手作紫砂小品壶'), app.has('正山小种 松烟香')]).toEqual([true, false])
  await app.tap('讲师产品')
  expect(asked()).toEqual({ type: 'lecture' })
  expect(app.mall.callsOf(kelmontDataApi.getLecturerProductDetail)).toEqual([])
  app.mall.refuseNext(kelmontDataApi.getLecturerProductDetail, '服务繁忙')
  await app.tap('许文清')
  expect(app.has('服务繁忙')).toBe(true)
  await app.tap('许文清')
  await app.tap('许文清')
  expect(app.has('正山小种 松烟香')).toBe(true)
})

it('lists the team by role', async () => {
  const app = await openAs('kelmont', 'teamPerformance/teamPerformance')
  await app.type('请输入姓名', '顾')
  await app.tap('搜索')
  await app.tap('讲师')
  const [last] = app.mall.callsOf(kelmontDataApi.getBranchTeamPerformance).slice(-1)
  expect(last?.query).toEqual({ page: '1', limit: '10', role_type: '4' })
  expect(app.has('陆知行')).toBe(true)
})

it('shows what was withdrawn among the records', async () => {
  const app = await openAs('kelmont', 'revenueCenter/revenueCenter')
  app.mall.of(sellerPayouts).ask({ group: 3, amount: 28_000, fee: 280, way: '银行卡' }, 128_000)
  await app.tap('提现')
  expect(app.text).toContain('最高可提现1000.00元')
  await app.back()
  await app.tap('提现记录')
  expect(app.text).toMatch(/提现金额：¥280\.00 .* 待审核/)
})

it('takes a first day where none has been set', async () => {
  answer(kelmontScheduleApi.month, () => null)
  const app = await openAs('kelmont-4', 'scheduleSetup/scheduleSetup')
  expect([app.has('添加'), app.has('保存')]).toEqual([true, true])
})

it('sets the times of a day, and leaves those of days gone by as they are', async () => {
  const app = await openAs('kelmont-4', 'scheduleSetup/scheduleSetup')
  await app.tap('添加')
  await app.tap('下一步')
  await app.tap('确认')
  expect(app.has('该时间段与已有时间段重叠')).toBe(true)
  await app.tap('删除09:00-11:30')
  expect([app.has('09:00 - 11:30'), app.has('13:00 - 18:00'), app.has('下一步')]).toEqual([
    false,
    true,
    false,
  ])
  await app.tap('保存')
  const [saved] = app.mall.callsOf(kelmontScheduleApi.save)
  expect(saved?.query).toMatchObject({ type: 1, is_all_day: 0, time_data: [{ start_time: '13:00' }] })
  await app.tap('上个月')
  expect([app.has('添加'), app.has('保存'), app.has('未设置时间')]).toEqual([false, false, true])
})

it('shows what was saved for a day though another was opened before the reply', async () => {
  const app = await openAs('kelmont-4', 'scheduleSetup/scheduleSetup')
  await app.tap('删除09:00-11:30')
  const release = app.mall.hold(kelmontScheduleApi.save)
  await app.tap('保存')
  await app.tap('28')
  // Nor does the day wait for the month to be loaded anew.
  const showMonth = app.mall.hold(kelmontScheduleApi.month)
  release()
  await app.settle()
  await app.tap('1')
  showMonth()
  await app.settle()
  expect([app.has('09:00 - 11:30'), app.has('13:00 - 18:00')]).toEqual([false, true])
})

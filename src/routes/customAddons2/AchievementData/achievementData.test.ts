import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { achievementDataApi, type AchievementDataInfo } from './api'

const index = '/customAddons2/AchievementData/index'
const { getUserData, getCapitalList } = achievementDataApi

it.each<[AchievementDataInfo, string]>([
  [{}, '0.00'],
  [{ person_achievement: 1.15, team_achievement: '2.3', small_area_achievement: 9 }, '3.45'],
  [{ person_achievement: 12.345 }, '12.34'],
  [{ person_achievement: '12.50' }, '12.5'],
  [{ team_achievement: 12 }, '12.00'],
])('adds up %j to %s', async (info, total) => {
  answer(getUserData, () => info)
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toContain(`总业绩 ${total} 个人业绩`)
})

it('leaves no figures of all time under days whose own were refused', async () => {
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).not.toContain('总业绩 --')
  app.mall.refuseNext(getUserData, '统计中')
  await app.tap('选择起始时间 - 选择结束时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.text).toContain('总业绩 --')
  await app.tap('统计中，点击重试')
  expect(app.text).not.toContain('总业绩 --')
})

it('asks for figures and rows of the same days, and for all once these are cleared', async () => {
  const app = await openApp(index, { as: 'shopper' })
  await app.tap('选择起始时间 - 选择结束时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  await app.tap('清除')
  const days = ['', '2027-01-01', ''].map((day) => ({ start: day, end: day }))
  expect(app.mall.callsOf(getUserData).map(({ query }) => query)).toEqual(days)
  expect(app.mall.callsOf(getCapitalList).map(({ query }) => query)).toEqual(
    days.map((range) => ({ page: '1', limit: '5', ...range })),
  )
})

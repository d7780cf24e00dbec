import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { pensionApi } from './api'

it('asks for a week, a day or days of the calendar, and keeps them for the next tab', async () => {
  const app = await openApp('/customDesigns/Pelindor/pension', { as: 'shopper' })
  await app.tap('今天')
  await app.tap('未结算', 1)
  await app.tap('自定义时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.mall.callsOf(pensionApi.log).map(({ query }) => [query.time, query.type])).toEqual([
    ['2026-12-25,2027-01-01', ''],
    ['2027-1-1', ''],
    ['2027-1-1', 'no_settle'],
    ['2027-01-01,2027-01-01', 'no_settle'],
  ])
})

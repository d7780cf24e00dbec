/*
 * Goes from the member's own bonuses, where 三星分红 must not appear, to the ledger of the whole pool,
 * where it must, and filters that by date.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { wholeBonusApi } from './api'

it('shows what a member got out of the pool, and all that it has paid between two days', async () => {
  const app = await openApp('/plugins3/WholeBonus/index', { as: 'promoter' })
  expect(app.text).toContain('分红类型 二星分红')
  expect(app.text).not.toContain('三星分红')
  await app.tap('奖金池明细')
  expect(app.text).toContain('三星分红')
  await app.tap('开始时间 至 结束时间')
  // Tapping the same day twice makes a range of one day, so both ends of the query are 2027-01-01.
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.mall.callsOf(wholeBonusApi.pool).at(-1)?.query).toMatchObject({
    start_date: '2027-01-01',
    end_date: '2027-01-01',
  })
  expect(app.text).toContain('没有更多了')
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { servebonusApi } from './api'

const centre = '/plugins/servebonus/index'

it('shows the running period beside the past ones only, and the member beside their shares', async () => {
  const app = await openApp(centre, { as: 'promoter' })
  expect(app.text).toContain('是否达加权平分业绩 是')
  expect(app.text).not.toContain('本期分红金额')
  await app.tap('补货业绩')
  expect(app.text).toMatch(/本期分红金额 期数 51 /)
  await app.tap('加权平分')
  expect(app.text).not.toContain('本期分红金额')
  expect(app.text).toMatch(/周启航 ID：77 .*时间范围 2026-12-2\d 至 2026-12-2\d/)
  await app.tap('所有粉丝')
  expect(app.route).toBe('/plugins/servebonus/fans')
})

it('tells nothing of a condition that the programme has not, nor of a period before there is one', async () => {
  answer(servebonusApi.info, () => ({
    nickname: '周启航',
    user_id: 77,
    avatar_url: '',
    level_name: '',
    accumulation_condition: 0,
    achievement_info: { total_price: 9, month_price: 9, last_month_price: 9, month_achievement: 0 },
  }))
  const app = await openApp(`${centre}?tabIndex=1`, { as: 'promoter' })
  expect(app.text).toContain('累计分红 0元')
  expect(app.text).not.toMatch(/总业绩|本期分红金额/)
})

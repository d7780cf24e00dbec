import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { allowanceApi } from './api'

it('starts another tab without the chosen days', async () => {
  answer(allowanceApi.allowances, () => ({ list: [{ product_time: 0, status: 2, commission: 1234.5 }] }))
  const app = await openApp('/customAddons2/AllowanceReward/index', { as: 'promoter' })
  expect(app.text).toContain('¥1,234.50 未结算')
  await app.tap('选择起始时间 — 选择结束时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  await app.tap('待结算')
  const day = '2027-01-01'
  expect(app.mall.callsOf(allowanceApi.allowances).map(({ query }) => query)).toEqual([
    { page: '1', status: '', start: '', end: '' },
    { page: '1', status: '', start: day, end: day },
    { page: '1', status: '0', start: '', end: '' },
  ])
})

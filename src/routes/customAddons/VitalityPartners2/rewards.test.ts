import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { cloudStockRewardApi } from './api'

const page = '/customAddons/VitalityPartners2/index'
const { equalLevel, priceDifference, lost } = cloudStockRewardApi

it.each([
  ['pending_level_reward', '平级奖', equalLevel, { active_name: 'noSettlement', month: '' }],
  ['settled_level_reward', '平级奖', equalLevel, { active_name: 'settlement', month: '' }],
  ['price_difference', '差价利润', priceDifference, { type: '0', month: '' }],
  ['forfeited_amount', '流失金额', lost, { type: '0', month: '' }],
])('opens %s as %s, also where its amounts are broken', async (code, title, call, query) => {
  const app = await openApp(`${page}?code=${code}&params={`, { as: 'promoter' })
  expect(app.text).toContain(`${title} 累计金额(元) 0.00`)
  expect(app.mall.callsOf(call).map((one) => one.query)).toEqual([{ page: '1', limit: '10', ...query }])
  expect(app.has('2027年01月')).toBe(code !== 'pending_level_reward')
})

it('forgets the month with another tab', async () => {
  const app = await openApp(`${page}?code=settled_level_reward`, { as: 'promoter' })
  await app.tap('2027年01月')
  await app.tap('确认')
  await app.tap('待结算')
  await app.tap('已结算')
  expect(app.mall.callsOf(equalLevel).map(({ query }) => query.month)).toEqual(['', '2027-01', '', ''])
})

it('shows the rewards of the month that it names', async () => {
  const app = await openApp(`${page}?code=price_difference`, { as: 'promoter' })
  expect(app.has('2027年01月')).toBe(true)
  expect(app.text).not.toContain('2026-12')
})

it('asks for nothing without a code', async () => {
  const app = await openApp(page, { as: 'promoter' })
  expect(app.text).toContain('没有code参数')
  expect(app.mall.calls.filter(({ path }) => path.includes('cloud-stock'))).toEqual([])
})

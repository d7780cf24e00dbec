import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { funTownApi } from './api'

it('shows the totals of the chosen currency', async () => {
  const app = await openApp('/plugins4/FunTown/currencyList', { as: 'shopper' })
  expect(app.text).toMatch(/冻结贡献值 .*可用贡献值 .*贡献值明细/)
  await app.tap('金币')
  expect(app.text).toMatch(/金币 [\d.]+ 贡献值 米豆 金币 金币明细/)
})

it('shows no amount of another currency when the chosen one gets lost', async () => {
  const app = await openApp('/plugins4/FunTown/currencyList', { as: 'shopper' })
  app.mall.lose(funTownApi.ledger)
  await app.tap('米豆')
  expect(app.text).toContain('冻结贡献值 -- 可用贡献值 --')
  await app.tap('点击重试')
  expect(app.text).toMatch(/冻结米豆 \d/)
})

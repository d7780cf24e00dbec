import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { funTownApi } from './api'

it('shows the totals of the chosen currency', async () => {
  const app = await openApp('/plugins4/FunTown/currencyList', { as: 'shopper' })
  expect(app.text).toMatch(/冻结贡献值 .*可用贡献值 .*贡献值明细/)
  await app.tap('金币')
  expect(app.text).toMatch(/金币 [\d.]+ 贡献值 米豆 金币 金币明细/)
})

it('shows neither amount nor name of another currency when the chosen one gets lost', async () => {
  const app = await openApp('/plugins4/FunTown/currencyList', { as: 'shopper' })
  app.mall.lose(funTownApi.ledger)
  await app.tap('米豆')
  expect(app.text).toContain('米豆 -- 冻结 -- 可用 --')
  await app.tap('点击重试')
  expect(app.text).toMatch(/冻结米豆 \d/)
})

it('keeps the frozen part where only the first page tells of it', async () => {
  const info_cy = {
    frozen_name: '冻结贡献值',
    frozen_cy_total: '8.00',
    cy_name: '可用贡献值',
    cy_total: '2.00',
  }
  const change = {
    created_at: '2027-01-01',
    source_text: '奖励',
    desc: '',
    change_type: 'add',
    change_num: 1,
  }
  answer(funTownApi.ledger, ({ page = 1 }) => ({
    total: '10.00',
    total_name: '贡献值',
    ...(page === 1 && { info_cy }),
    list: [{ ...change, id: page }],
    page_count: 2,
  }))
  const app = await openApp('/plugins4/FunTown/currencyList', { as: 'shopper' })
  await app.reachBottom()
  expect(app.mall.callsOf(funTownApi.ledger)).toHaveLength(2)
  expect(app.text).toContain('冻结贡献值 8.00')
})

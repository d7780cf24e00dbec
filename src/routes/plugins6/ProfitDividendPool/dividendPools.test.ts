import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { profitDividendPoolApi } from './api'
import { poolsOf } from './pools'

const folder = '/plugins6/ProfitDividendPool'

it('leads from the income centre to the pools that the member holds a share of', async () => {
  const app = await openApp('/plugins/public/promotion/index', { as: 'promoter' })
  await app.tap('收入来源')
  await app.tap('利润分红池')
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('推广补贴')
  expect([app.route, app.query]).toEqual([`${folder}/companyShareholderPool`, { id: '1', total: '0' }])
  expect(app.text).toContain('推广补贴 ￥0')
  await app.back()
  await app.tap('酒仓让利总经销')
  expect(app.text).toContain('您非公司股东，不可查看')
  expect(app.route).toBe(`${folder}/index`)
})

it.each([
  ['', `${folder}/companyShareholderPool`],
  [undefined, `${folder}/index`],
])('a total of %j leads to %s', async (total, route) => {
  answer(profitDividendPoolApi.balance, () => ({ company: { id: 1, total } }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('推广补贴')
  expect(app.route).toBe(route)
})

it('shows the pools of the reply in their order, with what the mall says of one in place of the own words', () => {
  const pools = poolsOf({
    consumer: { id: 5 },
    share: null,
    company: { id: 1, name: '公司分红', url: '/plugins/pages/diy_page/detail', val: '9.90' },
  })
  expect(pools).toMatchObject([
    { id: 1, name: '公司分红', url: '/plugins/pages/diy_page/detail', val: '9.90', color: '#DF3434' },
    { id: 5, name: '酒仓让利消费者', val: 0 },
  ])
})

it('marks what was paid to oneself, and lists the orders that fill the pool', async () => {
  answer(profitDividendPoolApi.dividends, () => ({
    list: [{ user: { id: 101, nickname: '林小满' } }, { user: null }].map((holder) => ({
      ...holder,
      amount: '3.20',
      rate: 20,
      period_txt: '第 3 周',
      created_at: '2027-01-01 08:00:00',
    })),
    page_count: 1,
  }))
  const app = await openApp(`${folder}/directPushNumberPool?id=3&total=6.4`, { as: 'shopper' })
  expect(app.text).toMatch(
    /酒仓让利广告商 ￥6\.4 .*林小满 ID：101 本人 分红佣金 3\.20 .*--- ID：--- 分红佣金/,
  )
  await app.tap('资金记录')
  expect(app.text).toContain('进入分红池金额')
  expect(app.mall.callsOf(profitDividendPoolApi.funds)).toMatchObject([{ query: { id: '3' } }])
})

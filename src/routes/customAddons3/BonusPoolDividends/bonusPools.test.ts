/*
 * Checks the ledger of bonus pools: the mark on the member's pool, the way to the qualifying
 * goods, and the tabs that are left when the mall hides pools.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { bonusPoolDividendsApi } from './api'

const index = '/customAddons3/BonusPoolDividends/index'
const { getUserInfo, getPoolList, getCommissionList } = bonusPoolDividendsApi

it('marks the pool that the member is in, and leads to the goods that open the next one', async () => {
  const app = await openApp(index, { as: 'shopper' })
  await app.tap('个人消费池')
  expect(app.mall.callsOf(getPoolList).map(({ query }) => query.type)).toEqual(['0', '1'])
  const isMarked = (name: string) =>
    Boolean(app.find(name).closest('.pool')?.querySelector('[alt="当前所在奖池"]'))
  // Read from the page, so the expectation follows the member's spending: 250 would mark the first
  // pool, 1000 the second.
  const spent = Number(/已消费金额 ([\d.]+)/.exec(app.text)?.[1])
  expect(['满百奖金池', '满千奖金池'].map(isMarked)).toEqual([spent < 1000, spent >= 1000])
  await app.tap('参与条件：购买指定商品满100元')
  await app.tap('手工拉坯马克杯')
  expect(app.route).toBe('/plugins/pages/goods/detail')
  expect(app.query).toEqual({ proId: '9' })
})

it('lists what was paid once the mall hides the pools that somebody looks at', async () => {
  const app = await openApp(index, { as: 'shopper' })
  // The flag for the second kind is missing, which isn't the number 0 either, so both pool tabs go
  // and only the dividends are asked for.
  answer(getUserInfo, () => ({ is_hide_tab_type0: 1 }))
  await app.pullDown()
  expect(app.text).toMatch(/累计分红 分红明细 .*奖金池 .*\+/)
  expect(app.text).not.toContain('直推人数池')
  expect(app.mall.callsOf(getCommissionList).map(({ query }) => query)).toEqual([
    { page: '1', limit: '10', type: '2' },
  ])
})

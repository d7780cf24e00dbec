/*
 * Checks when the page for points awaiting release asks the mall again, and what it shows when
 * that fails. Both tests count or refuse calls to `wallet`, which each choice of a tab repeats.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { frozenPerkApi } from './api'

it('asks anew for what is shown each time a tab is chosen', async () => {
  const app = await openApp('/customAddons2/FrozenPerkAsset/index', { as: 'shopper' })
  expect(app.text).toMatch(/好友消费赠送（已完成订单） \+\d+/)
  // Calls for the wallet first, for the batches second.
  const loads = () =>
    [frozenPerkApi.wallet, frozenPerkApi.batches].map((call) => app.mall.callsOf(call).length)
  expect(loads()).toEqual([1, 0])
  await app.tap('积分概况')
  await app.reachBottom()
  // Choosing the tab loads the wallet again and page 1 of the batches; scrolling down adds page 2.
  expect(loads()).toEqual([2, 2])
  await app.tap('积分明细')
  expect(loads()).toEqual([3, 2])
  await app.tap('积分概况')
  // Coming back to the tab starts the list over at page 1.
  expect(app.mall.callsOf(frozenPerkApi.batches).map(({ query }) => query.page)).toEqual(['1', '2', '1'])
})

it('keeps its figures when a tab gets no new ones', async () => {
  answer(frozenPerkApi.wallet, () => ({ top: [{ name: '待激活', money: '88.00', key: '' }], detail: [] }))
  const app = await openApp('/customAddons2/FrozenPerkAsset/index', { as: 'shopper' })
  app.mall.refuseNext(frozenPerkApi.wallet, '系统繁忙')
  await app.tap('积分概况')
  expect([app.has('系统繁忙'), app.has('88.00')]).toEqual([true, true])
})

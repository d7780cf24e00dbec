/*
 * Drives the pages of the invitation bonus in a played mall and checks what they show, which calls
 * they make and what is left in the wallet. Some tests replace an answer before the page opens,
 * since the page asks for it on opening; others refuse a call or lose its reply midway.
 */
import { expect, it } from 'vitest'
import type { AnyEndpoint } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { openApp, type OpenApp } from '@tests/kit'
import { invitationBonusApi } from './api'

const folder = '/customAddons3/InvitationBonus'
/**
 * The queries of all calls to one endpoint, in the order they were made.
 */
const asked = ({ mall }: OpenApp, call: AnyEndpoint) => mall.callsOf(call).map(({ query }) => query)

it('leads from a member’s figures to what they are made of, and to rewards only who runs a service centre', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.has('奖励资产')).toBe(false)
  // This tile has no `opens`, so the tap must leave the route as it is.
  await app.tap('累计数量')
  expect(app.route).toBe(`${folder}/index`)
  await app.tap('当前服务分红额度说明')
  expect(app.text).toContain('已封锁服务分红额度：600.00')

  const centre = await openApp(`${folder}/index`, { as: 'promoter' })
  await centre.tap('奖励资产')
  expect(centre.route).toBe(`${folder}/rewardAssets`)
})

it('lists the market, wholesalers, quantities and cycles by their own calls', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.text).toContain('1号位市场业绩')
  await app.tap('市场业绩订单明细')
  expect(app.text).toContain('订单编号：PB')
  await app.tap('批发商')
  expect(app.text).toMatch(/数量：[1-9]\d*人 .*消费金额/)
  await app.tap('数量统计')
  await app.tap('未结算')
  // Opening the tab asks for the settled ones at once, the tap for the others. The query holds the
  // status as text.
  expect(asked(app, invitationBonusApi.getGoodsNumLog).map(({ status }) => status)).toEqual(['1', '0'])
  await app.tap('奖励情况')
  expect(app.text).toMatch(/周期：52 未结算 .*周期：51 已结算/)
})

it('offers no orders of the market where the mall hides them, and names the assets as the mall does', async () => {
  answer(invitationBonusApi.getUserInfo, () => ({
    config: { is_hidden_achievement: 1, bonus_name: '共享红利', allowance_name: '' },
    is_hidden_lock_capital: 1,
  }))
  // Only the bonus has been given a name by the mall, so the allowance must show its usual one.
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.text).toMatch(/共享红利 0 招商津贴 0/)
  expect([app.has('我的好友'), app.has('市场业绩订单明细')]).toEqual([true, false])
  expect(app.has('当前服务分红额度说明')).toBe(false)
})

it('shows all there may be in a mall that has set nothing, and that there is nothing yet', async () => {
  // Typed as a plain object so that a reply without `list` can stand in for a full one; `market`
  // has to make an empty list of it.
  const empty: object = { page_count: 0 }
  answer(invitationBonusApi.getUserInfo, () => ({}))
  answer(invitationBonusApi.getLowerUser, () => empty as { list: [] })
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect([app.has('市场业绩订单明细'), app.has('暂无数据')]).toEqual([true, true])
})

it('reads a state that comes as text', async () => {
  // `cycleStatus` compares strictly with the number 0, and '0' would pass for settled there. The
  // test holds only if the text has become a number before the row is drawn.
  const cycle: object = { cid: 8, status: '0' }
  answer(invitationBonusApi.getServicePoolLog, () => ({ list: [cycle as { status: number }] }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('奖励情况')
  expect(app.text).toContain('周期：8 未结算')
})

it('sends both keys for each ledger of a service centre', async () => {
  const app = await openApp(`${folder}/rewardAssets`, { as: 'promoter' })
  await app.tap('未结算')
  await app.tap('分红明细')
  expect(app.text).toMatch(/当前业绩：[\d.]+ 达标业绩：2000\.00/)
  await app.tap('季度分红池')
  await app.tap('资产明细')
  // Each pair is type and status written together: '11' is type 1 with status 1, '20' is type 2
  // with status 0. Orders and pools were each seen in both views, the finances in their single
  // one.
  const keys = [
    invitationBonusApi.getServiceCenterOrder,
    invitationBonusApi.getPoolLog,
    invitationBonusApi.getUserFinance,
  ].map((call) => asked(app, call).map(({ type, status }) => `${type}${status}`))
  expect(keys).toEqual([['11', '20'], ['11', '20'], ['11']])
  expect(app.text).toMatch(/提现到银行卡 -30\.00/)
})

it('turns allowance into a bonus once, up to what may become one, and shows both figures anew', async () => {
  const app = await openApp(`${folder}/InvestmentAllowance`, { as: 'shopper' })
  const allowance = Number(/当前招商津贴 ([\d.]+)/.exec(app.text)?.[1])
  await app.tap('转招商分红')
  const limit = Number(/可转额度 ([\d.]+)/.exec(app.text)?.[1])
  expect(app.text).toContain(`当前数量 ${allowance.toFixed(2)}`)

  // One above the limit must be refused on the page, before the question is even asked.
  await app.type('请输入转出金额', String(limit + 1))
  expect(app.text).toContain('输入值超过可转额度')
  await app.tap('确认转换')
  expect(app.has('您确定要兑换吗？')).toBe(false)

  await app.tap('全部转换')
  await app.tap('确认转换')
  // Two quick taps must make one conversion, which the single call below proves.
  await app.doubleTap('确定')
  expect(asked(app, invitationBonusApi.allowanceTransBonus)).toEqual([{ change_num: limit.toFixed(2) }])
  expect(app.text).toContain('转换成功')
  await app.back()
  expect(app.text).toContain(`当前招商津贴 ${(allowance - limit).toFixed(2)}`)
})

it('takes a part of the bonus out to the balance, and keeps what was typed when that is refused', async () => {
  const mall = new Mall()
  const { user_id } = demoPeople.shopper
  const before = mall.of(wallet).holds(user_id, 'balance')
  const app = await openApp(`${folder}/dividendDistribution`, { as: 'shopper', mall })
  await app.tap('转出余额')
  await app.type('请输入转出金额', '40.5')
  mall.refuseNext(invitationBonusApi.bonusTransBalance, '系统繁忙')
  // The amount is typed once, before the loop. The second round succeeds only if the refusal has
  // left 40.5 in the field.
  for (const outcome of ['系统繁忙', '转换成功']) {
    await app.tap('确认转换')
    await app.tap('确定')
    expect(app.text).toContain(outcome)
  }
  await app.wait(500)
  expect(app.has('确认转换')).toBe(false)
  // The wallet counts in hundredths, so 40.5 adds 4050.
  expect(mall.of(wallet).holds(user_id, 'balance') - before).toBe(4050)
  expect(app.text).toContain('剩余可转出金额 50.14')
  await app.tap('转出记录')
  expect(app.text).toContain('-40.50')
})

it('offers what is left of a bonus where the reply to taking some out gets lost', async () => {
  const app = await openApp(`${folder}/dividendDistribution`, { as: 'shopper' })
  await app.tap('转出余额')
  const held = Number(/可转金额 ([\d.]+)/.exec(app.text)?.[1])
  await app.type('请输入转出金额', '40')
  // The mall does take the 40 out, but the page never hears of it. It must ask again, or it would
  // go on offering the old sum.
  app.mall.loseReply(invitationBonusApi.bonusTransBalance)
  await app.tap('确认转换')
  await app.tap('确定')
  expect(app.text).toContain(`可转金额 ${(held - 40).toFixed(2)}`)
})

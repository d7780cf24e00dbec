import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { scoreAccounts } from '@mall/stock/money/scoreAccounts'
import { openApp, type OpenApp } from '@tests/kit'
import { scoreAccountApi } from '@/editions/scoreGame/accountApi'
import { scoreGameApi } from './api'

const { user_id } = demoPeople.shopper
const holds = ({ mall }: OpenApp, account: string) => mall.of(scoreAccounts).holds(user_id, account)
const recharges = ({ mall }: OpenApp) => mall.callsOf(scoreAccountApi.recharge).map(({ query }) => query)
const recharge = '/plugins7/ScoreGame/goldCoinPointsRecharge'

it('charges the chosen amount, also after another page was opened, and shows it on the account', async () => {
  const app = await openApp('/plugins7/ScoreGame/goldScore', { as: 'shopper' })
  const before = holds(app, 'gold_score')
  await app.tap('充值')
  await app.tap('¥ 500')
  expect(app.text).toContain('送20元余额')
  await app.open('/plugins/pages/assets/balance/index')
  await app.back()
  await app.tap('立即充值')
  expect(app.text).toContain('请选择支付方式')
  await app.tap('微信支付')
  await app.doubleTap('立即充值')
  await app.tap('支付成功')
  expect(recharges(app)).toEqual([{ amount: '500', wallet_type: 'gold_score' }])
  await app.wait(2000)
  expect(app.route).toBe('/plugins/recharge_balance/success')
  expect(holds(app, 'gold_score')).toBe(before + 50_000)
  await app.back()
  expect(app.text).toContain('账户金币积分 1693.10')
})

it.each([
  ['5.5', '最少充值10元', []],
  ['15.559', '请选择支付结果', [{ amount: '15.55', wallet_type: 'gold_score' }]],
])('answers a typed %s with "%s"', async (typed, words, sent) => {
  const app = await openApp(recharge, { as: 'shopper' })
  await app.tap('微信支付')
  await app.type('输入自定义金额', typed)
  await app.tap('立即充值')
  expect(app.text).toContain(words)
  expect(recharges(app)).toEqual(sent)
})

it('leaves the page of a mall that takes no recharges', async () => {
  answer(scoreAccountApi.rechargeSetting, () => ({ gold_score: '5', config: { is_open_recharge: 0 } }))
  const app = await openApp('/plugins7/ScoreGame/goldScore', { as: 'shopper' })
  await app.tap('充值')
  expect(app.text).toMatch(/充值不可用 .*当前未开通充值功能 3s回退到上一页/)
  await app.wait(3000)
  expect(app.route).toBe('/plugins7/ScoreGame/goldScore')
})

it("takes money out of the partner's wallet that was tapped", async () => {
  const app = await openApp('/plugins7/ScoreGame/partnerScore', { as: 'shopper' })
  await app.tap('查看实体店')
  await app.tap('提现', 1)
  expect(app.query).toMatchObject({ from: 'shop_share', currency_title: '门店分红积分', shop_id: '1' })
  await app.tap('提现到支付宝')
  await app.type('支付宝用户名', '林小满')
  await app.type('支付宝账号', 'lin@example.com')
  await app.tap('全部提现')
  await app.tap('确认提现')
  await app.press('123456')
  expect(app.mall.callsOf(scoreGameApi.withdraw)[0]?.query).toMatchObject({
    wallet_type: 'shop_share',
    shop_id: '1',
    price: '260.00',
  })
  expect([app.route, app.query]).toEqual(['/plugins7/ScoreGame/withdrawalRecord', { type: '3' }])
  expect(app.text).toMatch(/门店分红积分提现 \S+ \S+ ￥260\.00 待审核/)
  await app.back()
  // What was earned this week stays.
  expect(app.text).toMatch(/当前门店分红积分 36\.00/)
})

it("takes the mall's points out, as they are worth", async () => {
  const app = await openApp('/plugins/pages/assets/currency/index', { as: 'shopper' })
  await app.tap('积分提现')
  await app.tap('提现到支付宝')
  await app.type('支付宝用户名', '林小满')
  await app.type('支付宝账号', 'lin@example.com')
  await app.type('最高可提现3620', '200')
  expect(app.text).toContain('到账 19.80元')
  await app.tap('确认提现')
  await app.press('123456')
  expect(app.text).toMatch(/积分提现 .*￥20\.00 待审核/)
  await app.back()
  expect(app.text).toContain('3420.00')
})

it('lists what is settled and what is still to come apart', async () => {
  const app = await openApp('/plugins7/ScoreGame/costScore', { as: 'shopper' })
  expect(app.text).toMatch(/当前消费积分 117\.10 待结算\(元\) 39\.60/)
  await app.tap('未结算')
  expect(app.text).toMatch(/未结算 奖励 \+12\.80 .*\+26\.80 .*没有更多了/)
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { wallet } from '@mall/stock/money/wallet'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { RewardType, scoreAccountApi } from '@/editions/scoreGame/accountApi'
import { rechargeOffers } from '@/editions/scoreGame/rechargeOffers'
import { scoreWalletApi } from './api'

const folder = '/customAddons/ScoreGame'
const { once, always } = RewardType

it.each([
  [{ type: once, is_reward: 0, reward_money: '20' }, '仅1次', '送20'],
  [{ type: once, is_reward: 1, reward_money: '20' }, undefined, undefined],
  [{ type: always, reward_money: '15' }, undefined, '送15'],
  [{ type: always, reward_money: '0.00' }, undefined, undefined],
])('marks a recharge with %j by "%s" and "%s"', (terms, mark, note) => {
  const offers = rechargeOffers([{ recharge_money: '100', ...terms }])
  expect(offers).toEqual([{ value: 100, name: '¥ 100', mark, note }])
})

it('fills the consumer card once the shop is chosen that gives something for it', async () => {
  const app = await openApp(`${folder}/consumerCard`, { as: 'shopper' })
  expect(app.text).toMatch(/消费卡 9折 .*368\.00/)
  await app.tap('充值')
  await app.tap('微信支付')
  await app.tap('立即充值')
  expect(app.text).toContain('请选择赠送实体店')
  expect(app.mall.callsOf(scoreAccountApi.recharge)).toEqual([])
  await app.tap('选择实体店')
  await app.tap('青禾理疗馆·黄龙体育中心店')
  await app.tap('立即充值')
  await app.tap('支付成功')
  expect(app.mall.callsOf(scoreAccountApi.recharge).map(({ query }) => query)).toEqual([
    { amount: '100', wallet_type: 'consumer_card', shop_id: 2 },
  ])
  await app.wait(2000)
  await app.back()
  expect(app.text).toContain('488.00')
  await app.tap('充值')
  expect(app.has('仅1次')).toBe(false)
  await app.open(`${folder}/shopScore`)
  expect(app.text).toMatch(/充值赠送 \+10\.00 .*?赠送实体店：青禾理疗馆·黄龙体育中心店/)
})

it('lets somebody fill their card who has never had anything on it', async () => {
  answer(scoreWalletApi.consumerCard, () => ({ score_name: '消费卡', enable_recharge: true }))
  const app = await openApp(`${folder}/consumerCard`, { as: 'newcomer' })
  await app.tap('充值')
  expect(app.route).toBe(`${folder}/consumerCardRecharge`)
})

it('leads from the cashier to the recharge of the card, and shows there what it holds afterwards', async () => {
  const order = { num: 1, shop_id: 1, project_id: 1, project_source_id: 102, device_code: 0 }
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  await app.open(`${folder}/physicalStore/submit`, { type: 'buy_now', params: order })
  expect(app.text).toContain('消费卡 ￥368.00')
  await app.tap('充值')
  expect(app.route).toBe(`${folder}/consumerCardRecharge`)
  app.mall.of(wallet).credit(demoPeople.shopper.user_id, 'consumerCard', 10_000, '消费卡充值')
  await app.back()
  expect(app.text).toContain('消费卡 ￥468.00')
})

it('tells a recharge that was not paid, and leads back to what was chosen', async () => {
  const app = await openApp(`${folder}/consumerCardRecharge`, { as: 'shopper' })
  await app.tap('请选择赠送实体店')
  await app.tap('青禾理疗馆·黄龙体育中心店')
  await app.tap('¥ 300.00')
  await app.tap('微信支付')
  await app.tap('立即充值')
  await app.tap('取消')
  await app.tap('已完成支付')
  expect(app.text).toContain('您的付款没有成功')
  await app.tap('返回')
  expect(app.text).toContain('青禾理疗馆·黄龙体育中心店')
  await app.tap('立即充值')
  expect(app.mall.callsOf(scoreAccountApi.recharge)).toHaveLength(1)
})

it.each([
  ['25.60', '金币积分 0.55'],
  [0, '暂无收益情况~'],
])('shows what earnings of %s yesterday were made of', async (yesterday_total, words) => {
  answer(scoreWalletApi.earnings, () => ({
    total: { total: '1.00', yesterday_total },
    yesterday_arr: [{ name: '金币积分', value: '0.55' }],
  }))
  const app = await openApp(`${folder}/pointsWinProfits`, { as: 'shopper' })
  await app.tap(`昨日收益${yesterday_total}元 >`)
  expect(app.text).toContain(words)
})

import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { redEnvelopeApi } from './api'

const folder = '/customAddons4/RedEnvelopeActivity'
it('reports a scanned activity once its person has logged in, and opens its red packet', async () => {
  const mall = new Mall()
  const { mobile, user_id } = demoPeople.newcomer
  const before = mall.of(wallet).holds(user_id, 'balance')
  const app = await openApp(`${folder}/index?id=2`, { mall })
  expect([app.route, mall.callsOf(redEnvelopeApi.toScanQrcode)]).toEqual(['/pages/public/login', []])
  await logIn(app, mobile)
  expect(app.text).toContain('扫码成功')

  await app.tap('开红包', 1)
  await app.tap('开红包', 0)
  expect([app.route, app.query?.id]).toEqual([`${folder}/detail`, '2'])
  const cents = mall.of(wallet).holds(user_id, 'balance') - before
  expect(app.text).toContain(`门店扫码 & 有礼 ${(cents / 100).toFixed(2)}元`)
  await app.tap('返回活动列表')
  expect(app.route).toBe(`${folder}/index`)
  expect(mall.callsOf(redEnvelopeApi.toScanQrcode)).toHaveLength(1)

  await app.tap('查看收益')
  expect(app.text).toMatch(/红包活动 \+[\d.]+ 活动名称: 门店扫码 & 有礼/)
})

it('leads home who has scanned an activity that is over', async () => {
  const app = await openApp(`${folder}/index?id=4`, { as: 'shopper' })
  expect(app.text).toContain('活动已结束')
  await app.tap('返回商城')
  expect(app.route).toBe('/pages/index/index')
})

it('reports a scan once, also when the reply gets lost', async () => {
  const mall = new Mall()
  mall.loseReply(redEnvelopeApi.toScanQrcode)
  const app = await openApp(`${folder}/index?id=2`, { mall, as: 'newcomer' })
  await app.tap('查看收益')
  await app.back()
  await app.reload()
  expect(app.text).toContain('进行中')
  expect(mall.callsOf(redEnvelopeApi.toScanQrcode)).toHaveLength(1)
})

it('follows nobody with the refusal of a scan who has left the page', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const answerNow = app.mall.hold(redEnvelopeApi.toScanQrcode)
  await app.open(`${folder}/index`, { id: 4 })
  await app.back()
  answerNow()
  await app.settle()
  expect(app.has('返回商城')).toBe(false)
})

it.each([
  [2, true],
  [0, false],
  [1, false],
  [3, false],
  [9, false],
])('opens the red packet of an activity with status %i: %s', async (status, opens) => {
  answer(redEnvelopeApi.getRedpackList, () => ({ list: [{ id: 1, name: '开门红', status }] }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.has('开红包')).toBe(opens)
})

it.each([
  [{ is_popup_redpack: 1, is_popup_quota: 1 }, '恭喜你抽中了红包金额', '/plugins/pages/assets/balance/index'],
  [
    { is_popup_redpack: 0, is_popup_quota: 1 },
    '恭喜你抽中了红包额度',
    '/customAddons3/InvitationBonus/index',
  ],
])('claims what the popup has offered with %j, once for each opening', async (offer, words, leads) => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/detail`, { ...offer, type: 2 })
  expect(app.text).toContain(words)
  await app.tap(`${words}，奖励已到账`)
  expect(app.route).toBe(leads)
  await app.back()
  const { mall } = app
  const claims = [redEnvelopeApi.receiveRedpackPopup, redEnvelopeApi.receiveQuotaPopup].flatMap((call) =>
    mall.callsOf(call),
  )
  expect(claims).toHaveLength(1)

  await app.back()
  await app.open(`${folder}/detail`, { ...offer, type: 2 })
  expect(app.text).toContain('您已领取过了')
  expect(app.has(words)).toBe(false)
})

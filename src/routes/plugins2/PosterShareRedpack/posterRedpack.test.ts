import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { posterRedpackApi } from './api'

const folder = '/plugins2/PosterShareRedpack'

it('puts up red packets for one payment, and friends take them by the poster', async () => {
  const mall = new Mall()
  const app = await openApp(`${folder}/index`, { as: 'shopper', mall })
  await app.tap('再发一份')
  await app.type('请输入单个红包金额', '0.29')
  await app.type('请输入红包个数', '3')
  expect(app.text).toContain('￥0.87')
  await app.tap('塞钱进红包')
  await app.tap('去支付')
  await app.tap('关闭')
  await app.tap('塞钱进红包')
  await app.tap('去支付')
  expect(mall.callsOf(posterRedpackApi.grant)).toHaveLength(1)
  await app.tap('关闭')
  await app.type('请输入红包个数', '2')
  await app.tap('塞钱进红包')
  await app.tap('去支付')
  expect(mall.callsOf(posterRedpackApi.grant)).toHaveLength(2)
  await payFromBalance(app, '0.58')
  expect([app.route, app.text.includes('还剩2个，共2个')]).toEqual([`${folder}/index`, true])
  expect(phone.drawn).toContain('￥0.29')

  const { user_id } = demoPeople.newcomer
  const before = mall.of(wallet).holds(user_id, 'balance')
  const friend = await openApp(`${folder}/index?id=${app.query?.id}`, { as: 'newcomer', mall })
  await friend.doubleTap('领取红包')
  expect(mall.callsOf(posterRedpackApi.receive)).toHaveLength(1)
  expect(mall.of(wallet).holds(user_id, 'balance') - before).toBe(29)
  expect(friend.text).toContain('已领取，已存入余额')
  expect(friend.has('领取红包')).toBe(false)
})

it('lets nobody change an amount while its red packets are being put up', async () => {
  const app = await openApp(`${folder}/GrantRedpack`, { as: 'shopper' })
  await app.type('请输入单个红包金额', '5')
  await app.type('请输入红包个数', '3')
  await app.tap('塞钱进红包')
  const release = app.mall.hold(posterRedpackApi.grant)
  await app.tap('去支付')
  expect(app.isInert('请输入红包个数')).toBe(true)
  release()
  await app.settle()
  await payFromBalance(app, '15.00')
})

it('offers nobody a red packet again whose reply got lost', async () => {
  const friend = await openApp(`${folder}/index?id=2`, { as: 'newcomer' })
  friend.mall.loseReply(posterRedpackApi.receive)
  await friend.tap('领取红包')
  expect([friend.has('领取红包'), friend.text.includes('已领取')]).toEqual([false, true])
})

it.each([
  ['', '3', '请输入单个红包金额'],
  ['5', '0', '请输入红包个数'],
])('puts up nothing for an amount of %j and a number of %j', async (money, count, refusal) => {
  const app = await openApp(`${folder}/GrantRedpack`, { as: 'shopper' })
  await app.type('请输入单个红包金额', money)
  await app.type('请输入红包个数', count)
  await app.tap('塞钱进红包')
  expect(app.text).toContain(refusal)
  expect(app.has('去支付')).toBe(false)
})

import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { offlineRechargeApi } from './api'

it('sends an amount with the picture that proves it, and lists it as waiting', async () => {
  const app = await openApp('/plugins/pages/center/recharge/recharge', { as: 'newcomer' })
  await app.tap('凭证')
  expect(app.text).toContain('还没有上传过凭证')
  await app.tap('上传凭证')
  await app.type('充值金额', '0')
  await app.tap('提交')
  expect(app.text).toContain('请输入正确的充值金额')
  await app.type('充值金额', '200')
  await app.tap('提交')
  expect(app.text).toContain('请上传充值凭证')
  await addPicture(app, 'slip.png')
  await app.doubleTap('提交')
  await app.wait(1000)
  expect(app.mall.callsOf(offlineRechargeApi.submit)).toHaveLength(1)
  expect(app.route).toBe('/plugins3/OfflineRechargeVoucher/index')
  expect(app.text).toContain('待审核')
})

it('finds a voucher whose reply got lost, and sends no second one', async () => {
  const app = await openApp('/plugins3/OfflineRechargeVoucher/index', { as: 'newcomer' })
  await app.tap('上传凭证')
  await app.type('充值金额', '200')
  await addPicture(app, 'slip.png')
  app.mall.loseReply(offlineRechargeApi.submit)
  await app.tap('提交')
  await app.wait(1000)
  expect(app.mall.callsOf(offlineRechargeApi.submit)).toHaveLength(1)
  expect(app.text).toMatch(/待审核(?!.*待审核)/)
})

it('asks before a voucher whose amount was put right becomes a second one', async () => {
  const app = await openApp('/plugins3/OfflineRechargeVoucher/index', { as: 'newcomer' })
  await app.tap('上传凭证')
  await app.type('充值金额', '200')
  await addPicture(app, 'slip.png')
  app.mall.loseReply(offlineRechargeApi.submit)
  app.mall.lose(offlineRechargeApi.list)
  await app.tap('提交')
  await app.type('充值金额', '2000')
  await app.tap('提交')
  await app.tap('再次提交')
  const sent = app.mall.callsOf(offlineRechargeApi.submit).map(({ query }) => query.money)
  expect(sent).toEqual(['200', '2000'])
})

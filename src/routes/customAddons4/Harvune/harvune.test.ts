import { expect, it } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { harvuneApi } from './api'

async function name(app: OpenApp, mobile: string, points: string) {
  await app.type('请输入会员手机号', mobile)
  await app.type('请输入兑换数量', points)
  await app.tap('确认兑换')
}

it('moves whole points that are there to a real mobile, and shows what is left', async () => {
  const app = await openApp('/plugins/pages/assets/currency/index', { as: 'shopper' })
  await app.tap('兑换至Harvune')
  await name(app, '13900000005', '3621')
  expect(app.text).toContain('输入积分超过当前可兑换积分')
  expect(app.has('确定')).toBe(false)
  await name(app, '12900000005', '3620')
  expect(app.text).toContain('请输入正确的手机号')
  expect(app.has('确定')).toBe(false)

  await name(app, '13900000005', '12.5')
  expect(app.has('数量可用')).toBe(false)
  expect(app.text).toContain('兑换数量仅支持整数')
  expect(app.has('确定')).toBe(false)

  await name(app, '13900000005', '620')
  expect(app.text).toContain('确认将 620 积分兑换至会员 13900000005 的Harvune账户吗？')
  await app.tap('确定')
  expect(app.text).toContain('兑换成功')
  expect(app.text).toContain('当前可兑换积分 3000')
  expect(app.text).not.toContain('13900000005')
  expect(app.mall.callsOf(harvuneApi.exchange)).toHaveLength(1)
  await app.back()
  expect(app.text).toContain('可用积分 3000.00')
})

it('keeps what was typed when the outcome is open', async () => {
  const app = await openApp('/customAddons4/Harvune/transferMoney', { as: 'shopper' })
  app.mall.loseReply(harvuneApi.exchange)
  await name(app, '13900000005', '620')
  await app.tap('确定')
  expect(app.text).toContain('操作可能已经成功')
  expect(app.text).toContain('当前可兑换积分 3000')
  expect(app.text).toContain('13900000005')
})

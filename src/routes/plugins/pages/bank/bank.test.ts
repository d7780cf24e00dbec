import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { typeCode } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { bankCardApi } from '@/modules/cards/bankCardApi'
import { bankApi } from './api'

const open = (route: string) => openApp(route, { as: 'shopper' })

it.each([
  ['62220212', '请输入正确的银行卡号'],
  ['622202120', '添加成功'],
  ['6222021202041234567', '添加成功'],
  ['62220212020412345670', '请输入正确的银行卡号'],
])('a card with the number %s: %s', async (number, words) => {
  answer(bankApi.hasIdcard, () => ({ has_bank_idcard: false }))
  const app = await open('/plugins/pages/bank/list')
  await app.tap('添加银行卡')
  await app.type('持卡人姓名', '林小满')
  await app.type('开户行名称', '青禾银行')
  await app.type('开户行地址', '杭州西湖支行')
  await app.type('银行卡号', number)
  expect(app.has('身份证')).toBe(false)
  await app.tap('确认')
  expect(app.text).toContain(words)
  expect(app.route).toBe(`/plugins/pages/bank/${words === '添加成功' ? 'list' : 'add-card'}`)
  expect(app.text).toContain(number)
})

it('asks for the holder’s identity number where the mall wants it', async () => {
  const app = await open('/plugins/pages/bank/add-card')
  for (const field of ['持卡人姓名', '开户行名称', '开户行地址']) await app.type(field, '青禾')
  await app.type('银行卡号', '6222021202041234567')
  await app.type('身份证', '33010619920514002')
  await app.tap('确认')
  expect(app.text).toContain('请输入正确的身份证')
  expect(app.mall.callsOf(bankApi.bindCard)).toEqual([])
})

it('takes away a card that no payment uses, once its owner has agreed', async () => {
  const app = await open('/plugins/pages/bank/list')
  expect(app.has('删除')).toBe(true)
  await app.tap('删除')
  expect(app.text).toContain('确定要删除江南银行（6707）吗？')
  await app.tap('确定')
  expect(app.has('6217003810026896707')).toBe(false)
  expect(app.route).toBe('/plugins/pages/bank/list')
})

it('unbinds a card from each of its payments, with a code only from JoinPay', async () => {
  const app = await open('/plugins/pages/bank/list')
  await app.tap('6222021202041234565')
  await app.tap('(汇付快捷支付已认证)')
  await app.tap('确认')
  expect(app.text).toContain('汇付快捷支付 (去认证)')

  await app.tap('(银行卡快捷支付已认证)')
  await app.tap('确认')
  expect(app.mall.callsOf(bankCardApi.unbind)).toHaveLength(1)
  await typeCode(app)
  await app.tap('确认')
  expect(app.text).toContain('银行卡快捷支付 (去认证)')
})

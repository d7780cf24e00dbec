/*
 * Plays the invoice flow through the opened app: a first application from the order list, then a
 * second one after a refusal. Both check the request that goes out as well as what the page says.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { invoiceApi } from './api'

it('asks for the invoice of a completed order, which its list then knows', async () => {
  const app = await openApp('/plugins/pages/order/list', { as: 'shopper' })
  await app.tap('申请开票')
  await app.tap('企业')
  await app.type('发票抬头', '青禾茶叶公司')
  await app.tap('提交')
  expect(app.text).toContain('请输入税号')
  await app.type('税号', '9133')
  await app.tap('提交')
  expect(app.text).toContain('请输入正确的税号')
  // The '9133' typed above must not leave with a personal invoice: the request below has
  // `tax_number` ''.
  await app.tap('个人')
  await app.tap('提交')
  await app.wait(2000)
  expect(app.mall.callsOf(invoiceApi.apply)).toMatchObject([{ query: { order_id: 2, tax_number: '' } }])
  await app.tap('开票详情')
  expect(app.text).toContain('开票中')
  expect(app.text).not.toContain('税号')
})

it('asks again for an invoice that was refused, with what was sent before', async () => {
  const app = await openApp('/plugins3/OrderInvoice/detail?order_id=6', { as: 'promoter' })
  expect(app.text).toContain('税号与企业名称不符')
  await app.tap('重新申请')
  // The address holds text, while the request below carries the id as the number 1.
  expect(app.query).toEqual({ order_id: '6', id: '1' })
  await app.type('税号', '91330106MA2KJ12345')
  await app.tap('提交')
  // The title was not typed here, so it must come from the refused application.
  expect(app.mall.callsOf(invoiceApi.apply)).toMatchObject([
    { query: { id: 1, title: '杭州启航贸易公司', tax_number: '91330106MA2KJ12345' } },
  ])
})

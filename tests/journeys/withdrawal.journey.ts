import { expect, it } from 'vitest'
import { openPhone } from './kit'

it('takes an amount out of the balance and finds it in the records', async () => {
  const phone = await openPhone('/plugins/pages/assets/balance/index', { as: 'shopper' })
  let sent = 0
  phone.page.on('request', (request) => (sent += Number(request.url().includes('withdraw/submit'))))
  await phone.tap('提现')
  await phone.type('最高可提现1688.00元', '88')
  await phone.tap('提现到银行卡')
  await phone.tap('添加银行卡')
  await phone.tap('云岭银行（0018）')
  await phone.tap('确认提现')
  await phone.page.keyboard.type('123456')
  await phone.sees('平台审核')
  await phone.tap('完成')
  await phone.sees('￥88.00')
  expect(phone.route).toBe('/plugins/pages/assets/balance/list')

  await phone.back()
  await phone.sees('1600.00')
  await phone.tap('我的钱包')
  await phone.sees('账户余额')
  expect(sent).toBe(1)
})

import { it } from 'vitest'
import { openPhone } from './kit'

it('books a service with the person and on the day that were chosen, and pays it', async () => {
  const phone = await openPhone('/plugins2/reserveService/goodsDetail?goods_id=801', { as: 'shopper' })
  await phone.tap('田桂香')
  await phone.tap('预约时间')
  await phone.tap('周日', 1)
  await phone.tap('确定')
  await phone.tap('立即预约')
  await phone.tap('我已阅读并同意')
  await phone.tap('确定')
  await phone.sees('（周日）')
  await phone.tap('去支付')
  await phone.tap('余额支付')
  await phone.tap('确认支付 ￥93.10')
  await phone.page.keyboard.type('123456')
  await phone.sees('待服务')
  await phone.sees('田桂香')
})

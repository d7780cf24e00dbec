import { it } from 'vitest'
import { openPhone } from './kit'

it('takes the money for an order once, though it is about to be paid on two phones', async () => {
  const orders = '/plugins/pages/order/list?tabIndex=1'
  const phone = await openPhone(orders, { as: 'shopper' })
  const other = await openPhone(orders, { as: 'shopper', beside: phone })
  for (const one of [phone, other]) {
    await one.tap('去支付')
    await one.tap('余额支付')
    await one.tap('确认支付 ￥128.00')
  }
  for (const one of [phone, other]) {
    await one.page.keyboard.type('123456')
    await one.sees('提醒发货')
  }
  await phone.page.goto('/plugins/pages/assets/balance/index')
  await phone.sees('1560.00')
})

it('lets a patient pay for what the doctor has changed meanwhile only once they have seen it', async () => {
  const clinic = '/customDesigns/Tovimar'
  const phone = await openPhone(`${clinic}/clientSide/submit?id=72004`, { as: 'shopper' })
  await phone.tap('确认')
  await phone.sees('重选配送')
  const doctor = await openPhone(`${clinic}/doctorSide/prescribe?order_id=72004&record_id=74004&flag=2`, {
    staff: 'tovimar-1',
    beside: phone,
  })
  await doctor.type('数量', '3')
  await doctor.tap('提交处方')
  await doctor.sees('处方已修改')

  await phone.tap('立即支付')
  await phone.sees('处方或金额已更新')
  await phone.tap('确认')
  await phone.tap('立即支付')
  await phone.sees('确认支付 ￥269.40')
})

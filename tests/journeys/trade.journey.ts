import { expect, it } from 'vitest'
import { openPhone } from './kit'

async function orderTea() {
  const phone = await openPhone('/plugins/pages/goods/detail?proId=3', { as: 'shopper' })
  await phone.tap('立即购买')
  await phone.tap('100g 罐装')
  await phone.page.locator('.goods-attr').getByText('立即购买').click()
  await phone.tap('提交订单')
  return phone
}

it('goes from the goods to the order, paid from the balance', async () => {
  const phone = await orderTea()
  await phone.tap('余额支付')
  await phone.tap('确认支付 ￥101.10')
  for (const digit of '123456') await phone.tap(digit)
  await phone.sees('提醒发货')
  await phone.sees('正山小种 松烟香')
  expect(phone.route).toBe('/plugins/pages/order/list')
})

it('does not believe a payment that was cancelled in its channel, and takes the next', async () => {
  const phone = await orderTea()
  await phone.tap('微信支付')
  await phone.tap('确认支付 ￥101.10')
  await phone.tap('取消')
  await phone.tap('已完成支付')
  await phone.sees('暂未收到这笔付款，请稍后再查询')
  await phone.tap('重新支付')
  await phone.tap('确认支付 ￥101.10')
  await phone.tap('支付成功')
  await phone.sees('提醒发货')
  expect(await phone.page.getByText('提醒发货', { exact: true }).count()).toBe(1)
})

import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { sellerOrderApi, sellerRefundApi } from './api'

const openOffice = (route: string) => openApp(route, { as: 'shopper', staff: 'store' })

it('sends what waits, with the number of its parcel, and leaves to the counter what is collected', async () => {
  const app = await openOffice('/plugins2/Store/adminOrder/list?tabIndex=2')
  await app.tap('发货')
  await app.tap('确认发货')
  expect(app.text).toContain('请选择物流公司')
  await app.tap('物流公司')
  await app.tap('确认')
  await app.type('物流单号', 'SF20270101')
  await app.doubleTap('确认发货')
  expect(app.mall.callsOf(sellerOrderApi.send).map(({ query }) => query)).toEqual([
    { order_id: 8, express: '顺丰速运', express_no: 'SF20270101' },
  ])
  // What its buyer collects stays, to be written off.
  expect([app.has('发货'), app.has('到店自提')]).toEqual([false, true])
  await app.tap('待收货')
  expect(app.text).toContain('177.90')
})

it('answers what shoppers give back, and pays when the goods are there', async () => {
  const app = await openOffice('/plugins2/Store/adminOrder/refundList')
  await app.tap('正山小种 松烟香')
  await app.tap('拒绝申请')
  await app.tap('确定')
  expect(app.text).toContain('请输入拒绝原因')
  await app.type('拒绝原因', '已超过退货期限')
  // Behind the sheet the page shows what has arrived though its reply got lost.
  app.mall.loseReply(sellerRefundApi.refuse)
  await app.tap('确定')
  await app.browserBack()
  expect([app.has('商家已拒绝'), app.has('已超过退货期限'), app.has('同意申请')]).toEqual([true, true, false])
  await app.back()
  expect(app.has('待商家处理')).toBe(false)

  await app.tap('凤凰单丛 蜜兰香')
  app.mall.refuseNext(sellerRefundApi.takeBack, '请稍后再试')
  await app.tap('确认收货')
  await app.tap('确定')
  expect([app.has('请稍后再试'), app.has('确认收货')]).toEqual([true, true])
  await app.tap('确认收货')
  await app.tap('确定')
  expect([app.has('售后完成'), app.has('确认收货')]).toEqual([true, false])
})

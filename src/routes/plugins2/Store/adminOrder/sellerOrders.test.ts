import { expect, it } from 'vitest'
import { RefundStatus, RefundType } from '@/utils/api/records/refund'
import { Mall } from '@mall/index'
import { orders } from '@mall/stock/orders/orders'
import { refunds } from '@mall/stock/orders/refunds'
import { staffedStore } from '@mall/stock/shops/stores'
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

it.each([
  ['同意申请', ''],
  ['拒绝申请', '已拆封'],
])('after “%s” offers no answer any more to a buyer who has withdrawn meanwhile', async (answer, reason) => {
  const app = await openOffice('/plugins2/Store/adminOrder/refundList')
  await app.tap('正山小种 松烟香')
  const book = app.mall.of(refunds)
  book.ofStore(staffedStore).forEach((refund) => book.withdraw(refund))
  await app.tap(answer)
  if (reason) await app.type('请输入拒绝原因', reason)
  await app.tap('确定')
  expect([app.has('售后单不存在'), app.has('同意申请')]).toEqual([true, false])
})

it('tells the staff that a buyer wants the money back by now, before anything is sent', async () => {
  const app = await openOffice('/plugins2/Store/adminOrder/list?tabIndex=2')
  const { mall } = app
  const [waiting] = mall
    .of(orders)
    .ofStore(staffedStore)
    .filter(({ paidAt, isPickup, sentAt }) => paidAt && !isPickup && !sentAt)
  const refund = waiting && mall.of(refunds).askBefore(waiting, 0, RefundType.money, '不想要了')
  await app.tap('发货')
  expect(app.text).toContain('买家已对订单中的商品申请售后')
  await app.tap('取消')
  expect(app.has('确认发货')).toBe(false)
  await app.pullDown()
  expect(app.text).toContain('售后处理中')
  await app.open('/plugins2/Store/adminOrder/orderDetail', { id: waiting?.id })
  expect(app.text).not.toContain('交易单号')
  await app.tap('售后处理中')
  expect([app.route, app.query]).toEqual(['/plugins2/Store/admin/refundDetail', { id: String(refund?.id) }])
  await app.open('/plugins2/Store/adminOrder/refundList')
  expect(app.text).toMatch(new RegExp(`买家 .*订单编号 ${waiting?.no}`))
})

it('calls no request in progress that has been refused or settled', async () => {
  const mall = new Mall()
  const book = mall.of(refunds)
  for (const refund of book.ofStore(staffedStore)) {
    if (refund.status === RefundStatus.applied) book.refuse(refund, '已经送出')
    else book.takeBack(refund)
  }
  const app = await openApp('/plugins2/Store/adminOrder/list', { as: 'shopper', staff: 'store', mall })
  expect([app.has('已申请售后'), app.has('售后处理中')]).toEqual([true, false])
})

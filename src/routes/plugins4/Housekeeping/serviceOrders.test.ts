import { expect, it } from 'vitest'
import { h } from 'vue'
import { serviceOrderApi, ServiceStatus } from '@/modules/booking/orderApi'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { bills } from '@mall/stock/money/bills'
import { coupons, seededCopies } from '@mall/stock/money/coupons'
import { firstServiceOrder, serviceOrders } from '@mall/stock/orders/serviceOrders'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { technicians } from '@mall/stock/people/technicians'
import { fillAddress, payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import type { ServiceOrderRecord } from './api'
import { offeredWay, readWays } from './order/serviceWays'
import { cancelQuestion, serviceActions } from './serviceOrder'
import ServicePlace from './ServicePlace.vue'

const { user_id } = demoPeople.shopper
const list = '/plugins4/Housekeeping/service_order/list'
const detail = '/plugins4/Housekeeping/service_order/detail'
const goods = '/plugins2/reserveService/goodsDetail'
const newest = ({ mall }: OpenApp) => mall.of(serviceOrders).all[0]

it('orders a service for the person and minute that were chosen, at an address that was missing', async () => {
  const mall = new Mall()
  for (const { id } of mall.of(addresses).of(user_id)) mall.of(addresses).remove(user_id, id)
  const app = await openApp(`${goods}?goods_id=801`, { as: 'shopper', mall })
  await app.tap('60-100㎡')
  await app.tap('更多技师')
  await app.tap('周日')
  await app.tap('田桂香')
  await app.tap('确认选择（田桂香）')
  await app.tap('立即预约')
  await app.tap('我已阅读并同意')
  await app.tap('确定')
  expect(app.text).toContain('2027-01-03（周日）09:00')
  await app.tap('去支付')
  expect(mall.callsOf(serviceOrderApi.mall.create)).toEqual([])
  await app.wait(3000)
  await app.tap('请先添加地址')
  await fillAddress(app)
  await app.tap('去支付')
  await payFromBalance(app, '150.10')
  expect([app.route, app.query?.id]).toEqual([detail, String(newest(app)?.order.id)])
  expect(newest(app)).toMatchObject({ technician: { name: '田桂香' }, moment: '2027-01-03 09:00' })
  expect(mall.callsOf(serviceOrderApi.mall.create)[0]?.query).toMatchObject({
    type: 'reserve_now',
    data: { service_type: 1, shipping_type: '', mobile: '13900000005' },
  })
})

it("orders in a store at the store's own server, with the coupon that led there", async () => {
  const link = `${goods}?pageType=1&store_id=1&goods_id=805&coupon_id=${seededCopies.storeGoods}`
  const app = await openApp(link, { as: 'shopper' })
  await app.tap('门店分配')
  await app.tap('立即预约')
  expect(app.text).toMatch(/到店服务地址.*距您\d+米/)
  await app.tap('去支付')
  await payFromBalance(app, '66.69')
  const [made] = app.mall.callsOf(serviceOrderApi.store.create)
  expect(made?.query.data).toMatchObject({ user_coupon_ids: [seededCopies.storeGoods], service_type: 2 })
  expect([app.route, app.query?.id]).toEqual([detail, String(newest(app)?.order.id)])
  const usable = app.mall.of(coupons).usable(user_id, [{ goodsId: 805, price: 7800, count: 1 }], 1)
  expect(usable.map(({ user_coupon_id }) => user_coupon_id)).not.toContain(seededCopies.storeGoods)
})

it('tells of no distance to who hasn’t been found', async () => {
  const app = await onPage(() => h(ServicePlace, { place: { address: '文三路1号', distance: 1_100_000 } }))
  expect([app.text.includes('文三路1号'), app.text.includes('距您')]).toEqual([true, false])
})

it('books later what was bought without a time, and orders once though the reply got lost', async () => {
  const app = await openApp(`${goods}?goods_id=802`, { as: 'shopper' })
  await app.tap('立即预约')
  await app.tap('到店服务')
  await app.tap('暂不预约')
  app.mall.loseReply(serviceOrderApi.mall.create)
  await app.tap('去支付')
  expect(newest(app)).toMatchObject({ technician: undefined, moment: '', way: 2 })
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.mall.callsOf(serviceOrderApi.mall.create)).toHaveLength(1)

  await app.open(`${list}?tabIndex=2`)
  await app.tap('去预约')
  expect(app.query).toMatchObject({ pageType: '0', goods_id: '802', employee_selection: '2' })
  await app.tap('沈若溪')
  await app.tap('提交预约（沈若溪）')
  await app.wait(1000)
  expect(app.route).toBe(list)
  expect(newest(app)).toMatchObject({ technician: { name: '沈若溪' } })
})

it('takes the money for an order that the mall doesn’t number, and makes no second one', async () => {
  answer(serviceOrderApi.mall.create, (_, visit) => {
    const bill = visit.of(bills).open(user_id, 15_960, () => {})
    return { transaction: { trade_no: bill.no, trade_id: bill.id } }
  })
  const app = await openApp(`${goods}?goods_id=802`, { as: 'shopper' })
  await app.tap('立即预约')
  await app.tap('到店服务')
  await app.doubleTap('去支付')
  await payFromBalance(app, '159.60')
  expect([app.route, app.mall.callsOf(serviceOrderApi.mall.create).length]).toEqual([list, 1])
})

it('tells the page of the service to look again when the mall refuses its first price', async () => {
  const app = await openApp(`${goods}?goods_id=802`, { as: 'shopper' })
  const { preview } = serviceOrderApi.mall
  const loads = () => app.mall.calls.filter(({ path }) => path.endsWith('goods/detail')).length
  const before = loads()
  // The service's own page has asked once before.
  app.mall.hold(preview)()
  app.mall.refuseNext(preview, '该时间已被预约，请重新选择')
  await app.tap('立即预约')
  await app.wait(2000)
  expect(app.route).toBe(goods)
  expect(loads()).toBe(before + 1)
})

it('lets shoppers accept what was done for them and rate it', async () => {
  const app = await openApp(`${list}?tabIndex=4`, { as: 'shopper' })
  await app.tap('日常保洁 全屋打扫')
  await app.tap('确认验收')
  await app.tap('确定')
  await app.wait(500)
  expect(app.route).toBe(list)
  expect(app.text).not.toContain('日常保洁 全屋打扫')
  await app.tap('待评价')
  await app.tap('去评价')
  expect(app.text).toContain('时效性')
  await app.tap('准时守约')
  await app.type('说点什么呢...', '打扫得很干净')
  await app.tap('确认发布')
  await app.open('/plugins2/reserveService/commentList?scoreType=2&goods_id=801')
  expect(app.text).toContain('打扫得很干净')
})

it('shows one use of a service card among the services once it is booked', async () => {
  const card = {
    secondary_card_id: 1,
    order_no: 'SC1',
    reservation_service_type: 2,
    pageType: 1,
    store_id: 3,
  }
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open('/plugins2/reserveService/technicianSelect', { ...card, goods_id: 807, sku_id: 80_701 })
  await app.tap('门店分配')
  await app.tap('确认选择（门店分配）')
  await app.open(`${list}?tabIndex=3`)
  expect(app.text).toMatch(/日常保洁 .*?到店服务 .*?取消预约 出示预约码/)
})

it('warns who gives up one use of a service card late, and leaves the list then', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${list}?tabIndex=3`)
  await app.tap('取消预约')
  expect(app.text).toContain('则会被扣除2次服务机会')
  const booking = app.mall.of(serviceOrders).all.find(({ card }) => card)
  await app.tap('确定')
  await app.wait(500)
  expect(app.route).toBe('/pages/user/index')
  const [date = '', time = ''] = booking?.moment.split(' ') ?? []
  expect(booking?.technician && app.mall.of(technicians).isFree(booking.technician, date, time)).toBe(true)
})

it.each([
  ['refused', 6, true],
  ['not yet answered', 12, false],
])('asks for a time where the booked one was %s', async (_, place, asks) => {
  const app = await openApp(`${detail}?id=${firstServiceOrder + place}`, { as: 'shopper' })
  expect([app.has('已付款'), app.text.includes('请预约服务时间')]).toEqual([true, asks])
})

it('leads from a cancelled order to all of them', async () => {
  const app = await openApp(`${detail}?id=${firstServiceOrder + 11}`, { as: 'shopper' })
  await app.tap('取消订单')
  await app.tap('确定')
  expect([app.route, app.query]).toEqual([list, { tabIndex: '0' }])
  expect(app.text).toContain('已关闭')
})

const { unpaid, paid, booked, served, accepted, cancelled } = ServiceStatus
const bookable = { can_reserve: 1, reserve: { reserve_status: 0 } }
const ofCard = { is_secondary_card: 1 }

it.each<[number, Partial<ServiceOrderRecord>, string]>([
  [unpaid, {}, 'cancel pay rebuy'],
  [paid, bookable, 'afterSales reserve rebuy'],
  [paid, { ...bookable, can_reserve: 0 }, 'afterSales rebuy'],
  [booked, {}, 'afterSales reserveCode rebuy'],
  [served, {}, 'afterSales confirm rebuy'],
  [accepted, {}, 'rebuy comment'],
  [accepted, { is_comment: 1 }, 'rebuy'],
  [cancelled, {}, 'rebuy'],
  [paid, { ...bookable, ...ofCard }, 'cancelReserve'],
  [booked, ofCard, 'cancelReserve reserveCode'],
  [served, ofCard, 'confirm'],
])('an order in state %i with %j offers %s', (order_status, fields, expected) => {
  expect(serviceActions({ order_status, ...fields } as ServiceOrderRecord).join(' ')).toBe(expected)
})

const hour = 3_600_000
it.each([
  ['3 hours before', 3 * hour, {}, true],
  ['after its start', -hour, {}, true],
  ['30 hours before', 30 * hour, {}, false],
  ['3 hours before, where it costs nothing', 3 * hour, { reservation_cancel_type: 1 }, false],
  ['without a time', Number.NaN, {}, false],
])('a card booking that is cancelled %s', (_, ahead, terms, warns) => {
  const card = { reservation_cancel_type: 2, reservation_cancel_deduct: 2, reservation_cancel_hour: 24 }
  const order = {
    order_status: booked,
    reserve_date_time: Number.isNaN(ahead) ? '' : new Date(Date.now() + ahead).toISOString(),
    secondary_card: { ...card, ...terms },
  } as ServiceOrderRecord
  expect(cancelQuestion(order).includes('扣除2次')).toBe(warns)
})

it.each([
  ['2', 2],
  ['3', 1],
  ['', 1],
])('who wished way %j gets %i', (wished, expected) => {
  expect(offeredWay(readWays({ 1: '上门服务', 2: '到店服务' }), wished)).toBe(expected)
})

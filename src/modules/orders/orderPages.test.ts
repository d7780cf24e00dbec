import { expect, it } from 'vitest'
import { h } from 'vue'
import { mallOrderApi } from '@/routes/plugins7/editAddress/api'
import { mallApi } from '@/utils/api'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus, type OrderRecord } from '@/utils/api/records/order'
import { RefundType } from '@/utils/api/records/refund'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { addresses } from '@mall/stock/people/addresses'
import { orders } from '@mall/stock/orders/orders'
import { refunds } from '@mall/stock/orders/refunds'
import { demoPeople, people } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { onPage } from '@tests/onPage'
import MallOrderCard from './MallOrderCard.vue'
import type { OrderPage } from './types'
import { writeOffApi } from './writeOffApi'

/** An order of two pieces that its shopper has just made. */
function newOrder(mall: Mall) {
  const shopper = mall.of(people).byId(demoPeople.shopper.user_id)
  if (!shopper) throw new Error('the demo mall has lost its shopper')
  const [address] = mall.of(addresses).of(shopper.user_id)
  return mall.of(orders).create(shopper, { goods_id: 3, num: 2, address_id: address?.id }, 'buy_now').order
}

it('sends an order to another address once', async () => {
  const mall = new Mall()
  const { id } = newOrder(mall)
  const app = await openApp(`/plugins/pages/order/detail?id=${id}`, { as: 'shopper', mall })
  await app.tap('修改地址')
  await app.tap('提交修改')
  expect(app.text).toContain('请选择要新的收货地址')
  expect(mall.callsOf(mallOrderApi.modifyAddress)).toEqual([])
  await app.tap('江苏省苏州市姑苏区平江路 88 号桂香里 3 幢 201 室')
  await app.tap('提交修改')
  await app.tap('知道了')
  expect(app.route).toBe('/plugins/pages/order/detail')
  expect(app.text).toContain('林建国')
  expect(app.has('修改地址')).toBe(false)
})

it('shows where an order goes to though the reply to its change got lost', async () => {
  const mall = new Mall()
  const { id } = newOrder(mall)
  const app = await openApp(`/plugins/pages/order/detail?id=${id}`, { as: 'shopper', mall })
  await app.tap('修改地址')
  await app.tap('江苏省苏州市姑苏区平江路 88 号桂香里 3 幢 201 室')
  mall.loseReply(mallOrderApi.modifyAddress)
  await app.tap('提交修改')
  expect(app.text).toContain('操作可能已经成功')
  await app.back()
  expect(app.text).toContain('林建国')
})

it('sends an order to no address that was deleted on another phone', async () => {
  const mall = new Mall()
  const { id } = newOrder(mall)
  const app = await openApp(`/plugins/pages/order/detail?id=${id}`, { as: 'shopper', mall })
  await app.tap('修改地址')
  await app.tap('江苏省苏州市姑苏区平江路 88 号桂香里 3 幢 201 室')
  const { user_id } = demoPeople.shopper
  const chosen = mall
    .of(addresses)
    .records(user_id)
    .find(({ name }) => name === '林建国')
  mall.of(addresses).remove(user_id, chosen?.id ?? 0)
  await app.tap('提交修改')
  await app.tap('提交修改')
  expect(app.text).toContain('请选择要新的收货地址')
})

const line = { id: 1, goods_id: 1, goods_attr_id: 1, goods_name: '茶', pic_url: '', num: 1, price: '38.00' }
const record = {
  id: 1,
  order_no: 'QH1',
  order_status: 3,
  shipping_type: 1,
  detail: [{ ...line, order_status: 3, is_feedback: 0 }],
  created_at: '',
  shipping_money: '8.00',
  pay_money: '46.00',
  orderPrescriptionDetails: {},
}

it('leads from what an order says of a request to that request', async () => {
  const mall = new Mall()
  const order = newOrder(mall)
  const refund = mall.of(refunds).askBefore(order, 0, RefundType.money, '不想要了')
  const app = await openApp(`/plugins/pages/order/detail?id=${order.id}`, { as: 'shopper', mall })
  await app.tap('售后已完成')
  expect([app.route, app.query?.id]).toEqual(['/plugins/pages/refund/detail', String(refund?.id)])
})

it('asks before it gives up a return that is under way', async () => {
  answer(mallApi.order.detail, () => ({
    ...record,
    order_status: OrderStatus.shipped,
    is_show_return_btn: 1,
  }))
  const app = await openApp('/plugins/pages/order/detail?id=1', { as: 'shopper' })
  await app.tap('放弃退换货')
  await app.tap('取消')
  expect(app.mall.callsOf(orderApi.giveUpExchange)).toEqual([])
})

it('takes a nought for nothing, and hides only what each piece costs', async () => {
  // As text, which the type doesn't know.
  const texts = { score: '0', sun_single: { setting: '0' } } as object
  answer(mallApi.order.detail, () => ({ ...record, ...texts }))
  const app = await openApp('/plugins/pages/order/detail?id=1&isShowPrice=close', { as: 'shopper' })
  expect(app.text).toContain('运费 ￥8.00 实付款 ￥46.00')
  for (const words of ['￥38.00', '积分', '晒单', '用药人']) expect(app.text).not.toContain(words)
})

it.each(['0', '-1'])('names no payment of an order that was closed unpaid: %s', async (pay_time) => {
  const closed = { order_status: OrderStatus.closed, pay_time, rand_fee: '0.00' }
  answer(mallApi.order.detail, () => ({ ...record, ...closed }))
  const app = await openApp('/plugins/pages/order/detail?id=1', { as: 'shopper' })
  expect(app.text).toContain('订单金额 ￥46.00')
  expect(app.text).not.toMatch(/实付款|随机减/)
})

it('shows each parcel of an order with its newest step first', async () => {
  const app = await openApp('/plugins/pages/order/logistics?order_id=4', { as: 'shopper' })
  expect(app.text).toMatch(/承运来源：顺丰速运 .*派送中 .*快递员正在为您派送.*已揽收/)
  await app.tap('包裹-2')
  expect(app.text).toContain('承运来源：中通快递')
  await app.open('/plugins/pages/order/logistics', { order_id: 3 })
  expect(app.has('包裹-1')).toBe(false)
})

it('owes for an order in the currency of the store that sold it', async () => {
  const mall = new Mall()
  mall.of(mallConfig).store = { dollars_symbol: '€' }
  const order = { order_source: 'Store', down_payments: '497.00', credit_money: '10.00' } as OrderRecord
  const app = await onPage(() => h(MallOrderCard, { order, reply: {} as OrderPage, onCredit: true }), {
    mall,
  })
  expect(app.text).toMatch(/合计: €507.00 .*已支付金额€497.00，剩余支付金额 €10.00/)
})

it('takes what is still owed for an order, which then leaves the tab', async () => {
  const app = await openApp('/plugins/pages/order/creditOrder', { as: 'shopper' })
  expect(app.text).toContain('已支付金额￥398.00，剩余支付金额 ￥200.00')
  await app.tap('立即还款')
  await payFromBalance(app, '200.00')
  await app.open('/plugins/pages/order/creditOrder')
  expect(app.text).toContain('暂无赊账订单')
})

it.each([false, true])(
  'asks where an order goes to, and shows the rest without it: %s',
  async (isRefused) => {
    const mall = new Mall()
    if (isRefused) mall.refuseNext(orderApi.deliveryAddress, '订单不存在')
    const app = await openApp('/plugins/pages/order/detail?id=3', { as: 'shopper', mall })
    expect(app.text).toContain('林小满 13800000001')
    expect([app.text.includes('文三路 478 号'), app.text.includes('订单不存在')]).toEqual([!isRefused, false])
  },
)

const home = '文三路 478 号'
it.each([
  ['the neighbour who keeps it', false],
  ['nobody where the mall doesn’t say', true],
])('leads whoever fetches a parcel to %s, not to their own home', async (_, isRefused) => {
  const mall = new Mall()
  if (isRefused) mall.refuseNext(writeOffApi.code, '当前商品未配货')
  const app = await openApp('/plugins/pages/order/detail?id=11', { as: 'promoter', mall })
  const shown = [home, '自提点', '30000011', '当前商品未配货'].map((words) => app.text.includes(words))
  expect(shown).toEqual([false, !isRefused, false, false])
  await app.tap('核销码')
  expect(app.text).toContain('30000011')
})

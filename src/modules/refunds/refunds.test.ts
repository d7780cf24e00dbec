import { expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { RefundStatus, RefundType, type RefundRecord, type RefundTerms } from '@/utils/api/records/refund'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { refunds } from '@mall/stock/orders/refunds'
import { wallet } from '@mall/stock/money/wallet'
import { openApp, type OpenApp } from '@tests/kit'
import { shipmentsOfKind } from '@/routes/plugins/pages/refund/shipments'
import { refundAmount } from './refundAmount'
import { refundApi, supplierRefundApi } from './refundApi'
import { canSendBack, returnAddress } from './refundRules'

it.each([
  ['99.9', 3, 3, '99.90'],
  ['99.9', 3, 2, '66.60'],
  ['100', 3, 3, '100.00'],
  ['100', 3, 2, '66.67'],
  ['1.00', 150, 149, '0.99'],
  ['0.40', 100, 99, '0.40'],
])('￥%s for %i: %i of them give ￥%s', (goods_price, num, pieces, amount) => {
  expect(refundAmount({ goods_price, num }, pieces)).toBe(amount)
})

it('gives the money back in the currency of the store that sold the goods', async () => {
  const mall = new Mall()
  mall.of(mallConfig).store = { dollars_symbol: '€' }
  const goods_info = { order_source: 'Store', num: 1, price: '12.00', goods_price: '10.00' }
  answer(refundApi.toRefundSubmit, () => ({ feedback_type: [], goods_info }) as object as RefundTerms)
  const app = await openApp('/plugins/pages/refund/index?order_detail_id=1', { as: 'shopper', mall })
  expect(app.text).toMatch(/€12.00 .*退款金额 €10.00/)
})

it('asks for no reason where the mall has set up none', async () => {
  const feedback_type = [{ type: RefundType.money, name: '仅退款', reason: [] }]
  const goods_info = { num: 1, price: '12.00', goods_price: '10.00' }
  answer(refundApi.toRefundSubmit, () => ({ feedback_type, goods_info }) as object as RefundTerms)
  const app = await openApp('/plugins/pages/refund/index?order_detail_id=1', { as: 'shopper' })
  await app.type('请输入退货原因', '袋子破了')
  await app.tap('提交')
  expect(app.mall.callsOf(refundApi.doRefundSubmit)).toHaveLength(1)
})

async function choose(app: OpenApp, field: string, option: string) {
  await app.tap(field)
  await app.tap(option)
  await app.tap('确认')
}

async function submitReturn(app: OpenApp) {
  await app.tap('退换')
  await app.tap('退款且退货')
  await choose(app, '申请原因', '商品破损')
  await app.type('请输入退货原因', '袋子破了')
  await app.tap('提交')
}

async function askForReturn(app: OpenApp) {
  await submitReturn(app)
  expect([app.route, app.has('待商家处理')]).toEqual(['/plugins/pages/refund/detail', true])
  await app.wait(61_000)
  await app.pullDown()
  expect(app.text).toContain('商家已同意')
}

it('takes a line back: asked for, agreed to, withdrawn, asked for again, sent, and paid for', async () => {
  const mall = new Mall()
  const [order] = mall.of(orders).ofUser(demoPeople.shopper.user_id)
  const app = await openApp(`/plugins/pages/order/detail?id=${order?.id}`, { as: 'shopper', mall })
  await app.tap('退换')
  expect(app.text).toContain('退款金额 ￥49.90')
  await app.tap('提交')
  expect(app.text).toContain('请选择原因')
  await app.back()
  await askForReturn(app)
  await app.open('/plugins/pages/refund/list')
  await app.tap('撤销售后')
  await app.tap('确定')
  await app.back()
  await app.back()
  expect(app.route).toBe('/plugins/pages/order/detail')

  await askForReturn(app)
  await app.tap('填写物流单号')
  await choose(app, '物流公司', '顺丰速运')
  await app.type('请填写物流单号', 'SF 1234-56')
  expect(app.text).toContain('物流单号只能包含字母和数字')
  await app.tap('确认')
  await app.wait(500)
  expect(app.text).toMatch(/待商家收货 .*物流单号 SF123456/)

  await app.wait(61_000)
  await app.back()
  await app.pullDown()
  expect(app.has('已关闭')).toBe(true)
  await app.open('/plugins/pages/refund/list')
  expect(app.text).toContain('售后完成')
})

it('tells who has gone back before the reply that a return was asked for', async () => {
  const mall = new Mall()
  const [order] = mall.of(orders).ofUser(demoPeople.shopper.user_id)
  const app = await openApp(`/plugins/pages/order/detail?id=${order?.id}`, { as: 'shopper', mall })
  const arrive = mall.hold(refundApi.doRefundSubmit)
  await submitReturn(app)
  await app.back()
  arrive()
  await app.settle()
  expect(app.text).toContain('申请已提交')
})

it('names in the list the store that sold the goods', async () => {
  const app = await openApp('/plugins/pages/refund/list', { as: 'promoter' })
  expect(app.text).toContain('青禾茶馆·华星时代广场店 待商家处理')
})

it('says that money may have been asked for where the reply names no refund', async () => {
  const mall = new Mall()
  const [order] = mall.of(orders).ofUser(demoPeople.shopper.user_id)
  const app = await openApp(`/plugins/pages/order/detail?id=${order?.id}`, { as: 'shopper', mall })
  answer(refundApi.doRefundSubmit, () => [] as never)
  await submitReturn(app)
  expect(app.text).toContain('可能已经成功，请先查看结果')
})

it('asks a supplier for the money, has it back once it agrees, and leaves nothing to choose again', async () => {
  const { user_id } = demoPeople.shopper
  const app = await openApp('/plugins/pages/order/list', { as: 'shopper' })
  const before = app.mall.of(wallet).holds(user_id, 'balance')
  await app.open('/plugins/KrJuhe/refund', { order_detail_id: 300, shipping_status: 1 })
  await app.tap('仅退款')
  await choose(app, '申请原因', '不想要了')
  await app.type('请输入退货原因', '买多了')
  await app.tap('提交')
  await app.wait(61_000)
  await app.pullDown()
  expect(app.text).toContain('售后完成')
  expect(app.mall.of(wallet).holds(user_id, 'balance') - before).toBe(9800)
  await app.back()
  expect(app.route).toBe('/plugins/pages/order/list')
})

it('says why the merchant refused, and offers to withdraw', async () => {
  const app = await openApp('/plugins/pages/refund/detail?orderId=201', { as: 'shopper' })
  expect(app.mall.callsOf(mallApi.order.refundDetail).map(({ query }) => query)).toEqual([
    { order_detail_id: '201' },
  ])
  expect(app.text).toContain('请说明具体原因后重新申请')
  await app.tap('撤销申请')
  await app.tap('确定')
  expect(app.text).toContain('已撤销')
  expect(app.has('撤销申请')).toBe(false)
})

it.each([
  [
    { province: '浙江省', city: '杭州市', district: '余杭区', detail: '仓前街道 2 号' },
    '浙江省杭州市余杭区仓前街道 2 号 青禾售后 138',
  ],
  [{ address: '仓前街道 2 号' }, '仓前街道 2 号 青禾售后 138'],
  [
    { name: undefined, receiver_name: '售后组', region_name: '浙江省杭州市', address: '仓前街道 2 号' },
    '浙江省杭州市仓前街道 2 号 售后组 138',
  ],
  [
    {
      id: '7',
      mch_id: '12',
      city_code: '330100',
      is_default: '1',
      sort: '0',
      lat: '30.274085',
      updated_at: '1767225600',
      street: '仓前街道 2 号',
      tel: '0571-88886666',
    },
    '青禾售后 138 仓前街道 2 号 0571-88886666',
  ],
])('sends the goods back to %j', (place, text) => {
  const saler_address = JSON.stringify({ name: '青禾售后', mobile: '138', ...place })
  expect(returnAddress({ saler_address } as RefundRecord)).toBe(text)
})

const { agreed, returning } = RefundStatus
const { money, goods, exchange } = RefundType
it.each([
  [agreed, goods, '', true],
  [agreed, exchange, '[]', true],
  [agreed, money, '', false],
  [agreed, money, '{"address":"仓前街道 2 号"}', true],
  [returning, goods, '', false],
  [returning, goods, '{"address":"仓前街道 2 号"}', true],
])('in state %i, of type %i, with the address %j, a parcel can be named: %s', (state, type, address, can) => {
  const refund = { refund_status: state, type, saler_address: address } as RefundRecord
  expect(canSendBack(refund)).toBe(can)
  expect(canSendBack({ ...refund, orderDetail: { is_feedback: 0 } } as RefundRecord)).toBe(false)
})

it('ends an exchange when the shopper has the new goods', async () => {
  const app = await openApp('/plugins/pages/refund/index?order_detail_id=300', { as: 'shopper' })
  await app.tap('换货')
  await choose(app, '申请原因', '商品破损')
  await app.type('请输入退货原因', '盖子裂了')
  await app.tap('提交')
  await app.wait(61_000)
  const cases = app.mall.of(refunds)
  const refund = cases.find(demoPeople.shopper.user_id, { order_detail_id: 300 })
  cases.sendBack(refund, '顺丰速运', 'SF1')
  await app.wait(61_000)
  await app.open('/plugins/pages/refund/list')
  await app.tap('查看详情')
  await app.tap('确认收货')
  await app.tap('确定')
  expect(app.text).toContain('售后完成')
})

it.each(['Seckill', 'null', '', 'juhe_shop'])(
  'sends the goods of "%s" orders to who sold them',
  async (key) => {
    const app = await openApp(`/plugins/pages/refund/logistics-num?id=1&key=${key}`, { as: 'shopper' })
    const isMalls = key !== 'juhe_shop'
    expect(app.mall.callsOf(refundApi.carriers)).toHaveLength(isMalls ? 1 : 0)
    expect(Boolean(shipmentsOfKind(key).sendsCode)).toBe(!isMalls)
  },
)

it('names who brings a parcel by what was typed where the supplier lists nobody, and by no code', async () => {
  const supplier = supplierRefundApi('juhe-shop/v1/default')
  answer(supplier.carriers, () => [])
  answer(supplier.sendBack, () => null)
  const app = await openApp('/plugins/pages/refund/logistics-num?id=1&key=juhe_shop', { as: 'shopper' })
  await app.type('请填写物流公司', '顺丰速运')
  await app.type('请填写物流单号', 'SF1')
  await app.tap('确认')
  expect(app.mall.callsOf(supplier.sendBack)[0]?.query).toMatchObject({
    express: '顺丰速运',
    express_code: '',
  })
})

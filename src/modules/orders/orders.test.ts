import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it } from 'vitest'
import { OrderStatus, type OrderGoodsRecord, type OrderRecord } from '@/utils/api/records/order'
import { orderTotal } from './mallOrder'
import { orderButtons } from './orderButtons'
import { canRefund, orderLink } from './orderLinks'
import { countdownText } from './orderStatus'

const order = (status: keyof typeof OrderStatus, fields: Partial<OrderRecord> = {}): OrderRecord => ({
  id: 1,
  order_no: 'QH1',
  order_status: OrderStatus[status],
  shipping_type: 1,
  detail: [] as OrderGoodsRecord[],
  created_at: '',
  pay_money: '10.00',
  ...fields,
})
beforeEach(() => setActivePinia(createPinia()))

const namesOf = (record: OrderRecord, addons: string[] = [], inList = false) =>
  orderButtons(record, { has: (addon) => addons.includes(addon), inList }).map(({ name }) => name)

describe('the buttons of an order', () => {
  it.each([
    ['unpaid', {}, ['修改地址', '取消订单', '去支付']],
    ['unpaid', { is_show_update_address: 1 }, ['取消订单', '去支付']],
    ['unpaid', { marketing_type: 'Store' }, ['取消订单', '去支付']],
    ['unpaid', { order_source: 'Zentaro', extra_info: '{"zentaro_rp_order_rp_id":5}' }, ['去支付']],
    ['paid', {}, ['修改地址', '提醒发货']],
    ['paid', { partial_shipment: 1 }, ['提醒发货', '查看物流']],
    ['shipped', {}, ['查看物流', '确认收货']],
    ['shipped', { is_virtual: 1 }, ['确认收货']],
    ['shipped', { is_show_return_btn: 1 }, ['放弃退换货', '查看物流', '确认收货']],
    ['received', {}, ['查看物流', '再次购买', '去评论']],
    ['received', { shipping_type: 2 }, ['再次购买', '去评论']],
    ['closed', {}, []],
    ['awaitingConsultationFee', {}, ['取消订单', '去问诊']],
  ] as const)('%s %j', (status, fields, names) => {
    expect(namesOf(order(status, fields))).toEqual(names)
  })

  it('is the pick-up code in place of the receipt where a clerk writes it off', () => {
    const pickup = { shipping_type: 2, is_community_pickup: 1, pickup_info: { is_enable_write_off: 1 } }
    expect(namesOf(order('shipped', pickup), ['Community'])).toEqual(['查看物流', '核销码'])
    expect(namesOf(order('shipped', { ...pickup, pickup_info: {} }), ['Community'])).toEqual([
      '查看物流',
      '确认收货',
    ])
  })

  it('leaves presale orders to their add-on', () => {
    const presale = order('unpaid', { marketing_type: 'DepositPresale' })
    expect(namesOf(presale, ['DepositPresale'])).toEqual([])
    expect(namesOf(presale)).toContain('去支付')
    const closed = order('closed', { marketing_type: 'DepositPresale' })
    expect(namesOf(closed, ['DepositPresale'], true)).toEqual(['删除订单'])
  })

  it('offers more in the list', () => {
    expect(namesOf(order('closed'), [], true)).toEqual(['删除订单'])
    expect(namesOf(order('awaitingConsultationFee'), [], true)).toEqual(['取消订单', '去问诊', '修改地址'])
  })
})

it.each([
  [0, '申请开票'],
  [1, '开票详情'],
  [2, undefined],
  [undefined, undefined],
])('with %s for its invoice, a completed order offers %s', (is_bill, name) => {
  const buttons = orderButtons(order('completed', { is_bill }), {
    has: () => false,
    inList: true,
    hasInvoices: true,
  })
  expect(buttons.find(({ key }) => key === 'invoice')?.name).toBe(name)
})

it.each([
  [1, false],
  [0, true],
  [undefined, true],
])('with %s for its after-sales, a line can go back: %s', (is_feedback, isAllowed) => {
  const line = { order_status: OrderStatus.paid, is_show_return_btn: 1, is_feedback } as OrderGoodsRecord
  expect(canRefund(line, order('paid'))).toBe(isAllowed)
})

it('greys of the buttons only the one that cancels', () => {
  const buttons = orderButtons(order('unpaid'), { has: () => false })
  expect(buttons.map(({ look }) => look)).toEqual(['own', 'later', 'main'])
})

it.each<[Partial<OrderRecord>, string | undefined]>([
  [{}, '/plugins/pages/order/detail?id=1'],
  [{ type: 2 }, undefined],
  [{ type: 2, is_dravik_order: 1 }, '/customDesigns/DravikStore/order/detail?id=1'],
])('an order with %j opens %s', (fields, page) => {
  expect(orderLink(order('paid', fields))).toBe(page)
})

it.each<[Partial<OrderRecord>, string]>([
  [{ extra_info: '980积分' }, '980积分'],
  [{ extra_info: '{"score_mall":{"goods_id":3}}' }, '￥10.00'],
  [{ extra_info: { score_mall: { goods_id: 3 } } }, '￥10.00'],
])('an order that was paid in points, with %j, comes to %s', (fields, amount) => {
  expect(orderTotal(order('paid', { marketing_type: 'ScoreMall', ...fields })).amount).toBe(amount)
})

it.each([
  [3725, '01:02:05'],
  [59, '00:59'],
  [0, '00:00'],
])('%d seconds are %s', (seconds, text) => {
  expect(countdownText(seconds)).toBe(text)
})

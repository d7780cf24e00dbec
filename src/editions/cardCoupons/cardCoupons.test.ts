import { expect, it } from 'vitest'
import { cardCouponsApi } from '@/routes/plugins2/CardCoupons/api'
import type { OrderRecord } from '@/utils/api/records/order'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { cardApi } from './api'

const shoppingCard = '/plugins2/CardCoupons/shoppingCard/index'
const second = '/plugins6/CardCouponsOptimization'

it('spends the shopping card, and puts the card that came with the goods onto it', async () => {
  const app = await openApp(`${second}/goodsDetail?goods_id=20`, { as: 'shopper' })
  await app.tap('立即兑换')
  await app.tap('立即兑换')
  await app.tap('青禾购物卡')
  expect(app.text).toContain('￥ 102 .05')
  await app.tap('青禾购物卡')
  await app.tap('提交订单')
  // The card pays the goods, not the way.
  await payFromBalance(app, '8.00')

  const owner = await openApp(`${second}/orderList`, { as: 'shopper', mall: app.mall })
  await owner.tap('待发货')
  await owner.tap('藤条扩香 120ml')
  await owner.tap('查看卡券')
  await owner.tap('充入购物卡')
  await owner.tap('确定')
  expect(owner.text).not.toContain('藤条扩香 120ml积分卡')
  await owner.open(shoppingCard)
  expect(owner.text).toContain('备注：藤条扩香 120ml积分卡')
  expect(owner.text).toContain('-94.05')
})

it('names zones and changes that the server leaves nameless, and asks for one zone', async () => {
  answer(cardCouponsApi.getUserInfo, () => ({ self_zone_name: '茶礼区', self_zone: 12, type: null }))
  answer(cardCouponsApi.getCapitalList, () => ({
    list: [{ type: 'unknown', change_type: 'unknown', created_at: 0 }],
    page_count: 1,
  }))
  const app = await openApp(shoppingCard, { as: 'shopper' })
  expect(app.text).toMatch(/购物卡 .*茶礼区 12 大众消费区 0 累计茶礼区：0 累计大众消费区：0/)
  expect(app.text).toMatch(/茶礼区：-- .*-0 .*备注：--/)
  await app.tap('自营区')
  await app.tap('全部')
  const asked = app.mall.callsOf(cardCouponsApi.getCapitalList).map(({ query }) => query.type)
  expect(asked).toEqual(['', 'self_zone', ''])
})

const line = { id: 1, goods_id: 1, goods_attr_id: 1, goods_name: '茶', pic_url: '', num: 1, price: '1' }
const orderOf = (fields: Partial<OrderRecord>): OrderRecord => ({
  id: 1,
  order_no: '1',
  order_status: 0,
  shipping_type: 1,
  detail: [{ ...line, order_status: 0, is_feedback: 0, platform_store_clerk_code: 1 }],
  created_at: '2027-01-01',
  pay_money: '1',
  WaterPurifier: { is_show: 1, activate_code: [{ code: 'QH-1', status: 0 }] },
  ...fields,
})
const credit = { down_payments: '2', credit_money: '3' }
const codes = ['查看核销码', '激活码', 'QH-1']

it.each([
  ['the first', { order_status: 0 }, '全部', ['取消订单', '去支付'], [...codes, '修改地址']],
  ['the first', { marketing_type: 'DepositPresale' }, '全部', [], ['取消订单', '去支付']],
  ['the first', credit, '赊账', ['立即还款', '￥3.00'], ['取消订单', '去支付']],
  ['the first', { order_status: -4 }, '全部', [], ['删除订单']],
  ['the first', { order_status: 4, is_bill: 1 }, '全部', ['再次购买', '开票详情'], ['更多']],
  ['the second', { order_status: 0 }, '全部', ['取消订单', '去支付', ...codes], ['修改地址']],
  ['the second', credit, '赊账', ['立即还款', '取消订单', '去支付'], []],
  ['the second', { order_status: -4 }, '全部', ['删除订单'], []],
  ['the second', { order_status: 4, is_bill: 0 }, '全部', ['更多'], ['再次购买', '申请开票']],
] as const)(
  'in %s edition an order with %j in %s offers %j, not %j',
  async (edition, order, tab, on, off) => {
    answer(cardApi.orders, () => ({ list: [orderOf(order)], page_count: 1 }))
    const list = edition === 'the first' ? '/plugins2/CardCoupons/order/list' : `${second}/orderList`
    const app = await openApp(list, { as: 'shopper' })
    await app.tap(tab)
    expect([...on, ...off].filter((words) => app.has(words))).toEqual([...on])
  },
)

it('pays for a film ticket and shows only where unpaid ones are what can be paid', async () => {
  const app = await openApp(`${second}/orderList`, { as: 'shopper' })
  await app.tap('商城订单')
  await app.tap('电影订单')
  expect(app.text).toContain('总价： 99.80￥')
  expect(app.has('取消订单')).toBe(true)
  await app.tap('去付款')
  await payFromBalance(app, '99.80')
  expect(app.route).toBe(`${second}/movieOrderList`)
  expect(app.text).toContain('湖滨影城 出票中')
  expect(app.has('去付款')).toBe(false)
})

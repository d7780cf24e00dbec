import { describe, expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { answer } from '@mall/engine'
import { campaignId } from '@mall/stock/campaigns/campaignIds'
import { wallet } from '@mall/stock/money/wallet'
import { demoPeople } from '@mall/stock/people/people'
import { earnestApi, PresaleStatus } from './api'
import { payments, shippingText, stageText } from './stages'

const folder = '/plugins1/earnest'
const amountAfter = (app: OpenApp, words: string) =>
  new RegExp(`${words} ?￥(\\d+\\.\\d\\d)`).exec(app.text)?.[1] ?? 'no amount'

it('takes a deposit with the order, then the rest', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('付定金')
  await app.tap('付定金')
  await app.tap('2.5kg')
  await app.tap('付定金')
  expect(app.query).toMatchObject({ key: 'earnest_buy', type: 'buy_now' })
  expect(app.text).toContain('阶段2尾款 2027-01-01开始支付')
  await app.tap('提交订单')
  await payFromBalance(app, amountAfter(app, '阶段1等待买家付款'))
  expect([app.route, app.query]).toEqual([`${folder}/order/list`, { current: '1' }])

  await app.tap('付尾款')
  await payFromBalance(app, amountAfter(app, '尾款待支付'))
  expect([app.query, app.has('提醒发货')]).toEqual([{ current: '2' }, true])
  const order_id = Number(app.mall.callsOf(earnestApi.pay_final_payment)[0]?.query.order_id)
  await app.open(`${folder}/order/earnestDetail`, { id: order_id })
  expect(app.text).toContain('尾款已支付')
  expect(app.has('提醒发货')).toBe(true)
})

describe('a deposit that points pay', () => {
  async function openPaid() {
    const app = await openApp(submit, { as: 'shopper' })
    const { user_id } = demoPeople.shopper
    app.mall.of(wallet).credit(user_id, 'score', 100_000, '活动赠送', { kind: 'task' })
    await app.pullDown()
    await app.tap('积分抵扣')
    return app
  }

  it('takes no money', async () => {
    const app = await openPaid()
    await app.tap('提交订单')
    expect([app.route, app.query]).toEqual([`${folder}/order/list`, { current: '0' }])
    expect(app.text).toMatch(/尾款已支付 ?￥0\.00 定金已支付 ?￥0\.00/)
  })

  it('leads to its order, whatever that waits for, when the reply got lost', async () => {
    const app = await openPaid()
    app.mall.loseReply(earnestApi.order_create)
    await app.tap('提交订单')
    await app.tap('提交订单')
    expect([app.route, app.query]).toEqual([`${folder}/order/list`, { current: '0' }])
    expect(app.mall.callsOf(earnestApi.order_create)).toHaveLength(1)
  })
})

it('names the price of the sale with the goods and with each specification, not the usual one', async () => {
  const app = await openApp(`${folder}/presellDetail?id=${campaignId(1)}`, { as: 'shopper' })
  const { price, presale_price, attr } = await earnestApi.goods({ id: campaignId(1) })
  const dearest = attr.at(-1)
  const shown = (amount: unknown) => app.text.replaceAll(' ', '').includes(`￥${String(amount)}`)
  expect([price === presale_price, shown(presale_price)]).toEqual([false, true])
  await app.tap('付定金')
  await app.tap('250g 礼盒')
  expect([shown(dearest?.presale_price), shown(dearest?.price)]).toEqual([true, false])
})

const submit = `${folder}/order/submit?type=buy_now&params=${JSON.stringify({ goods_id: 1, num: 1 })}`

it('makes no second order when the trade of the deposit can’t be had', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  app.mall.refuseNext(earnestApi.pay_presale_payment, '系统繁忙')
  await app.tap('提交订单')
  expect(app.text).toContain('系统繁忙')
  await app.tap('去支付')
  expect(app.has('收银台')).toBe(true)
  expect(app.mall.callsOf(earnestApi.order_create)).toHaveLength(1)
})

it('takes the deposit of the order whose reply got lost, not of an older one', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  await app.tap('提交订单')
  await app.open(submit)
  app.mall.loseReply(earnestApi.order_create)
  await app.tap('提交订单')
  await app.tap('提交订单')
  expect(app.has('收银台')).toBe(true)
  expect(app.mall.callsOf(earnestApi.order_create)).toHaveLength(2)
  const [older, lost] = app.mall.callsOf(earnestApi.pay_presale_payment).map(({ query }) => query.order_id)
  expect(lost).toBeGreaterThan(Number(older))
})

it('goes on from a deposit of which only the mall has heard', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  await app.tap('提交订单')
  app.mall.loseReply(mallApi.order.payment)
  await payFromBalance(app)
  await app.tap('关闭')
  expect([app.route, app.query]).toEqual([`${folder}/order/list`, { current: '1' }])
})

it('still offers all coupons once one of them is chosen', async () => {
  const coupon = { id: 3, user_coupon_id: 31, name: '会员日折扣券', type: 1 }
  answer(earnestApi.orderpreview, ({ data }) => ({
    group_order_goods: [],
    total_pay_money: '20.00',
    marketing: { deduct: { coupon: { list: data.user_coupon_ids?.length ? [] : [coupon] } } },
  }))
  const app = await openApp(submit, { as: 'shopper' })
  await app.tap('优惠券')
  await app.tap('会员日折扣券')
  await app.tap('确定')
  await app.tap('优惠券')
  expect(app.has('会员日折扣券')).toBe(true)
})

it('takes one coupon, also of those that other orders take several of', async () => {
  const app = await openApp(submit.replace('"num":1', '"num":5'), { as: 'shopper' })
  await app.tap('优惠券')
  await app.tap('满减券')
  for (const row of [0, 1]) await app.tap('居家好物满减券', row)
  await app.tap('确定')
  expect(app.mall.callsOf(earnestApi.orderpreview).at(-1)?.query).toMatchObject({
    data: { user_coupon_ids: [expect.any(Number)] },
  })
})

it('keeps from its home what the mall shows to no level', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.text).toContain('人付款')
  const blocks = JSON.parse((await earnestApi.index()).content ?? '')
  const permission = [{ list: [0, 1, 2, 3].map((level) => ({ level, checked: false })) }]
  const content = JSON.stringify(blocks.map((block: object) => ({ ...block, permission })))
  answer(earnestApi.index, () => ({ content }))
  await app.pullDown()
  expect(app.text).not.toContain('人付款')
})

describe('the orders', () => {
  it('are called off with a question, and shown anew', async () => {
    const app = await openApp(`${folder}/order/list?current=0`, { as: 'shopper' })
    await app.tap('取消订单')
    await app.tap('确定')
    expect(app.mall.callsOf(earnestApi.order_cancel)[0]?.query).toMatchObject({ order_status: -4 })
    await app.wait(500)
    expect([app.has('取消订单'), app.has('付尾款')]).toEqual([false, true])
  })

  it.each([
    ['list?current=2', 'list'],
    ['earnestDetail?id=804', 'list'],
  ])('are received in %s', async (page, after) => {
    const app = await openApp(`${folder}/order/list?current=2`, { as: 'shopper' })
    if (page.startsWith('earnest')) await app.open(`${folder}/order/${page}`)
    await app.tap('确认收货')
    await app.tap('确定')
    expect(app.mall.callsOf(earnestApi.order_receipt)).toHaveLength(1)
    await app.wait(500)
    expect(app.route).toBe(`${folder}/order/${after}`)
  })
})

it.each([
  [PresaleStatus.finalDue, ['付尾款']],
  [PresaleStatus.paid, ['提醒发货', '查看物流', '确认收货', '去评论']],
])(
  'offers what an order in stage %i may need, though the mall tells only of its payments',
  async (stage, buttons) => {
    const order = {
      id: 805,
      order_status: stage,
      deposit_price: '20.00',
      deposit_presale_price: '99.90',
      depositPresaleActive: terms,
    }
    answer(earnestApi.orders, () => ({ list: [order], page_count: 1 }))
    answer(earnestApi.order, () => order)
    const app = await openApp(`${folder}/order/list?current=${stage}`, { as: 'shopper' })
    expect(app.text).toMatch(/尾款.支付￥79\.90/)
    for (const button of buttons) expect(app.has(button)).toBe(true)
    await app.open(`${folder}/order/earnestDetail`, { id: order.id })
    await app.tap(buttons[0] ?? '')
    expect(app.has('收银台')).toBe(stage === PresaleStatus.finalDue)
  },
)

const terms = {
  deposit_price: '10',
  final_payment_start_at: '2024-06-18 10:00:00',
  final_payment_end_at: new Date(2024, 5, 20, 18).getTime() / 1000,
  delivery_time_way: 1,
  shipping_days: 7,
}

it.each([
  [0, '2024-06-18 10:00开始支付尾款', '尾款待支付', '定金待支付'],
  [1, '2024-06-20 18:00后超时支付尾款', '尾款待支付', '定金已支付'],
  [2, '7天后发货', '尾款已支付', '定金已支付'],
  [3, '超时未支付尾款', '尾款待支付', '定金已支付'],
  [4, '订单已关闭', '尾款', '定金'],
  [9, '', '尾款待支付', '定金已支付'],
])('an order in stage %i says "%s"', (order_status, text, final, deposit) => {
  const order = {
    order_status,
    goods_status: 1,
    deposit_price: '20',
    deposit_presale_price: '99.9',
    depositPresaleActive: terms,
  }
  expect(stageText(order)).toBe(text)
  expect(payments(order)).toEqual({
    final: { name: final, amount: '￥79.90' },
    deposit: { name: deposit, amount: '￥20.00' },
  })
})

it.each([
  [{ delivery_time_way: 1, shipping_days: 0 }, '准备发货中'],
  [
    { delivery_time_way: 0, shipping_days: 3, send_goods_start_at: '2024-06-25 00:00:00' },
    '2024-06-25后发货',
  ],
  [{ delivery_time_way: 0, shipping_days: 3, send_goods_start_at: '' }, ''],
  [{ delivery_time_way: 2, shipping_days: 3 }, ''],
])('%o ships: "%s"', (shipping, text) => expect(shippingText(shipping)).toBe(text))

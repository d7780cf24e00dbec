import { describe, expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { coupons } from '@mall/stock/money/coupons'
import { carts, purchaserCarts, storeCarts } from '@mall/stock/orders/cart'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { openApp, type OpenApp } from '@tests/kit'
import { storeOrderApi } from '@/editions/storeOrders/api'
import { checkoutOf } from '@/modules/orderKinds'
import { earnestApi } from '@/routes/plugins1/earnest/api'
import { cakeApi } from '@/routes/plugins2/Cake/api'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import type { OrderData, OrderPreview } from '@/utils/api/records/checkout'
import { orderLimitApi } from './orderChecks'
import { valetOrderApi } from './valetOrderApi'

const { user_id } = demoPeople.shopper
const [tin, box] = [301, 302]
function submit(order: OrderData, query: Record<string, string> = {}) {
  const named = new URLSearchParams({ type: 'buy_now', ...query, params: JSON.stringify(order) })
  return `/plugins/pages/order/submit?${named}&goods_ids=[3]`
}

const tea = submit({ goods_id: 3, num: 2 })

const lastPriced = ({ mall }: OpenApp) => mall.callsOf(mallApi.order.preview).at(-1)?.query

/** A price of which only the receiver and some fields matter. */
function priced({ address_id: id }: OrderData, fields: Partial<OrderPreview>): OrderPreview {
  const address_info = id ? { id, name: '林小满', mobile: '13800000001' } : null
  return { group_order_goods: [], is_address: 1, total_pay_money: '50.00', address_info, ...fields }
}

describe('exchange coupons', () => {
  const exchanged = 5

  async function turn(app: OpenApp, rows: number[]) {
    await app.tap('优惠券')
    await app.tap('兑换券')
    for (const row of rows) await app.tap('正山小种兑换券', row)
    await app.tap('确定')
  }

  it.each([
    ['the mall’s cart', carts, {}, {}, mallApi.cart.updateCart],
    ['the stores’ cart', storeCarts, { storeId: 1 }, { key: 'Store' }, addonCalls.Store.addCart],
    ['the purchasers’ cart', purchaserCarts, {}, { key: 'Purchase' }, addonCalls.Purchase.addCart],
  ] as const)(
    'take the pieces that are missing from %s, and give them back',
    async (_, cart, line, query, change) => {
      const mall = new Mall()
      for (const attrId of [box, tin])
        mall.of(cart).add(user_id, { goodsId: 3, attrId, count: attrId === tin ? 1 : 2, ...line })
      // The shopper has one already.
      for (let copy = 1; copy < 4; copy += 1) mall.of(coupons).give(user_id, exchanged)
      const stores = 'storeId' in line ? { store_id: [line.storeId, line.storeId] } : {}
      const order = submit({ attr_ids: [tin, box], ...stores }, { type: 'cart', ...query })
      const app = await openApp(order, { as: 'shopper', mall })
      const held = () =>
        [tin, box].map(
          (id) =>
            mall
              .of(cart)
              .of(user_id)
              .find(({ attrId }) => attrId === id)?.count,
        )
      mall.loseReply(change)
      await turn(app, [0, 1, 2, 3])
      await turn(app, [0, 1, 2, 3])
      expect(held()).toEqual([2, 2])
      await turn(app, [0, 1, 2, 3])
      expect(held()).toEqual([1, 2])
    },
  )

  it.each([
    ['fewer of them', (app: OpenApp) => turn(app, [0]), 1],
    ['points in their place', (app: OpenApp) => app.tap('积分抵扣'), 0],
  ] as const)(
    'are ordered as they were priced last: %s, while the cart still takes four',
    async (_, choose, left) => {
      const mall = new Mall()
      mall.of(carts).add(user_id, { goodsId: 3, attrId: tin, count: 1 })
      for (let copy = 1; copy < 4; copy += 1) mall.of(coupons).give(user_id, exchanged)
      const app = await openApp(submit({ attr_ids: [tin] }, { type: 'cart' }), { as: 'shopper', mall })
      const arrive = mall.hold(mallApi.cart.updateCart)
      await turn(app, [0, 1, 2, 3])
      await choose(app)
      await app.tap('提交订单')
      expect(app.text).toContain('正在更新价格')
      arrive()
      await app.settle()
      expect(mall.of(carts).of(user_id)[0]?.count).toBe(1)
      await app.tap('提交订单')
      const [made] = mall.callsOf(mallApi.order.create)
      expect(made?.query.data).toMatchObject({ ...(lastPriced(app)?.data as object) })
      expect(made?.query.data).toHaveProperty('user_coupon_ids.length', left)
    },
  )

  it.each([
    ['leave the cart as it was for who orders nothing', false, [1]],
    ['put nothing back that an order has taken whose reply got lost', true, []],
  ])('%s', async (_, isLost, left) => {
    const mall = new Mall()
    mall.of(carts).remove(user_id, [tin])
    mall.of(carts).add(user_id, { goodsId: 3, attrId: tin, count: 1 })
    for (let copy = 1; copy < 4; copy += 1) mall.of(coupons).give(user_id, exchanged)
    const app = await openApp('/pages/cart/index', { as: 'shopper', mall })
    await app.open(submit({ attr_ids: [tin] }, { type: 'cart' }))
    await turn(app, [0, 1, 2, 3])
    const held = () =>
      mall
        .of(carts)
        .of(user_id)
        .filter(({ attrId }) => attrId === tin)
    expect(held()).toMatchObject([{ count: 4 }])
    if (isLost) mall.loseReply(mallApi.order.create)
    if (isLost) await app.tap('提交订单')
    await app.back()
    expect(app.route).toBe('/pages/cart/index')
    expect(held().map(({ count }) => count)).toEqual(left)
  })

  it('can be used though they came after the order was priced', async () => {
    const app = await openApp(tea, { as: 'shopper' })
    app.mall.of(coupons).give(user_id, exchanged)
    await turn(app, [1])
    expect(lastPriced(app)?.data).toHaveProperty('user_coupon_ids.length', 1)
  })

  it('stay chosen where the picker was closed and is left on another list', async () => {
    const app = await openApp(tea, { as: 'shopper' })
    await turn(app, [0])
    const total = /合计： ￥ \d+ \.\d+/.exec(app.text)?.[0] ?? ''
    await app.tap('优惠券')
    document.querySelector<HTMLElement>('.van-popup__close-icon')?.click()
    await app.wait(500)
    await app.tap('优惠券')
    await app.tap('折扣券')
    await app.tap('确定')
    expect(app.text).toContain(total)
    expect(lastPriced(app)).toMatchObject({ data: { user_coupon_ids: [expect.any(Number)] } })
  })
})

const anywhere = { latitude: 0, longitude: 0 }
const unnamed = { address_id: 0, contact_name: '', contact_phone: '' }
it.each([
  ['/plugins/pages/order/submit', mallApi.order.preview, { ...unnamed, ...anywhere }],
  ['/plugins2/Cake/order/submit', cakeApi.preview, { ...unnamed, is_use_buying_card: true }],
  ['/plugins1/earnest/order/submit', earnestApi.orderpreview, { address_id: 0 }],
  [
    '/customDesigns/DravikStore/order/orderSubmit',
    storeOrderApi('dravik').preview,
    { address_id: '', latitude: '', longitude: '' },
  ],
])('%s asks its first price with all that a strict server reads', async (route, call, fields) => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('Community')
  const app = await openApp(tea.replace('/plugins/pages/order/submit', route), { as: 'shopper', mall })
  expect(app.mall.callsOf(call)[0]?.query.data).toMatchObject(fields)
})

it.each([
  ['refused', (mall: Mall) => mall.refuseNext(mallApi.user.address, '系统繁忙')],
  ['lost', (mall: Mall) => mall.lose(mallApi.user.address)],
] as const)('lets one choose the address when the usual one is %s', async (_, fail) => {
  answer(mallApi.order.preview, ({ data }) => priced(data, {}))
  const mall = new Mall()
  fail(mall)
  const app = await openApp(tea, { as: 'shopper', mall })
  await app.tap('请选择收货地址')
  expect(app.route).toBe('/plugins/pages/settings/address')
  await app.back()
  expect(lastPriced(app)).toMatchObject({ data: { address_id: mall.of(addresses).of(user_id)[0]?.id } })
})

it.each([[null], [[]], [{}], [{ list: null }]])(
  'asks for an address when the book reads %j',
  async (book) => {
    answer(mallApi.user.address, () => book as never)
    const app = await openApp(tea, { as: 'newcomer' })
    await app.tap('请先添加地址')
    expect(app.route).toBe('/plugins/pages/settings/edit-address')
  },
)

it('shows the address that can’t be delivered to, with the reason', async () => {
  answer(mallApi.order.preview, ({ data }, visit) => {
    const [home] = visit.of(addresses).of(user_id)
    return [home?.id, 0, undefined].includes(data.address_id) ? priced(data, {}) : refuse('该地区暂不配送')
  })
  const app = await openApp(tea, { as: 'shopper' })
  const far = () => app.screen.some((layer) => /林建国.*该地区暂不配送/.test(layer.textContent ?? ''))
  await app.tap('林小满 13800000001')
  await app.tap('林建国')
  await app.wait(3000)
  expect(far()).toBe(true)
  await app.tap('林建国 13800000011')
  await app.tap('林小满')
  expect(far()).toBe(false)
  expect(app.has('林小满 13800000001')).toBe(true)
})

it.each([
  ['edited', 1],
  ['chosen', 1],
])('prices a group’s order once when its address was %s', async (how, times) => {
  const { preview } = checkoutOf('group_buy')
  const app = await openApp(submit({ goods_id: 3, num: 1 }, { key: 'group_buy' }), { as: 'shopper' })
  const book = app.mall.of(addresses)
  const [home] = book.records(user_id)
  const before = app.mall.callsOf(preview).length
  await app.tap('林小满 13800000001')
  if (how === 'edited' && home) book.save(user_id, { ...home, mobile: '13900000099' })
  await (how === 'edited' ? app.back() : app.tap('林建国'))
  expect(app.mall.callsOf(preview)).toHaveLength(before + times)
  expect(app.has(how === 'edited' ? '林小满 13900000099' : '林小满 13800000001')).toBe(how === 'edited')
})

it('asks the member’s code for an order in their name where the mall wants one', async () => {
  answer(valetOrderApi.setting, () => ({ sms_code: 1 }))
  const app = await openApp(submit({ goods_id: 3, num: 1 }, { attr_type: 'valet-buy' }), { as: 'shopper' })
  await app.type('新会员手机号', '13800000002')
  await app.tap('提交订单')
  expect(app.text).toContain('请输入验证码')
  expect(app.mall.callsOf(checkoutOf('ValetBuy').create({}))).toEqual([])
})

it('asks for the price of whom an order is for as soon as their number is whole', async () => {
  const { preview } = checkoutOf('ValetBuy')
  answer(preview, ({ data }) => {
    const isMember = data.extra_info?.valet_order?.mobile === '13800000002'
    return priced(data, isMember ? { total_pay_money: '80.00' } : {})
  })
  const app = await openApp(submit({ goods_id: 3, num: 1 }, { attr_type: 'valet-buy' }), { as: 'shopper' })
  expect(app.text).toContain('50 .00')
  const before = app.mall.callsOf(preview).length
  await app.type('新会员手机号', '1380000000')
  await app.tap('提交订单')
  expect(app.text).toContain('请填写被代购买会员手机号')
  await app.type('新会员手机号', '13800000002')
  await app.type('直属老师手机号', '13800000003')
  expect(app.text).toContain('80 .00')
  expect(app.mall.callsOf(preview)).toHaveLength(before + 1)
})

it.each([
  ['the mall’s choice', 2, 2],
  ['the first way', 3, 1],
])('delivers in %s what the next address can’t have as chosen', async (_, told, taken) => {
  const ways = [
    { id: 1, name: '快递' },
    { id: 2, name: '自提' },
    { id: 3, name: '同城配送' },
  ]
  answer(mallApi.order.preview, ({ data }, visit) => {
    const [home] = visit.of(addresses).of(user_id)
    const isFar = data.address_id !== home?.id
    return priced(data, { shipping_type: told, shipping_type_list: isFar ? ways.slice(0, 2) : ways })
  })
  const app = await openApp(tea, { as: 'shopper' })
  await app.tap('同城配送')
  await app.tap('林小满 13800000001')
  await app.tap('林建国')
  expect(app.find(ways[taken - 1]?.name ?? '').getAttribute('aria-checked')).toBe('true')
  expect(lastPriced(app)).toMatchObject({ data: { shipping_type: taken } })
})

it('offers the ways of a community where the stores’ list is empty', async () => {
  answer(mallApi.order.preview, ({ data }) =>
    priced(data, {
      shipping_type_list: [],
      option_list: [
        { key: 1, name: '送货上门' },
        { key: 2, name: '到点自提' },
      ],
    }),
  )
  const app = await openApp(tea, { as: 'shopper' })
  await app.tap('到点自提')
  expect(lastPriced(app)).toMatchObject({ data: { shipping_type: 2 } })
})

it('asks who collects the goods for no address beside the shop’s, unless the mall needs their first one', async () => {
  const shop = '文三路 90 号'
  let hasAddress = true
  answer(mallApi.order.preview, ({ data }) =>
    priced(hasAddress ? data : {}, { shipping_type_list: [{ id: 2, name: '自提' }], store_address: shop }),
  )
  const app = await openApp(tea, { as: 'shopper' })
  expect(app.text).toContain(shop)
  expect(app.has('林小满 13800000001')).toBe(false)
  hasAddress = false
  await app.open(tea)
  expect(app.has('请先添加地址')).toBe(true)
})

it('goes on without the coupon of the goods’ page once that is used up', async () => {
  const mall = new Mall()
  const { user_coupon_id } = mall.of(coupons).give(user_id, 5)
  mall.of(coupons).setUsed([user_coupon_id], true)
  const order = submit({ goods_id: 3, num: 1, user_coupon_ids: [user_coupon_id] })
  const app = await openApp(order, { as: 'shopper', mall })
  expect(app.text).toContain('优惠券不可用')
  await app.wait(2500)
  expect(app.text).toContain('合计： ￥ 101 .10')
})

it('takes out a coupon that another phone has used since it was chosen', async () => {
  const mall = new Mall()
  const { user_coupon_id } = mall.of(coupons).give(user_id, 5)
  const order = submit({ goods_id: 3, num: 1, user_coupon_ids: [user_coupon_id] })
  const app = await openApp(order, { as: 'shopper', mall })
  mall.of(coupons).setUsed([user_coupon_id], true)
  await app.tap('提交订单')
  expect(app.text).toContain('合计： ￥ 101 .10')
})

it.each(['Rebate', 'Live', 'mall'] as const)('reads the code -201 as the kind %s means it', async (key) => {
  const app = await openApp(submit({ goods_id: 3, num: 1 }, { key }), { as: 'shopper' })
  app.mall.refuseNext(mallApi.order.create, '每人限购一件', { code: -201 })
  await app.tap('提交订单')
  expect(app.has('每人限购一件')).toBe(key !== 'mall')
})

it.each([
  ['/plugins/pages/order/submit', true],
  ['/plugins1/earnest/order/submit', false],
])('%s waits for who still has to choose an operation centre: %s', async (route, waits) => {
  const mall = new Mall()
  mall.of(mallConfig).addons?.push('OperationCenter')
  answer(orderLimitApi.orderLimit, () => ({ is_limit: 1, msg: '您还没有选择运营中心！' }))
  const app = await openApp(tea.replace('/plugins/pages/order/submit', route), { as: 'shopper', mall })
  await app.tap('提交订单')
  expect(app.has('收银台')).toBe(!waits)
})

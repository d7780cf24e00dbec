import { describe, expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { coupons } from '@mall/stock/money/coupons'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { formatAddress } from '@/platform/pages'
import { CouponType } from '@/utils/api/records/coupon'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { mallApi } from '@/utils/api'
import { cartApi } from '@/utils/api/cart'
import { localCartApi } from '@/utils/api/localShops'
import { placeApi } from '@/utils/api/places'
import type { MallOrder } from '@/modules/orders/types'
import { storeOrderApi } from './api'
import { storeOrderButtons } from './defineStoreOrder'
import { obstacle, storeNote } from './storeRules'

const o2o = storeOrderApi('dravik')
const local = storeOrderApi('pelindor')
const { express, pickup, local: brought } = ShippingType

const o2oOrder = (goods_id = 911) => ({
  type: 'buy_now',
  params: { attr_id: goods_id * 100 + 1, num: 1 },
  goods_ids: [goods_id],
})
const submitPage = '/customDesigns/DravikStore/order/orderSubmit'

it.each([
  [0, 1, pickup, false, '该门店暂不支持自提'],
  [0, 1, brought, true, undefined],
  [1, 0, brought, true, undefined],
  [0, 0, brought, false, '该门店暂不支持送货上门'],
  [0, 0, express, false, undefined],
  [undefined, undefined, pickup, true, undefined],
])(
  'a store with pickup %s and delivery %s says to an order of way %i whether it tells its place (%s), or: %s',
  (self_mention, merchant_distribution, way, isPlaced, missing) => {
    const store = { id: 1, store_name: '', self_mention, merchant_distribution }
    expect(storeNote(store, way)).toEqual({ isPlaced, missing })
  },
)

it.each([
  [1, pickup, undefined, '请选择门店'],
  [1, pickup, { self_mention: 0 }, '暂不支持自提'],
  [1, pickup, {}, undefined],
  [1, brought, { disabled: true }, '超出配送范围'],
  [1, express, { disabled: true, self_mention: 0 }, undefined],
  [0, express, {}, '商品不可购买'],
])('goods of status %i can’t be ordered by way %i from %j because: %s', (status, way, store, reason) => {
  const group_order_goods = [
    { mch_order_info: { mch_id: 0 }, goods: { 3: { num: 1, status, goods_details: [] } } },
  ]
  const shown = { group_order_goods, total_pay_money: '1.00' }
  const known = store && { id: 1, store_name: '', ...store }
  expect(obstacle(shown, { shipping_type: way }, known)).toBe(reason)
})

describe('what an order from a store offers', () => {
  const order = (order_status: number, more: Partial<MallOrder> = {}) => ({
    id: 1,
    order_no: '',
    order_status,
    shipping_type: express,
    detail: [],
    created_at: '',
    pay_money: '',
    ...more,
  })
  const atNeighbour = { shipping_type: pickup, pickup_info: { is_enable_write_off: 1 } }
  const { unpaid, paid, shipped, received, completed, awaitingPickup } = OrderStatus

  it.each<[MallOrder, string]>([
    [order(unpaid), '修改地址 取消订单 去支付'],
    [order(unpaid, { marketing_type: 'Store' }), '取消订单 去支付'],
    [order(paid), '修改地址 确认收货'],
    [order(paid, { marketing_type: 'DepositPresale' }), ''],
    [order(shipped), '查看物流 确认收货'],
    [order(shipped, { is_virtual: 1 }), '确认收货'],
    [order(shipped, atNeighbour), '查看物流 核销码'],
    [order(received), '去评论'],
    [order(completed, atNeighbour), ''],
    [order(awaitingPickup), '核销码'],
  ])('%j: %s', (one, names) => {
    expect(
      storeOrderButtons(one, () => true, true)
        .map(({ name }) => name)
        .join(' '),
    ).toBe(names)
  })
  it('no code by itself where the build shows none', () => {
    expect(storeOrderButtons(order(awaitingPickup), () => true, false)).toEqual([])
  })
})

it('takes no more coupons of a kind than the build’s server allows', async () => {
  const copy = (user_coupon_id: number) => ({
    id: 5,
    user_coupon_id,
    name: '蜜桃兑换券',
    type: CouponType.exchange,
  })
  const line = {
    goods_id: 911,
    attr_id: 91101,
    goods_name: '蜜桃',
    pic_url: '',
    num: 3,
    status: 1,
    goods_details: [],
  }
  answer(o2o.preview, () => ({
    group_order_goods: [{ mch_order_info: { mch_id: 0 }, goods: { 911: line } }],
    total_pay_money: '30.00',
    marketing: {
      deduct: { coupon: { list: [copy(71), copy(72)] }, exchange_type_coupon_max_use_num: { 5: 1 } },
    },
  }))
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper' })
  await app.tap('优惠券')
  await app.tap('蜜桃兑换券')
  await app.tap('蜜桃兑换券', 1)
  expect(app.text).toContain('优惠券使用数量已达上限')
})

it('orders from another store for who is named, and shows the code by which it is collected', async () => {
  const app = await openApp('/plugins/pages/goods/detail?proId=911', { as: 'shopper' })
  await app.tap('立即购买')
  await app.tap('立即购买')
  expect(app.route).toBe(submitPage)
  await app.tap('更多门店')
  await app.tap('选这个', 1)
  await app.tap('到店自提')
  await app.type('提货人', '王五')
  expect(app.text).toContain('青禾生活馆·黄龙体育中心店')
  await app.tap('提交订单')
  expect(app.mall.callsOf(o2o.create)[0]?.query.data).toMatchObject({
    store_id: 2,
    shipping_type: pickup,
    extra_info: { contact_name: '王五', contact_phone: '13800000001' },
  })
  // What is still open goes out empty.
  expect(app.mall.callsOf(o2o.preview)[0]?.query.data).toMatchObject({
    address_id: '',
    is_use_score: false,
    remark: { 0: '' },
  })
  await payFromBalance(app, '64.60')
  await app.tap('阳山水蜜桃 6 只装')
  expect(app.route).toBe('/customDesigns/DravikStore/order/detail')
  expect(app.text).toMatch(/待自提 .*青禾生活馆·黄龙体育中心店 .*21\d{6}/)
  const [code = ''] = /21\d{6}/.exec(app.text) ?? []

  await app.open(submitPage, o2oOrder())
  expect(app.mall.callsOf(o2o.preview).at(-1)?.query.data).toMatchObject({
    store_id: 2,
    shipping_type: pickup,
  })

  const desk = '/customDesigns/DravikStore/merchant/WriteOff/index'
  const store = await openApp(desk, { mall: app.mall, staff: 'dravik-2' })
  await store.type('请输入预约码核销', code)
  await store.tap('确认核销')
  expect(store.text).toMatch(/核销记录 阳山水蜜桃 6 只装 .*核销成功/)
})

it('makes no second order for somebody else when the reply to the first got lost', async () => {
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper' })
  await app.tap('到店自提')
  await app.type('提货人电话', '13911112222')
  app.mall.loseReply(o2o.create)
  await app.tap('提交订单')
  await app.tap('提交订单')
  expect([app.mall.callsOf(o2o.create).length, app.has('收银台')]).toEqual([1, true])
})

it('orders for who is named after the reply to the first order got lost', async () => {
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper' })
  await app.tap('到店自提')
  await app.type('提货人电话', '13911112222')
  app.mall.loseReply(o2o.create)
  await app.tap('提交订单')
  await app.type('提货人电话', '13933334444')
  await app.tap('提交订单')
  expect(app.mall.callsOf(o2o.create)).toMatchObject([
    { query: { data: { contact_phone: '13911112222' } } },
    { query: { data: { contact_phone: '13933334444' } } },
  ])
})

it('orders from the store that was chosen after the reply to the first order got lost', async () => {
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper' })
  app.mall.loseReply(o2o.create)
  await app.tap('提交订单')
  await app.tap('更多门店')
  await app.tap('选这个', 1)
  await app.tap('提交订单')
  expect(app.has('收银台')).toBe(true)
  expect(app.mall.callsOf(o2o.create)).toMatchObject([
    { query: { data: { store_id: 1 } } },
    { query: { data: { store_id: 2 } } },
  ])
})

it('stays with its store when the phone is located, and goes to whom the address names unless it is collected', async () => {
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper' })
  expect(app.text).toMatch(/未开启定位，无法获取附近门店信息 .*本单门店：青禾茶馆·华星时代广场店/)
  expect(app.has('提货人')).toBe(false)
  await app.tap('开启定位')
  expect(app.text).toMatch(/青禾茶馆·华星时代广场店 .*距您/)
  await app.tap('浙江省杭州市西湖区')
  await app.tap('林建国')
  await app.tap('到店自提')
  await app.type('提货人', '王五')
  await app.tap('快递配送')
  await app.tap('提交订单')
  const { preview, create } = o2o
  const stores = [preview, create].map((call) => app.mall.callsOf(call).at(-1)?.query.data)
  expect(stores).toEqual([
    expect.objectContaining({ store_id: 1 }),
    expect.objectContaining({
      store_id: 1,
      extra_info: { contact_name: '林建国', contact_phone: '13800000011' },
    }),
  ])
})

it('goes back to its store from one that has no price for it', async () => {
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper' })
  app.mall.refuseNext(o2o.preview, '该门店没有这件商品')
  await app.tap('更多门店')
  await app.tap('选这个', 1)
  expect(app.text).toContain('本单门店：青禾茶馆·华星时代广场店')
  await app.tap('提交订单')
  expect(app.mall.callsOf(o2o.create)).toMatchObject([{ query: { data: { store_id: 1 } } }])
})

it('names the place of the address that the mall takes for one deleted on another phone', async () => {
  const mall = new Mall()
  const { user_id } = demoPeople.shopper
  const book = mall.of(addresses)
  for (const address of book.records(user_id))
    book.save(user_id, { ...address, latitude: address.id, longitude: 120 })
  const app = await openApp(formatAddress({ route: submitPage, query: o2oOrder() }), { as: 'shopper', mall })
  await app.tap('浙江省杭州市西湖区')
  await app.tap('林建国')
  const chosen = book.records(user_id).find(({ name }) => name === '林建国')?.id ?? 0
  book.remove(user_id, chosen)
  await app.tap('提交订单')
  await app.tap('提交订单')
  const next = book.records(user_id)[0]?.id
  const ordered = mall.callsOf(o2o.create).map(({ query }) => query.data)
  expect(ordered).toMatchObject([
    { address_id: chosen, latitude: chosen },
    { address_id: next, latitude: next },
  ])
})

it('offers stores also where the stored list of those chosen before is broken', async () => {
  const page = '/customDesigns/DravikStore/SelfPickupStoreManagement/index'
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  localStorage.setItem('dravik_chosen_stores', '[null,3,{"name":"x"}]')
  await app.open(page)
  expect([app.has('暂无历史门店'), app.has('选这个')]).toEqual([true, true])
})

it('forgets a store chosen before once that is agreed to', async () => {
  const page = `/customDesigns/DravikStore/SelfPickupStoreManagement/index`
  const app = await openApp(`${page}?form=order&shipping_type=2`, { as: 'shopper' })
  await app.tap('选这个', 1)
  await app.open(page, { form: 'order', shipping_type: ShippingType.pickup })
  expect(app.has('暂无历史门店')).toBe(false)
  await app.tap('删除')
  await app.tap('确定')
  expect(app.has('暂无历史门店')).toBe(true)
})

it('stays with a place that is chosen while the phone is still being located', async () => {
  const mall = new Mall()
  const release = mall.hold(placeApi.nearest)
  const page = '/customDesigns/DravikStore/SelfPickupStoreManagement/index'
  const app = await openApp(page, { as: 'shopper', mall })
  expect(app.has('历史门店')).toBe(true)
  await app.tap('搜索地址')
  await app.tap('西溪湿地')
  expect(app.has('历史门店')).toBe(false)
  release()
  await app.settle()
  expect(app.has('历史门店')).toBe(false)
})

it('keeps goods of the O2O stores apart from the mall’s in its cart, which doesn’t tell them', async () => {
  const app = await openApp('/customDesigns/DravikStore/store/index?store_id=1', { as: 'shopper' })
  await cartApi.add({ goods_id: 911, attr_id: 91101, num: 2 })
  await app.open('/pages/cart/index')
  await app.tap('全选')
  app.mall.refuseNext(mallApi.goods.detail, '系统繁忙')
  await app.tap('结算(3)')
  expect([app.route, app.has('系统繁忙')]).toEqual(['/pages/cart/index', true])
  await app.tap('结算(3)')
  expect(app.text).toContain('门店商品需要单独结算')
  await app.tap('全选')
  await app.tap('选择阳山水蜜桃 6 只装')
  await app.tap('结算(1)')
  expect([app.route, JSON.parse(app.query?.params ?? '')]).toEqual([
    submitPage,
    { attr_ids: [91101], num: 2 },
  ])
  expect(app.text).toContain('x2')
})

it('names who has shown the goods of a local shop, once', async () => {
  const app = await openApp('/customDesigns/Pelindor/goodsDetail?goods_id=3&store_id=301&pid=8', {
    as: 'shopper',
  })
  await app.tap('立即购买')
  await app.tap('100g 罐装')
  await app.tap('立即购买')
  await app.tap('更多门店')
  expect(app.text).toMatch(/老周茶行 .*距您\d+m /)
  await app.back()
  await app.tap('提交订单')
  const asked = [...app.mall.callsOf(local.preview), ...app.mall.callsOf(local.create)]
  const named = expect.objectContaining({ store_id: 301, share_id: 8 })
  expect(asked.map(({ query }) => query.data)).toEqual([named, named])
  expect(localStorage.getItem('pelindor_share_id')).toBeNull()
})

it('adds the pieces that exchange coupons pay for to the local shops’ cart', async () => {
  const mall = new Mall()
  mall.of(coupons).give(demoPeople.shopper.user_id, 5)
  const app = await openApp('/customDesigns/Pelindor/cart/index', { as: 'shopper', mall })
  await localCartApi.add({ goods_id: 3, attr_id: 301, num: 1, store_id: 301 })
  const params = { store_id: 301, num: 1, attr_ids: [301] }
  await app.open('/customDesigns/Pelindor/order/orderSubmit', { type: 'cart', params, goods_ids: [3] })
  await app.tap('优惠券')
  await app.tap('正山小种兑换券')
  await app.tap('正山小种兑换券', 1)
  await app.tap('确定')
  expect(app.text).toContain('x2')
  expect(mall.callsOf(mallApi.cart.updateCart)).toEqual([])
})

import { describe, expect, it, vi } from 'vitest'
import { checkoutRules } from '@/modules/orderKinds/checkoutRules'
import { addonCalls } from '@/utils/api/addons'
import type { OrderPreview } from '@/utils/api/records/checkout'
import { Mall } from '@mall/index'
import { answer } from '@mall/engine'
import { addresses } from '@mall/stock/people/addresses'
import { storeCarts } from '@mall/stock/orders/cart'
import { mallConfig } from '@mall/stock/config'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { posters } from '@mall/stock/posters'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { storePosterApi } from './goods/api'
import { isOpenNow } from './goods/isOpenNow'

const orderPage = '/plugins2/Store/order/index'
const goodsPage = '/plugins2/Store/store/storeDetail'
const { user_id } = demoPeople.shopper
const held = ({ mall }: OpenApp) =>
  mall
    .of(storeCarts)
    .of(user_id)
    .map(({ goodsId, storeId }) => [goodsId, storeId])
const lastOrder = ({ mall }: OpenApp) => mall.of(orders).ofUser(user_id)[0]

/** For a shopper who has said where they are. */
function openPlaced(address: string) {
  localStorage.clear()
  localStorage.setItem('comLocation', JSON.stringify({ lat: 30.27, lng: 120.16, address: '武林广场' }))
  return openApp(address, { as: 'shopper', freshPhone: false })
}

describe('an order from stores', () => {
  it.each<[Partial<OrderPreview>, string]>([
    [{ out_of_range: 1, total_pay_money: '15', initial_delivery_amount: 20 }, '超出配送范围'],
    [{ total_pay_money: '15', initial_delivery_amount: 20 }, '20起送'],
    [{ total_pay_money: '20.00', initial_delivery_amount: '20' }, '去支付'],
  ])('of %j has the button "%s"', async (fields, words) => {
    answer(checkoutRules.Store.preview, () => ({
      group_order_goods: [],
      is_address: 0,
      total_pay_money: 0,
      ...fields,
    }))
    const app = await openPlaced(`${orderPage}?type=buy_now&params={"goods_id":1,"store_id":1}`)
    await app.tap(words)
    expect(app.mall.callsOf(addonCalls.Store.createorder)).toHaveLength(words === '去支付' ? 1 : 0)
  })

  it('has a remark for each of them, and takes of each only what was chosen', async () => {
    const mall = new Mall()
    // The same goods lies there from another store, too.
    mall.of(storeCarts).add(user_id, { goodsId: 1, attrId: 101, count: 1, storeId: 4 })
    const app = await openApp('/plugins2/Store/cart/index', { as: 'shopper', mall })
    await app.tap('选择青禾茶馆·华星时代广场店')
    await app.tap('选择青禾生活馆·黄龙体育中心店')
    await app.tap('结算(2)')
    await app.type('买家留言', '少放冰袋')
    await app.tap('去支付')
    expect(mall.callsOf(addonCalls.Store.createorder)[0]?.query.data).toMatchObject({
      remark: { 2: '少放冰袋' },
    })
    expect(held(app)).toEqual([[1, 4]])
  })

  it('is collected where its address lies too far away', async () => {
    const app = await openPlaced(`${orderPage}?type=buy_now&params={"goods_id":1,"store_id":1}`)
    const far = app.mall
      .of(addresses)
      .of(user_id)
      .find(({ city }) => city === '苏州市')
    await app.tap('林小满 13800000001')
    await app.tap(far?.name ?? '')
    expect(app.has('超出配送范围')).toBe(true)
    await app.tap('到店自提')
    expect(app.text).toContain('浙江省杭州市西湖区文三路478号')
    await app.tap('去支付')
    expect(lastOrder(app)).toMatchObject({ isPickup: true, storeId: 1 })
  })
})

describe('the page of a store’s goods', () => {
  it('puts them into the stores’ cart, which the foot counts and leads to', async () => {
    const app = await openPlaced(`${goodsPage}?store_id=1&goods_id=3`)
    await app.tap('加入购物车')
    await app.tap('100g 罐装')
    await app.tap('加入购物车')
    expect(app.text).toContain('已加入购物车')
    expect(held(app)).toContainEqual([3, 1])
    expect(app.text).toContain('3 购物车')
    await app.tap('购物车')
    await app.back()
    expect(app.route).toBe(goodsPage)
  })

  it.each([
    [['Subscribe'], { active_id: 5 }],
    [[], {}],
  ] as const)('with the add-ons %j takes along %j to the order', async (addons, activity) => {
    const mall = new Mall()
    mall.of(mallConfig).addons = [...addons]
    const from = 'SubscribeStoreGoods'
    const query = `store_id=1&goods_id=3&coupon_id=25&active_id=5&from=${from}`
    const app = await openApp(`${goodsPage}?${query}`, { as: 'shopper', mall })
    await app.tap('立即购买')
    await app.tap('100g 罐装')
    await app.tap('立即购买')
    expect([app.route, app.query?.key]).toEqual(['/plugins/pages/order/submit', 'Store'])
    const chosen = { goods_id: 3, attr_id: 301, num: 1 }
    // Named from the first price on, as strict servers read them there.
    const open = { longitude: '', latitude: '', shipping_type: '', mobile: '' }
    expect(JSON.parse(app.query?.params ?? '')).toEqual({
      ...chosen,
      ...open,
      ...activity,
      store_id: 1,
      user_coupon_ids: [25],
      from,
    })
  })

  it('says that the store rests, or is closed for good', async () => {
    const app = await openPlaced('/plugins7/AboutUs/index')
    await app.open(goodsPage, { store_id: 4, goods_id: 1 })
    await app.tap('店铺休息中')
    expect(app.has('数量')).toBe(false)
    await app.back()
    answer(addonCalls.Store.storeDetail, () => ({ goods: {} }) as never)
    await app.open(goodsPage, { store_id: 2, goods_id: 11 })
    expect(app.text).toContain('当前门店已关闭服务')
    await app.wait(1000)
    expect(app.route).toBe('/plugins7/AboutUs/index')
  })

  it.each([
    ['Store', '加入购物车 立即购买'],
    ['ScoreMall', '购物车 立即下单'],
  ])('opened by a scanned code for %s offers %s', async (marketing_type, buttons) => {
    const mall = new Mall()
    const code = { goods_id: 3, store_id: 1, extra: { marketing_type } }
    const app = await openApp(`${goodsPage}?scene=${mall.of(posters).make(code, 77)}`, {
      as: 'shopper',
      mall,
    })
    expect(app.text).toContain('正山小种 松烟香')
    expect(app.text).toContain(buttons)
  })

  it('asks for its poster once, and draws it again when that has failed', async () => {
    const app = await openPlaced(`${goodsPage}?store_id=1&goods_id=3`)
    vi.spyOn(HTMLCanvasElement.prototype, 'toBlob').mockImplementationOnce(() => {
      throw new Error('out of memory')
    })
    vi.spyOn(console, 'error').mockImplementationOnce(() => {})
    await app.tap('生成海报')
    expect(app.text).toContain('海报生成失败')
    await app.tap('取消')
    await app.tap('生成海报')
    await app.tap('保存图片')
    expect(phone.saved).toHaveLength(1)
    expect(app.mall.callsOf(storePosterApi.posterIndex)).toHaveLength(1)
  })
})

it('leads from a store’s home through its cart to a paid order, which takes its goods out of the cart', async () => {
  const home = '/plugins2/Store/store/index'
  const app = await openPlaced(`${home}?store_id=1`)
  await app.tap('把碧螺春 花果香加入购物车')
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  await app.tap('购物车')
  await app.tap('查看全部')
  expect(app.route).toBe('/plugins2/Store/cart/index')
  await app.tap('选择青禾茶馆·华星时代广场店')
  await app.tap('结算(2)')
  expect(app.route).toBe(orderPage)
  expect(app.text).toContain('合计： ￥ 281 .20 去支付')
  await app.tap('去支付')
  await payFromBalance(app, '281.20')
  expect(app.route).toBe('/plugins2/Store/pay/paysuccess')
  expect(app.text).toContain('281.20')
  expect(held(app)).toEqual([[9, 2]])
  await app.open('/plugins/pages/order/list')
  expect(app.text).toContain('碧螺春 花果香')
  await app.open(home, { store_id: 1 })
  expect(app.text).toContain('￥0.00 去结算')
})

it('hands a picked goods back to the page that asked for it', async () => {
  const app = await openPlaced('/plugins2/Store/pay/cashRegister?store_id=2')
  await app.tap('选择商品')
  await app.tap('选择商品')
  expect(app.route).toBe('/plugins2/Store/pay/cashRegister')
  expect(app.text).toContain('雾蓝')
})

it.each([
  [{ shop_status: 0, business_time_start: '09:00', business_time_end: '21:00' }, '12:00', false],
  [{ business_time_start: '9:00', business_time_end: '21:00' }, '09:00', true],
  [{ business_time_start: '9:00', business_time_end: '21:00' }, '21:00', false],
  [{ business_time_start: '18:00', business_time_end: '02:00' }, '01:59', true],
  [{ business_time_start: '18:00', business_time_end: '02:00' }, '12:00', false],
  [{}, '03:00', true],
])('a store with %j is open at %s: %s', (store, time, isOpen) => {
  expect(isOpenNow(store, new Date(`2027-01-01T${time}:00`))).toBe(isOpen)
})

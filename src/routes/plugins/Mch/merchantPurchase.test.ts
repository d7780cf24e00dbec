/*
 * Covers buying from merchants in the whole app: the shop, the cart that holds only their goods,
 * and the checkout. The first test runs through all of it with the simulated mall's own stock; the
 * others take one page each and set replies where the stock has no such case. What was bought or
 * deleted is checked in the mall's state as well as on the screen.
 */
import { describe, expect, it } from 'vitest'
import { mallApi } from '@/utils/api'
import type { OrderPreview } from '@/utils/api/records/checkout'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { carts } from '@mall/stock/orders/cart'
import { coupons } from '@mall/stock/money/coupons'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { merchantApi, type MerchantInfo } from './api'

const shop = '/plugins/Mch/store/index'
const cart = '/plugins/Mch/cart/index'
const order = '/plugins/Mch/order/index'
const { user_id } = demoPeople.shopper
/**
 * The goods left in the shopper's cart in the mall itself, including those that the merchants'
 * cart page leaves out.
 */
const held = ({ mall }: OpenApp) =>
  mall
    .of(carts)
    .of(user_id)
    .map(({ goodsId }) => goodsId)

it('leads from a merchant’s shop through its cart to an order that is paid as it was last priced', async () => {
  const mall = new Mall()
  // The coupon is given before the app opens, in the same mall that the app then uses; the checks
  // at the end read that mall too.
  const merchantsCoupon = 8
  mall.of(coupons).give(user_id, merchantsCoupon)
  const app = await openApp(`${shop}?mch_id=3`, { as: 'shopper', mall })
  await app.tap('把每日坚果 30 包加入购物车')
  await app.tap('加入购物车')
  await app.tap('把秦岭土蜂蜜 500g加入购物车')
  await app.tap('加入购物车')
  expect(app.text).toContain('￥207.00 去结算')
  await app.tap('去结算')
  await app.tap('去结算', 0)
  expect(app.route).toBe(order)
  await app.tap('积分抵扣')
  await app.tap('2张可用')
  await app.tap('满减券')
  await app.tap('联盟商家满减券')
  await app.tap('确定')
  // The page shows the whole amount and its decimals apart, so they are joined again: 12 and .50
  // give 12.50. Taken after points and coupon, this is the price that the payment has to match.
  const priced = /合计： ￥ (\d+) (\.\d+)/.exec(app.text)
  const total = `${priced?.[1]}${priced?.[2]}`
  expect(app.text).toContain('-￥25.00')
  // Points have paid most of it: too little is left for a delivery.
  expect(app.has('30起送')).toBe(true)
  // The minimum applies to deliveries only, so collecting the goods brings back the button to pay.
  await app.tap('到店自提')
  await app.tap('去支付')
  await payFromBalance(app, total)
  expect([app.route, app.query]).toEqual(['/plugins/pages/order/list', { tabIndex: '2' }])
  expect(app.text).toContain('山野粮铺')
  expect(mall.callsOf(mallApi.order.payment)[0]?.query).toMatchObject({ is_store_pay: 1 })
  const [made] = mall.of(orders).ofUser(user_id)
  // The mall keeps cents: 12.50 becomes 1250. Rounding is needed because a product such as 1.15 *
  // 100 falls just short of 115.
  expect([made?.price.total, made?.mchId]).toEqual([Math.round(Number(total) * 100), 3])
  // Only what was ordered has left the cart; goods 24, of a merchant too, and the mall's own 49
  // and 53 remain.
  expect(held(app)).toEqual([24, 49, 53])
})

describe('a merchant’s shop', () => {
  const shown: MerchantInfo = { store_name: '山野粮铺', logo_img: '' }
  const categories = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ id: index + 1, name: `第${index + 1}类` }))
  const notice = { title: '', content: '新米到店' }

  // Each row gives the fields laid over a bare merchant, the words that must appear and those that
  // must not. The pairs mark the limits: 30 letters are not yet folded, a second notice brings the
  // link to all, and a fourth category the button for all.
  it.each<[string, Partial<MerchantInfo>, string[], string[]]>([
    ['that says nothing', {}, ['销量 0'], ['公告：', '展开介绍', '全部分类', '领券']],
    ['with 30 letters', { store_desc: '米'.repeat(30) }, ['米'.repeat(30)], ['展开介绍']],
    ['with one notice', { notice_list: [notice] }, ['公告：新米到店'], ['全部公告']],
    ['with two notices', { notice_list: [notice, notice] }, ['公告：新米到店', '全部公告'], []],
    ['with three categories', { mch_goods_cate_list: categories(3) }, ['第3类'], ['全部分类']],
    ['with four categories', { mch_goods_cate_list: categories(4) }, ['全部分类'], []],
  ])('%s', async (_, fields, present, absent) => {
    answer(merchantApi.storeDetail, () => ({ ...shown, ...fields }))
    // Without this the stock's coupons could bring up 领券, which the first row expects to be
    // absent.
    answer(merchantApi.coupons, () => [])
    const app = await openApp(`${shop}?mch_id=3`)
    // Comparing lists instead of booleans makes a failure name the words concerned.
    expect(present.filter((words) => !app.has(words))).toEqual([])
    expect(absent.filter((words) => app.has(words))).toEqual([])
  })

  it('shows the goods of a category, and finds those of all from either tab', async () => {
    const app = await openApp(`${shop}?mch_id=2`)
    await app.tap('全部分类')
    await app.tap('托特包')
    expect(app.text).toContain('帆布托特包')
    expect(app.text).not.toContain('亚麻立领衬衫')
    // The search starts from the other tab, with a category still chosen. The shirt is not among
    // the tote bags, so it is found only if the search drops that category.
    await app.tap('评价 109')
    expect(app.text).toContain('商家评分')
    await app.type('搜索商品', '衬衫')
    // The field searches on Enter, whose key code is 13.
    app.find('搜索商品').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
    await app.settle()
    expect(app.text).toContain('亚麻立领衬衫')
    expect(app.text).not.toContain('帆布托特包')
    // The category is 0 for all, and arrives as text in the recorded query.
    expect(app.mall.callsOf(merchantApi.goods).at(-1)?.query).toMatchObject({ cate_id: '0', keyword: '衬衫' })
  })
})

describe('the merchants’ cart', () => {
  it('holds what merchants sell, and leaves the mall’s own goods alone', async () => {
    const app = await openApp(cart, { as: 'shopper' })
    expect(app.text).toContain('素织服饰')
    expect(app.text).not.toContain('316 不锈钢保温杯')
    await app.tap('编辑')
    await app.tap('全选')
    await app.tap('删除', 1)
    await app.tap('确定')
    // Selecting all takes in only what the page lists, so the mall's own goods survive the
    // deletion.
    expect(held(app)).toEqual([49, 53])
    expect(app.has('编辑')).toBe(false)
    await app.tap('去逛逛')
    expect(app.route).toBe('/plugins/Mch/store/storeindex')
  })

  it('holds also what comes without its seller’s number', async () => {
    const line = {
      goods_id: 38,
      attr_id: 380,
      goods_name: '秦岭土蜂蜜',
      cover_pic: '',
      attr: '',
      price: '98.00',
    }
    // The group has no `mch_id`. `isSoldBy` lets such a group through, since hiding it would keep
    // the shopper from goods that may be a merchant's.
    answer(mallApi.cart.list, () => [{ mch_name: '山野粮铺', list: [{ ...line, num: 1, is_on_sale: 1 }] }])
    const app = await openApp(cart, { as: 'shopper' })
    expect(app.text).toContain('秦岭土蜂蜜')
  })
})

describe('an order from a merchant', () => {
  // The total of 15 lies below the minimum of 20 that the cases set.
  const preview: OrderPreview = { group_order_goods: [], is_address: 0, total_pay_money: '15' }
  const [express, pickup] = [
    { id: 1, name: '快递' },
    { id: 2, name: '自提' },
  ]

  // Being out of range outweighs the minimum, as the first case has both. In the third, pickup
  // comes first among the ways of shipping and is preselected, so the distance no longer counts.
  it.each<[Partial<OrderPreview>, string]>([
    [{ out_of_range: 1, initial_delivery_amount: 20 }, '超出配送范围'],
    [{ initial_delivery_amount: 20 }, '20起送'],
    [{ out_of_range: 1, shipping_type_list: [pickup, express], store_address: '文三路 90 号' }, '去支付'],
  ])('of %j has the button "%s"', async (fields, words) => {
    answer(mallApi.order.preview, () => ({ ...preview, ...fields }))
    const app = await openApp(`${order}?type=buy_now&key=null&params={"goods_id":35}`, { as: 'shopper' })
    expect(app.has('文三路 90 号')).toBe('store_address' in fields)
    await app.tap(words)
    const made = app.mall.callsOf(mallApi.order.create)
    // The button that names an obstacle can be tapped, but must not create an order.
    expect(made).toHaveLength(words === '去支付' ? 1 : 0)
    expect(app.mall.callsOf(mallApi.order.preview)[0]?.query.data).not.toHaveProperty('marketing_type')
  })
})

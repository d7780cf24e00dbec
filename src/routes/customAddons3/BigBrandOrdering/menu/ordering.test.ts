import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { addresses } from '@mall/stock/people/addresses'
import { demoPeople } from '@mall/stock/people/people'
import { chainStores } from '@mall/stock/shops/chainStores'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { formatAddress } from '@/platform/pages'
import { addressIdEntry, cartEntry } from '../storage'
import { brandMenuApi } from './api'

const folder = '/customAddons3/BigBrandOrdering'
/** The menu of a chain's first store, or of a further one, to fetch what is ordered there. */
function menuOf(brand: string, place = 0) {
  const { code: storeCode, cityId } = chainStores.filter((store) => store.brand === brand)[place] ?? {}
  const query = { brand, storeCode, cityId, latitude: 30.2797, longitude: 120.1255, shopping_type: 2 }
  return formatAddress({ route: `${folder}/shopGoods`, query })
}

it('orders drinks of the menu and of the search as chosen, at the price without the shopping card', async () => {
  const app = await openApp(`${folder}/index?brand=lk`, { as: 'shopper' })
  await app.tap('我已知晓并同意')
  await app.tap('请选择收货地址')
  await app.tap('林小满')
  await app.tap('立即前往')
  await app.tap('生椰拿铁')
  await app.tap('大杯')
  await app.tap('热')
  await app.tap('加入购物车')
  await app.tap('搜索店内商品')
  expect(app.route).toBe(`${folder}/goodSearch`)
  await app.type('搜索店内商品', '可颂')
  await app.tap('搜索')
  await app.tap('黄油可颂')
  document.querySelector('.van-field__clear')?.dispatchEvent(new Event('touchstart'))
  await app.settle()
  expect(app.has('请输入搜索内容')).toBe(false)
  app.back()
  await app.settle()
  await app.tap('去结算')
  expect(app.text).toContain('提交订单 ￥32.40')
  await app.tap('购物卡抵扣')
  await app.tap('提交订单 ￥39.00')
  await payFromBalance(app, '39.00')
  expect(app.route).toBe(`${folder}/orderList`)
  const [made, ...others] = app.mall.callsOf(brandMenuApi.create)
  expect(others).toEqual([])
  expect(made?.query).toMatchObject({ is_use_buying_card: 0, cityId: '11', shopping_type: '1' })
  expect(made?.query.goods).toMatchObject([
    { skuNo: '7001-11', num: 1 },
    { skuNo: '', num: 1, extra: [] },
  ])
  await app.tap('待接单')
  expect(app.text).toContain('大杯/热')
})

it.each([
  ['lk', '生椰拿铁', ['大杯'], '大杯/冰 ￥21.00'],
  ['nx', '茉莉绿茶鲜奶', ['大杯', '珍珠', '芋泥'], '大杯/冰/珍珠/芋泥 ￥19.00'],
  ['chagee', '茉莉绿茶鲜奶', ['热'], '中杯/热 ￥16.00'],
  ['sbk', '生椰拿铁', ['大杯', '热'], '大杯/热 ￥21.00'],
  ['cot', '生椰拿铁', ['大杯'], '大杯/冰 ￥21.00'],
  ['mcd', '经典牛肉堡套餐', ['橙汁', '番茄酱'], '中薯条/橙汁/番茄酱 ￥32.50'],
  ['kfc', '经典牛肉堡套餐', ['玉米杯', '番茄酱', '甜辣酱'], '玉米杯/可乐/番茄酱/甜辣酱 ￥32.50'],
  ['pzh', '超级至尊披萨套餐', ['红茶'], '中薯条/红茶 ￥79.00'],
  ['tas', '经典牛肉堡套餐', ['玉米杯'], '玉米杯/可乐 ￥32.50'],
  ['dicos', '经典牛肉堡套餐', ['红茶'], '中薯条/红茶 ￥32.50'],
])('%s understands what was chosen of its goods', async (brand, goods, options, line) => {
  const app = await openApp(menuOf(brand), { as: 'shopper' })
  await app.tap(goods)
  for (const option of options) await app.tap(option)
  await app.tap('加入购物车')
  await app.tap('去结算')
  expect(app.text).toContain(`${line} x1`)
})

it("doesn't sell what no specification fits, nor more of a group than it allows", async () => {
  const app = await openApp(menuOf('lk'), { as: 'shopper' })
  await app.tap('经典咖啡')
  await app.tap('美式咖啡')
  await app.tap('大杯')
  await app.tap('热')
  await app.tap('该规格已售罄，请选择其他规格')
  expect(cartEntry.get().totalCount).toBe(0)
  await app.tap('冰')
  await app.tap('加入购物车')
  expect(cartEntry.get()).toMatchObject({ totalCount: 1, totalPrice: '16.00' })
})

it('counts a goods in all its lines, and asks which of them is meant', async () => {
  const app = await openApp(menuOf('lk'), { as: 'shopper' })
  const step = async (side: 'plus' | 'minus') => {
    document.querySelector<HTMLElement>(`.van-stepper__${side}`)?.click()
    await app.settle()
  }
  await app.tap('生椰拿铁')
  await app.tap('加入购物车')
  await step('plus')
  await app.tap('大杯')
  await app.tap('加入购物车')
  expect(cartEntry.get()).toMatchObject({ totalCount: 2, totalPrice: '39.00' })
  await step('minus')
  expect(app.text).toContain('清空购物车')
  const [, small] = document.querySelectorAll<HTMLElement>('.van-stepper__minus')
  small?.click()
  await app.settle()
  await app.tap('取消')
  expect(cartEntry.get().totalCount).toBe(2)
  small?.click()
  await app.settle()
  await app.tap('确定')
  expect(cartEntry.get()).toMatchObject({ totalCount: 1, totalPrice: '21.00' })
})

it('puts nothing of one chain into the order of another', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.open(menuOf('lk'))
  expect(app.has('￥0.00')).toBe(true)
  await app.tap('生椰拿铁')
  await app.tap('加入购物车')
  await app.back()
  expect(app.has('￥0.00')).toBe(true)
})

it('puts nothing of one store into the order of another of its chain', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.open(menuOf('kfc', 1))
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  expect(app.has('￥0.00')).toBe(false)
  await app.back()
  expect(app.has('￥0.00')).toBe(true)
})

it('orders once, though the reply got lost and the person has tried again from the menu', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.tap('去结算')
  app.mall.loseReply(brandMenuApi.create)
  await app.tap('提交订单 ￥16.80')
  expect(app.text).toContain('可能已经成功，请先查看结果')
  await app.reload()
  await app.tap('去结算')
  await app.tap('提交订单 ￥16.80')
  await payFromBalance(app, '16.80')
  expect(app.mall.callsOf(brandMenuApi.create)).toHaveLength(1)
  expect(app.route).toBe(`${folder}/orderList`)
  expect(cartEntry.get().totalCount).toBe(0)
})

it('keeps the cart, and opens no cashier, where nothing comes of an order', async () => {
  answer(brandMenuApi.create, () => [] as never)
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.tap('去结算')
  await app.tap('提交订单 ￥16.80')
  expect([app.has('收银台'), cartEntry.get().totalCount]).toEqual([false, 1])
})

it('shows the order to who starts the app anew at its cashier', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.tap('去结算')
  await app.tap('提交订单 ￥16.80')
  await app.reload()
  expect([app.route, app.text]).toEqual([`${folder}/orderList`, expect.stringContaining('经典牛肉堡')])
})

it('brings an order to the address that was chosen after a reply got lost', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  const [first, other] = app.mall.of(addresses).of(demoPeople.shopper.user_id)
  const openFor = (address_id = 0) =>
    app.open(menuOf('kfc').replace('shopping_type=2', `shopping_type=1&address_id=${address_id}`))
  await openFor(first?.id)
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.tap('去结算')
  app.mall.loseReply(brandMenuApi.create)
  await app.tap('提交订单 ￥22.80')
  await openFor(other?.id)
  await app.tap('去结算')
  await app.tap('提交订单 ￥22.80')
  expect(app.has('收银台')).toBe(true)
  expect(app.mall.callsOf(brandMenuApi.create).map(({ query }) => Number(query.address_id))).toEqual([
    first?.id,
    other?.id,
  ])
})

it('takes no order at a price that was never shown', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.tap('去结算')
  app.mall.loseReply(brandMenuApi.preview)
  await app.tap('购物卡抵扣')
  await app.tap('提交订单 ￥16.80')
  expect(app.text).toContain('价格已更新')
  expect(app.mall.callsOf(brandMenuApi.create)).toEqual([])
  expect(app.has('提交订单 ￥21.00')).toBe(true)
})

it('keeps the cart of an order that is refused', async () => {
  const app = await openApp(menuOf('kfc'), { as: 'shopper' })
  await app.tap('汉堡单品')
  await app.tap('经典牛肉堡')
  await app.tap('去结算')
  answer(brandMenuApi.create, () => refuse('门店已打烊'))
  await app.tap('提交订单 ￥16.80')
  expect(app.text).toContain('门店已打烊')
  expect(cartEntry.get().totalCount).toBe(1)
})

it('asks for the city before it shows a menu', async () => {
  const app = await openApp(`${folder}/shopGoods?brand=lk`, { as: 'shopper' })
  expect(app.text).toContain('获取城市ID失败')
  await app.wait(1000)
  expect([app.route, app.query]).toEqual([`${folder}/index`, { brand: 'lk' }])
})

it.each([
  ['somebody else’s', '7', `${folder}/index`],
  ['one’s own', '8', `${folder}/shopGoods`],
])('opens a delivery menu for %s address from a link at %s', async (_, address_id, route) => {
  addressIdEntry.set('8')
  const link = `${folder}/shopGoods?brand=lk&cityId=11&shopping_type=1&address_id=${address_id}`
  const app = await openApp(link, { as: 'shopper', freshPhone: false })
  expect([app.route, app.query?.brand]).toEqual([route, 'lk'])
})

it('shares where the chain is entered, not where the sharer lives', async () => {
  const app = await openApp(menuOf('lk'), { as: 'shopper' })
  await app.tap('分享')
  await app.tap('复制链接')
  expect(phone.clipboard).toMatch(/BigBrandOrdering\/index.*brand=lk/)
  expect(phone.clipboard).not.toMatch(/latitude|address_id/)
})

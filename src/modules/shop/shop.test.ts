import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { storeCartApi } from '@/utils/api/cart'
import type { GoodsRow } from '@/utils/api/records/goods'
import { dollarsSymbol } from '@/utils/values/money'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import ShopColumns from './ShopColumns.vue'
import { storeShop } from './shopKind'
import shopList from './shopList.vue'
import { useShopping } from './useShopping'

it.each([
  [{ goods_type: 3, show_style: 1 }, '/plugins2/reserveService/goodsDetail'],
  [{ goods_type: 1, show_style: 1 }, '/plugins2/Store/store/storeDetail'],
  [{ goods_type: 1, show_style: 0 }, '/plugins2/Store/mall/shopDetail'],
] as const)('a store’s goods of %j opens %s', async (kind, route) => {
  const app = await openApp('/plugins2/Store/store/storeindex')
  storeShop.open(4, { id: 7, ...kind })
  await app.settle()
  expect([app.route, app.query]).toMatchObject([route, { store_id: '4', goods_id: '7' }])
})

it('keeps the stores’ home below their coupons, and gives it up for their cart', async () => {
  const home = '/plugins2/Store/store/storeindex'
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(home)
  await app.tap('优惠券')
  expect(app.route).toBe('/plugins2/Store/coupon/couponList')
  await app.back()
  expect(app.route).toBe(home)
  await app.tap('购物车')
  expect(app.route).toBe('/plugins2/Store/cart/index')
  await app.back()
  expect(app.route).toBe('/pages/user/index')
})

it('shows a merchant’s goods beside its categories, at the mall’s prices', async () => {
  const mall = new Mall()
  Object.assign(mall.of(mallConfig), { basic: { dollars_symbol: 'A$' }, store: { dollars_symbol: 'S$' } })
  const rows = [
    { id: 1, goods_name: '白茶', price: '30', sales_num: 2, is_show_sales: true },
    { id: 2, goods_name: '红茶', price: '40', sales_num: 0, is_show_sales: true },
    { id: 3, goods_name: '黑茶', price: '50' },
  ] as GoodsRow[]
  const chosen: number[] = []
  const page = defineComponent(() => {
    const shopping = useShopping({ ...storeShop, idKey: 'mch_id', symbol: () => dollarsSymbol() }, 5)
    const categories = [
      { id: 8, name: '茶叶' },
      { id: 9, name: '茶具' },
    ]
    return () =>
      h(ShopColumns, { categories, chosen: 8, onChoose: (id) => void chosen.push(id) }, () =>
        h(shopList, { layout: 'row', list: rows, shopping }),
      )
  })
  const app = await openApp('/piece', { mall, pages: { '/piece': async () => ({ default: page }) } })
  expect(app.text).toContain('茶叶 茶具 白茶 已售2件 A$ 30 .00 红茶 已售0件 A$ 40 .00 黑茶 A$ 50 .00')
  await app.tap('茶具')
  expect(chosen).toEqual([9])
  await app.tap('把红茶加入购物车')
  expect(app.route).toBe('/pages/public/login')
})

it('names no total of a cart that can’t be had, and offers another try', async () => {
  const mall = new Mall()
  mall.refuseNext(storeCartApi.list, '系统繁忙')
  const app = await openApp('/plugins2/Store/store/index?store_id=1', { as: 'shopper', mall })
  expect(app.has('--')).toBe(true)
  await app.tap('购物车')
  await app.tap('重新加载')
  expect(app.has('重新加载')).toBe(false)
  expect(app.has('--')).toBe(false)
})

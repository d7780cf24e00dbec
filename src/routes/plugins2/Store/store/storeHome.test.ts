import { describe, expect, it } from 'vitest'
import { favouriteStoreApi } from '@/modules/shop/storeApi'
import { addonCalls } from '@/utils/api/addons'
import { emitAppEvent } from '@/utils/page/eventHub'
import { answer } from '@mall/engine'
import { openApp, type OpenApp } from '@tests/kit'
import { storePlaceApi } from '../placeApi'

const home = '/plugins2/Store/store/index'
const shown = ({ mall }: OpenApp) => mall.callsOf(addonCalls.Store.cateGoodsList).map(({ query }) => query)

/** A store's home, for a shopper who has said where they are. */
function openStore(query: string) {
  localStorage.clear()
  localStorage.setItem('comLocation', JSON.stringify({ lat: 30.27, lng: 120.16, address: '武林广场' }))
  return openApp(`${home}?${query}`, { as: 'shopper', freshPhone: false })
}

describe('which store a home shows', () => {
  it('is the one of the shopper’s place, who is asked for it', async () => {
    const app = await openApp(home, { as: 'shopper' })
    expect(app.text).toContain('未关联门店，请获取定位')
    await app.tap('前往定位')
    await app.tap('取消')
    expect(app.text).toContain('未关联门店，请获取定位')
    await app.tap('前往定位')
    await app.tap('河坊街')
    expect(app.text).toContain('青禾生活馆·河坊街店')
    expect(app.text).not.toContain('未关联门店')
    // The next visit knows the place.
    await app.open(home)
    expect(app.text).toContain('青禾生活馆·河坊街店')
  })

  it('is looked for again once somebody has logged in', async () => {
    const app = await openApp(home)
    expect(app.text).toContain('未关联门店')
    answer(storePlaceApi.associated, () => ({ store_id: 3 }))
    emitAppEvent('loginSuccess')
    await app.settle()
    expect(app.text).toContain('青禾护理馆·西溪湿地店')
    expect(app.text).not.toContain('未关联门店')
  })

  it('is the one of a scanned code', async () => {
    const app = await openApp(`${home}?scene=2`, { as: 'shopper' })
    expect(app.text).toContain('黄龙体育中心店')
  })

  it('is left when it doesn’t exist', async () => {
    const app = await openApp('/plugins2/Store/store/storeList', { as: 'shopper' })
    await app.open(home, { store_id: 99 })
    expect(app.text).toContain('门店不存在')
    await app.wait(1000)
    expect(app.route).toBe('/plugins2/Store/store/storeList')
  })
})

describe('the goods of a store', () => {
  it('open also where the mall itself sells them there', async () => {
    const app = await openStore('store_id=3')
    await app.tap('平台商品')
    await app.tap('亚麻立领衬衫')
    expect([app.route, app.has('立即购买')]).toEqual(['/plugins2/Store/mall/shopDetail', true])
  })

  it('open in the category that a link names, on any level', async () => {
    const app = await openStore('store_id=2&parent_parent_id=2&parent_id=201&cate_id=20102')
    expect(shown(app)).toMatchObject([{ store_id: '2', cate_id: '20102', page: '1', limit: '10' }])
    // The third level stands in the place of its parent, where another tap changes nothing.
    await app.tap('马克杯')
    expect(shown(app)).toHaveLength(1)
    await app.tap('餐具的全部分类')
    await app.tap('碗盘')
    await app.tap('餐具的全部分类')
    await app.tap('全部商品', 2)
    await app.tap('全部商品')
    expect(shown(app).map(({ cate_id }) => cate_id)).toEqual(['20102', '20101', '201', '0'])
  })

  it('open in a category that the store doesn’t list, until another is chosen', async () => {
    const app = await openStore('store_id=2&cate_id=101')
    expect(shown(app).map(({ cate_id }) => cate_id)).toEqual(['101'])
    await app.tap('全部商品')
    expect(shown(app).map(({ cate_id }) => cate_id)).toEqual(['101', '0'])
  })

  it('are searched through all categories with one call', async () => {
    const app = await openStore('store_id=1')
    await app.tap('茶具')
    await app.type('搜索', '正山')
    await app.tap('搜索', 1)
    expect(shown(app).slice(2)).toMatchObject([{ cate_id: '0', keyword: '正山' }])
    expect(app.has('茶具')).toBe(false)
    expect(app.text).toContain('正山小种')
    expect(app.text).not.toContain('碧螺春')
  })
})

describe('the cart of a store', () => {
  it('counts what is added, which the store itself describes, and forgets what is thrown out', async () => {
    const app = await openStore('store_id=1')
    expect(app.text).toContain('￥168.00 去结算')
    await app.tap('把碧螺春 花果香加入购物车')
    expect(app.mall.callsOf(addonCalls.Store.storeDetail)).toHaveLength(1)
    await app.tap('50g 罐装')
    await app.tap('加入购物车')
    expect(app.text).toContain('￥296.00 去结算')
    await app.tap('购物车')
    await app.tap('清空购物车')
    await app.tap('确定')
    expect(app.text).toContain('购物车还是空的')
    expect(app.text).toContain('￥0.00 去结算')
    expect(app.find('把碧螺春 花果香加入购物车').parentElement?.textContent).toBe('')
  })

  it('orders what is chosen in it, of this store alone', async () => {
    const app = await openStore('store_id=1')
    await app.tap('去结算')
    expect(app.route).toBe(home)
    await app.tap('去结算')
    expect(app.route).toBe('/plugins2/Store/order/index')
    expect(app.query).toMatchObject({ type: 'cart', key: 'Store', goods_ids: '[1]' })
  })

  it('says when more is taken than one person may buy', async () => {
    const app = await openStore('store_id=1')
    for (let time = 0; time < 3; time += 1) {
      await app.tap('把手作紫砂小品壶加入购物车')
      await app.tap('加入购物车')
      expect(app.text.includes('超出限购数量')).toBe(time === 2)
    }
  })
})

it('is followed by who likes it', async () => {
  const app = await openStore('store_id=3')
  app.mall.refuseNext(favouriteStoreApi.collect, '稍后再试')
  await app.tap('关注')
  expect(app.has('关注')).toBe(true)
  await app.tap('关注')
  expect(app.has('已关注')).toBe(true)
})

it('a store’s home says no more of coupons and comments than the mall tells', async () => {
  const app = await openStore('store_id=1')
  await app.tap('9折券')
  expect(app.text).toContain('店铺优惠券')
  expect(app.text).not.toMatch(/9 折 无门槛|长期有效/)
  await app.tap('关闭')
  await app.tap('评价')
  expect([app.has('商家评分'), app.has('0星')]).toEqual([true, false])
})

it('a store’s home on one page says that there are coupons to take', async () => {
  const app = await openStore('store_id=2')
  await app.tap('领券')
  expect(app.text).toContain('店铺优惠券')
})

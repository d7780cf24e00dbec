import { expect, it, vi } from 'vitest'
import { Mall } from '@mall/index'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { localCartApi, localShopApi } from '@/utils/api/localShops'
import { placeApi } from '@/utils/api/places'
import { cashierApi } from './homeApi'
import { scaleFor } from './plan'
import { sharer } from './sharer'

const folder = '/customDesigns/Pelindor'

it('leads from the shops of a city to the order of what was put into the cart of one', async () => {
  const app = await openApp(`${folder}/diy`, { as: 'shopper' })
  await app.tap('附近小店')
  expect(app.text).toMatch(/巷口日用品店 距离您\d+m/)
  await app.tap('武林广场')
  await app.type('请输入城市', '南京')
  await app.tap('南京市')
  expect(app.route).toBe(`${folder}/shopSelect`)
  expect(app.text).toContain('秦淮小铺')
  expect(app.text).not.toMatch(/巷口日用品店|距离您/)

  await app.tap('进入')
  expect([app.route, app.query]).toEqual([`${folder}/shopPagesUI`, { store_id: '305' }])
  await app.tap('把正山小种 松烟香加入购物车')
  await app.tap('100g 罐装')
  await app.tap('加入购物车')
  await app.tap('购物车')
  expect(app.text).toContain('阿珍杂货铺')

  await app.tap('全选')
  await app.tap('结算(2)')
  expect(app.text).toContain('请选择同一家小店的商品结算')
  await app.tap('选择阿珍杂货铺')
  await app.tap('结算(1)')
  expect(app.route).toBe(`${folder}/order/orderSubmit`)
  expect(app.query).toMatchObject({ type: 'cart', goods_ids: '[3]' })
  expect(JSON.parse(app.query?.params ?? '')).toEqual({ store_id: 305, num: 1, attr_ids: [301] })
})

it('counts at a goods also what lay in the cart before', async () => {
  const app = await openApp(`${folder}/shopPagesUI?store_id=301`, { as: 'shopper' })
  const button = '把明前龙井 头采嫩芽加入购物车'
  await app.tap(button)
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  expect(app.find(button).parentElement?.textContent).toBe('2')
})

it('looks around the phone on the first visit, unless a city was chosen meanwhile', async () => {
  const mall = new Mall()
  const askedAt = () => mall.callsOf(localShopApi.list).map(({ query }) => Math.round(Number(query.latitude)))
  await openApp(`${folder}/shopSelect`, { mall })
  expect(askedAt()).toEqual([0, 30])

  const release = mall.hold(placeApi.nearest)
  const app = await openApp(`${folder}/shopSelect`, { mall })
  await app.tap('选择')
  await app.tap('南京市')
  release()
  await app.settle()
  expect(askedAt().slice(2)).toEqual([0, 32])
})

it('stays where it was when a city has no shops', async () => {
  const app = await openApp(`${folder}/shopSelect`, { as: 'shopper' })
  await app.tap('武林广场')
  await app.tap('鞍山市')
  expect(app.text).toContain('这座城市还没有小店')
  expect(app.has('武林广场')).toBe(true)
  expect(app.text).toContain('巷口日用品店')
})

it('asks guests of the home to log in once, and shows members what they have', async () => {
  const app = await openApp(`${folder}/diy`)
  expect(app.route).toBe('/pages/public/login')
  await app.back()
  expect(app.text).toContain('点击登录 / 注册')
  await app.pullDown()
  expect(app.route).toBe(`${folder}/diy`)
  const member = await openApp(`${folder}/diy`, { as: 'shopper' })
  expect(member.text).toMatch(/林小满 养老金： [\d.]+ 余额： 1688.00 积分： 3620.00/)
})

it('takes an amount at the counter, and closes what was left unpaid', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/pay/cashRegister`, { store_id: 301 })
  expect(app.text).toContain('阿珍杂货铺')
  await app.type('请输入', '12.345')
  await app.tap('确定')
  await app.tap('关闭')
  await app.tap('离开')
  expect(app.mall.callsOf(cashierApi.close)).toHaveLength(1)
  await app.tap('确定')
  await payFromBalance(app, '12.34')
  expect(app.route).toBe(`${folder}/pay/paySuccess`)
  const [left, paid] = app.mall.callsOf(cashierApi.create)
  expect([left?.query, paid?.query]).toEqual(
    Array.from({ length: 2 }, () => ({ store_id: 301, money: '12.34', remark: '' })),
  )
  await app.tap('返回首页')
  expect(app.route).toBe('/pages/index/index')
})

it('buys a shared goods in its shop’s name, and remembers for a week who shared it', async () => {
  const app = await openApp(`${folder}/goodsDetail?goods_id=3&store_id=301&pid=77`, { as: 'shopper' })
  await app.tap('加入购物车')
  await app.tap('100g 罐装')
  await app.tap('加入购物车')
  expect(app.mall.callsOf(localCartApi.add)[0]?.query).toMatchObject({ goods_id: 3, num: 1, store_id: 301 })
  await app.tap('立即购买')
  await app.tap('立即购买')
  expect(app.route).toBe(`${folder}/order/orderSubmit`)
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ store_id: 301, num: 1, attr_id: 301 })
  expect(sharer.get()).toBe(77)
  vi.setSystemTime(Date.now() + 8 * 24 * 60 * 60 * 1000)
  expect(sharer.get()).toBe(0)
})

it.each([
  [[], 100],
  [[30.003], 200],
  [[30.003, 29.97], 2000],
  [[50], 50_000],
])('draws shops at %j so that one bar is %d metres', (latitudes, scale) => {
  const places = latitudes.map((latitude) => ({ latitude, longitude: 120 }))
  expect(scaleFor({ latitude: 30, longitude: 120 }, places, { x: 2, y: 2 })).toBe(scale)
})

it('names the place whose shops show after the one city was given up and the other not found', async () => {
  const app = await openApp(`${folder}/shopSelect`, { as: 'shopper' })
  const place = app.find('武林广场')
  const choose = async (city: string) => {
    place.click()
    await app.settle()
    await app.type('请输入城市', city)
    await app.tap(`${city}市`)
  }
  const release = app.mall.hold(localShopApi.cityPoint)
  await choose('南京')
  app.mall.refuseNext(localShopApi.cityPoint, '没有找到该城市')
  await choose('苏州')
  release()
  await app.settle()
  expect([app.has('南京市'), app.has('武林广场')]).toEqual([false, true])
})

it('leaves a shop that the mall refuses to show, but not one whose reply gets lost', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  const open = async () => {
    await app.open('/customDesigns/Pelindor/shopPagesUI', { store_id: 301 })
    await app.wait(1500)
  }
  app.mall.refuseNext(localShopApi.detail, '小店已关闭')
  await open()
  expect(app.route).toBe('/pages/user/index')
  app.mall.lose(localShopApi.detail)
  await open()
  expect(app.route).toBe('/customDesigns/Pelindor/shopPagesUI')
})

import { afterEach, expect, it, vi } from 'vitest'
import { storeHomeApi } from '@/routes/plugins2/Store/store/api'
import { answer } from '@mall/engine'
import { storeKinds } from '@mall/stock/shops/stores'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { addonCalls } from '@/utils/api/addons'
import { formatDistance } from '@/utils/place/formatDistance'

const folder = '/plugins2/Store/store'

it.each([
  [0, '0km'],
  ['', undefined],
  ['0.35', '350m'],
  [1, '1km'],
  ['12.3', '12.3km'],
])('a shop %j kilometres away reads %s', (kilometres, text) => {
  expect(formatDistance(kilometres)).toBe(text)
})

afterEach(() => vi.unstubAllGlobals())

it.each([
  ['storeList', storeHomeApi.excellentList, '0'],
  ['salesroomclassify', addonCalls.Store.storeList, ''],
])('tells no distance on %s to whom won’t be located, and asks no second time', async (page, list, sent) => {
  phone.position = undefined
  const app = await openApp(`${folder}/${page}`)
  await app.wait(500)
  expect(app.text).toContain('青禾茶馆')
  expect(app.text).not.toMatch(/需要使用您的位置|距您/)
  expect(app.mall.callsOf(list)[0]?.query).toMatchObject({ longitude: sent, latitude: sent })
  await app.tap('选择位置，看看离您多远')
  expect(app.text).toContain('需要使用您的位置，请先在设置中允许定位')
})

it.each([
  '/customAddons/SecondaryCard/storeList?secondary_card_id=1&order_no=SC1',
  '/plugins2/reserveService/technicianDetail?technicianId=1',
  '/plugins/pages/settings/edit-self-promotion',
  '/customDesigns/Pelindor/shopSelect',
])('tells no distance on %s while nobody knows where the person is', async (address) => {
  phone.position = undefined
  const app = await openApp(address, { as: 'shopper' })
  expect(app.text).toContain('西湖区')
  expect(app.text).not.toMatch(/距离?您/)
})

it('takes the person’s own place in a browser, which has no map', async () => {
  vi.stubGlobal('__IS_DEMO__', false)
  const app = await openApp(`${folder}/storeList`, { as: 'shopper' })
  expect(app.text).toMatch(/距您[\d.]+k?m/)
  await app.open('/plugins2/CommunityPurchase/storeRecruit')
  await app.tap('点击获取当前位置')
  expect(app.find('点击获取当前位置')).toHaveProperty('value', '浙江省杭州市拱墅区体育场路229号')
})

it('lists the stores of a kind in the order that is wanted, from the first page on', async () => {
  const app = await openApp(`${folder}/salesroomclassify?cate_id=3`)
  const asked = () => app.mall.callsOf(addonCalls.Store.storeList).at(-1)?.query
  await app.reachBottom()
  await app.tap('评分')
  expect(asked()).toMatchObject({ cate_id: '3', sort: 'praise', page: '1' })
  expect(app.text).toContain('青禾护理馆')
  expect(app.text).not.toContain('青禾茶馆')
})

it('folds many kinds of stores, and shows those of one or of all', async () => {
  answer(addonCalls.Store.storeType, () => [
    ...storeKinds,
    ...[4, 5, 6].map((id) => ({ id, name: `第${id}种` })),
  ])
  const app = await openApp(`${folder}/salesroomclassify`)
  // Who leaves the map without a place is offered the phone's own.
  await app.wait(500)
  await app.tap('取消')
  expect(app.route).toBe(`${folder}/location`)
  await app.back()
  expect(app.has('第4种')).toBe(false)
  await app.tap('展开')
  await app.tap('第4种')
  expect(app.text).toContain('附近暂无商家')
  await app.tap('收起')
  await app.tap('全部')
  expect(app.text).toContain('青禾茶馆')
})

it.each([
  ['mch', '素织服饰', '/plugins/Mch/store/index', { mch_id: '2' }],
  ['store', '青禾生活馆·黄龙体育中心店', `${folder}/index`, { store_id: '2' }],
])('a page that names shops of type %s opens %s as one', async (type, name, route, query) => {
  const app = await openApp(`${folder}/storeList?storeIds=${encodeURIComponent('[2]')}&type=${type}`)
  await app.tap('取消')
  await app.tap(name)
  expect([app.route, app.query]).toEqual([route, query])
})

it.each([
  ['', 0],
  ['[]', 0],
  ['营业执照', 0],
  ['["/a.png","/b.png"]', 2],
])('licences stored as %j are %d pictures', async (license_img, count) => {
  const app = await openApp(`${folder}/storeLicense`)
  expect(app.mall.callsOf(storeHomeApi.storeIndex)).toEqual([])
  const store = await storeHomeApi.storeIndex({ store_id: 1 })
  answer(storeHomeApi.storeIndex, () => ({ ...store, license_img }))
  await app.open(`${folder}/storeLicense`, { store_id: 1 })
  expect(document.querySelectorAll('img[src$=".png"]')).toHaveLength(count)
})

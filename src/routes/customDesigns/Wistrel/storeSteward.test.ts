/*
 * Checks which store's home the steward shows and which store the catalogue then sells from. The
 * place comes from the phone, from events with coordinates or from a pick on the map, and a pick
 * outranks the phone. Two stores serve as landmarks: one beside the phone, without an alert, and
 * one at the picked place, with an alert, so that the alert also tells whose home is open. Held
 * and refused replies bring about the late and failing cases.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { emitAppEvent } from '@/utils/page/eventHub'
import { stewardApi, stewardHome } from '@/utils/shops/storeSteward'
import { storeCatalogueApi } from './api'

const besidePhone = '青禾生活馆·黄龙体育中心店'
const picked = '青禾生活馆·河坊街店'
/** Closes the alert that only the picked store has. */
const alert = '关闭'
const town = { latitude: 30.2741, longitude: 120.1551 }

it('shows the home of the store nearest to the phone, then of the one nearest to the place that was picked', async () => {
  // Without a position the page can only ask for one; it is set further down to show that the page
  // recovers.
  phone.position = undefined
  const app = await openApp(stewardHome, { as: 'shopper' })
  expect(app.text).toContain('我们需要知道您的位置，为您推荐附近门店')
  phone.position = town
  // Stands for the return to the app, upon which the page looks for the position again.
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  expect([app.has(besidePhone), app.has(alert)]).toEqual([true, false])

  await app.tap('选择地址')
  await app.tap('地图选择')
  await app.tap('河坊街')
  await app.back()
  expect([app.route, app.has(picked), app.has(alert)]).toEqual([stewardHome, true, true])
  // The alert has to be closed before the buttons of the page are used.
  await app.tap(alert)

  await app.tap('更多')
  expect(app.text).toContain('领取后30天过期')
  await app.tap('领取')
  await app.tap('领取', 1)
  const taken = { receive_type: 7, from_type: 2, type: 1 }
  // The two coupons look alike but go to different endpoints: number 4 to the store's, number 1 to
  // the mall's.
  expect(app.mall.callsOf(addonCalls.Store.receiveCoupon)).toMatchObject([
    { query: { coupon_id: 4, ...taken } },
  ])
  expect(app.mall.callsOf(mallApi.coupon.receive)).toMatchObject([{ query: { coupon_id: 1, ...taken } }])
  await app.back()

  await app.tap('全部商品')
  await app.tap('搜索商品')
  const shown = app.mall.callsOf(storeCatalogueApi.goods).map(({ query }) => query.store_id)
  // Both the full list and the search ask for the picked store.
  expect(shown).toEqual(['5', '5'])

  // The last home is there before anything is known of the place.
  const { mall } = app
  // With the reply held back, whatever shows now can only be what the phone remembered. The alert
  // isn't part of that.
  const release = mall.hold(stewardApi.home)
  // Shares the mall and keeps the phone's storage, as a restart of the app would.
  const again = await openApp(stewardHome, { as: 'shopper', mall, freshPhone: false })
  expect([again.has(picked), again.has(alert)]).toEqual([true, false])
  release()
})

it('has neither title nor search where the store has switched them off', async () => {
  const look = { name: '店名', isShowName: '0', searchSwitch: '0', placeholder: '搜搜' }
  const content = [
    { funcListItem: { type: 'nav' }, isShow: true, data: look },
    { funcListItem: { type: 'title-block' }, isShow: true, data: { title: '今日到店' } },
  ]
  // The content travels as JSON text inside the reply, so it is encoded here too.
  answer(stewardApi.home, () => ({ content: JSON.stringify(content), store_id: 1 }))
  const app = await openApp(stewardHome, { as: 'shopper' })
  expect([app.has('今日到店'), app.has('店名'), app.has('搜搜')]).toEqual([true, false, false])
})

it('follows the phone until a place is picked, and opens an alert once, over the home of its own store', async () => {
  const app = await openApp(stewardHome, { as: 'shopper' })
  const move = async (latitude: number, longitude: number) => {
    emitAppEvent('storeSteward', { latitude, longitude })
    await app.settle()
  }
  await move(30.241, 120.1697)
  expect([app.has(picked), app.has(alert)]).toEqual([true, true])
  await app.tap(alert)
  // A step of 0.0001 degrees, some eleven metres, stays with the same store, so the closed alert
  // stays closed.
  await move(30.2411, 120.1697)
  expect(app.has(alert)).toBe(false)

  // Going to the other store and coming back opens the alert anew.
  await move(30.269, 120.1316)
  await move(30.241, 120.1697)
  expect(app.has(alert)).toBe(true)
  // Leaves while the alert is still open: it must not stay over the home of a store that has none.
  await move(30.269, 120.1316)
  expect([app.has(besidePhone), app.has(alert)]).toEqual([true, false])

  await app.open('/customDesigns/Wistrel/location/index')
  await app.tap('重新定位')
  await app.tap('黄龙体育中心')
  await app.back()
  // These coordinates led to the other store above; after the pick they change nothing.
  await move(30.241, 120.1697)
  expect(app.has(besidePhone)).toBe(true)
})

it('keeps the home when a late reply is for an earlier place, or there is no store', async () => {
  const app = await openApp(stewardHome, { as: 'shopper' })
  // Both requests wait here and are let go together, so the reply for the first place arrives when
  // the second is already wanted.
  const release = app.mall.hold(stewardApi.home)
  emitAppEvent('storeSteward', { latitude: 30.241, longitude: 120.1697 })
  await app.settle()
  emitAppEvent('storeSteward', { latitude: 30.269, longitude: 120.1316 })
  await app.settle()
  release()
  await app.settle()
  expect(app.has(besidePhone)).toBe(true)

  // The refusal is only for the next request for a home, which is the one that the pick causes.
  app.mall.refuseNext(stewardApi.home, '附近没有门店')
  await app.tap('选择地址')
  await app.tap('地图选择')
  await app.tap('夫子庙')
  expect(app.text).toContain('附近没有门店')
  await app.back()
  expect(app.has(besidePhone)).toBe(true)
})

it('sells from the store of the place that was chosen, also in a tab that was open before', async () => {
  const mall = new Mall()
  const tabs = [stewardHome, '/customDesigns/Wistrel/menu/index']
  // Makes both pages tabs, as only a tab stays alive while another is in front.
  mall.of(mallConfig).tabbar = tabs.map((route, index) => ({ route, text: `页${index}`, icon: 'apps-o' }))
  const app = await openApp(stewardHome, { as: 'shopper', mall })
  await app.tap('页1')
  // The menu has now loaded for the first store and is left open behind the home.
  await app.tap('页0')
  await app.tap('选择地址')
  await app.tap('地图选择')
  await app.tap('河坊街')
  await app.back()
  await app.tap('页1')
  const shown = mall.callsOf(storeCatalogueApi.goods).map(({ query }) => query.store_id)
  // The first request went to store 2, the last one to store 5, though the tab was never opened
  // anew.
  expect([shown[0], shown.at(-1)]).toEqual(['2', '5'])
})

it('lists the goods of a linked category that the store doesn’t name, until another is chosen', async () => {
  const app = await openApp(stewardHome, { as: 'shopper' })
  await app.open('/customDesigns/Wistrel/menu/index', { classificationArray: '1' })
  await app.tap('全部')
  const asked = app.mall.callsOf(storeCatalogueApi.goods).map(({ query }) => String(query.cate_id))
  // First the linked category 1, then 0, which stands for all.
  expect(asked).toEqual(['1', '0'])
})

// Of 1,101,99999 the last is unknown, so 101 is opened with all it holds. With 99998 and 99999
// both unknown, no goods are asked for.
it.each([
  ['1,101,99999', [['101', 'all']]],
  ['1,99998,99999', []],
])('opens of the linked categories %s the nearest that is left', async (classificationArray, asked) => {
  const app = await openApp('/customDesigns/Wistrel/menu/index', { as: 'shopper' })
  // The first opening has asked for goods already; only calls after this count matter.
  const before = app.mall.callsOf(storeCatalogueApi.goods).length
  await app.open('/customDesigns/Wistrel/menu/index', { classificationArray })
  const calls = app.mall.callsOf(storeCatalogueApi.goods).slice(before)
  expect(calls.map(({ query }) => [query.cate_id, query.type])).toEqual(asked)
})

it('puts goods into the cart of their own store while the app knows none', async () => {
  const app = await openApp('/customDesigns/Wistrel/menu/index', { as: 'shopper' })
  await app.tap('把明前龙井 头采嫩芽加入购物车')
  expect(app.text).toContain('请选择 规格')
  // The store number can only come from the goods here, as the app has not settled on a store.
  expect(app.mall.callsOf(addonCalls.Store.storeDetail)).toMatchObject([{ query: { store_id: '1' } }])
})

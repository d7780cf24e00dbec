import { afterEach, expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { mallConfig } from '@mall/stock/config'
import { regions } from '@mall/stock/regions'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { askModal } from '@/platform/modal'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import type { LocationInfo } from '@/store/records'
import { mallApi } from '@/utils/api'
import { placeApi } from '@/utils/api/places'
import { onAppEvent } from '@/utils/page/eventHub'
import { keepChosenPlace, LocationUtil, pickPlace } from './location'
import { nearPlace } from './nearPlace'
import { startRealTimeLocation, stopRealTimeLocation } from './realTimeLocation'

const minute = 60_000

/** An app whose first page has been there for a while. */
async function openFollowing({ follows = 1, addons = [] as string[] } = {}) {
  const mall = new Mall()
  Object.assign(mall.of(mallConfig), { basic: { is_real_time_location: follows }, addons })
  const app = await openApp('/nowhere', { mall })
  await app.wait(3000)
  return { app, asked: () => mall.callsOf(placeApi.reverseGeocoder).length }
}

afterEach(stopRealTimeLocation)

it('follows the position every five minutes, whatever comes to the front meanwhile', async () => {
  const { app, asked } = await openFollowing()
  expect(asked()).toBe(1)
  expect(useRootStore().location).toMatchObject({ address: '体育场路229号', city: '杭州市', district: '' })
  startRealTimeLocation('onShow')
  await app.wait(4 * minute)
  expect(asked()).toBe(1)
  await app.wait(minute)
  expect(asked()).toBe(2)
})

it('takes the position again when the app was away for more than five minutes', async () => {
  const { app, asked } = await openFollowing()
  const comesToFront = async (front: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(!front)
    document.dispatchEvent(new Event('visibilitychange'))
    await app.settle()
  }
  await comesToFront(false)
  await app.wait(4 * minute)
  await comesToFront(true)
  expect(asked()).toBe(1)
  await app.wait(minute)
  await comesToFront(true)
  expect(asked()).toBe(2)
})

it('rests after a failure until it is started anew', async () => {
  const { app, asked } = await openFollowing()
  phone.position = undefined
  await app.wait(5 * minute)
  phone.position = { latitude: 30.2, longitude: 120.2 }
  await app.wait(11 * minute)
  startRealTimeLocation('onShow')
  await app.settle()
  expect(asked()).toBe(1)
  startRealTimeLocation()
  await app.settle()
  expect(asked()).toBe(2)
})

it('leaves lists as they were read while the phone lies still, and lets who has moved read on', async () => {
  const { app } = await openFollowing()
  await app.open('/pages/menu/index')
  const asked = () => app.mall.callsOf(mallApi.menu.cateGoodsList).map(({ query }) => query.page)
  await app.reachBottom()
  expect(asked()).toEqual(['1', '2'])
  const { latitude, longitude } = phone.position ?? { latitude: 0, longitude: 0 }
  phone.position = { latitude: latitude + 0.0001, longitude }
  await app.wait(5 * minute)
  expect(asked()).toEqual(['1', '2'])
  phone.position = { latitude: latitude + 0.01, longitude }
  await app.wait(5 * minute)
  expect(asked()).toEqual(['1', '2', '1', '2'])
  // A place that is chosen counts, however near it is.
  keepChosenPlace({ ...(useRootStore().location as LocationInfo), address: '楼下' })
  await app.settle()
  expect([asked().length, useRootStore().location?.address]).toEqual([5, '楼下'])
})

it('follows nothing for a mall that does not want it', async () => {
  const { app, asked } = await openFollowing({ follows: 0 })
  expect(startRealTimeLocation()).toBe(false)
  await app.wait(6 * minute)
  expect(asked()).toBe(0)
})

it('tells the add-on that follows it where the phone is', async () => {
  const heard: unknown[] = []
  const stop = onAppEvent('storeSteward', (position) => heard.push(position))
  await openFollowing({ addons: ['StoreSteward'] })
  stop()
  expect(heard).toEqual([{ longitude: expect.closeTo(120.1598, 3), latitude: expect.closeTo(30.2718, 3) }])
})

it('keeps a place that was picked on the map, for the stores’ pages too', async () => {
  const { app } = await openFollowing()
  const picked = pickPlace()
  await app.settle()
  await app.tap('市民中心')
  expect(await picked).toMatchObject({ district: '上城区', street: '解放东路18号', poiName: '市民中心' })
  await app.wait(6 * minute)
  expect(useRootStore().location).toMatchObject({ address: '市民中心', lat: 30.2461 })
  expect(localStorage).toMatchObject({ lat: '30.2461', Store_address: '市民中心' })
  expect(JSON.parse(storedText('comLocation').get())).toMatchObject({
    lat: 30.2461,
    city: '杭州市',
  })
})

it('leaves a place that somebody has chosen to nobody else', async () => {
  await openFollowing({ follows: 0 })
  const place = { latitude: 30.2, longitude: 120.1, province: '浙江省', city: '杭州市', district: '西湖区' }
  const root = useRootStore()
  keepChosenPlace({ ...place, address: '文三路 478 号 3 幢 502' })
  root.signOut()
  expect([root.location, root.ischooseLocation, JSON.stringify(localStorage)]).toEqual([
    null,
    false,
    expect.not.stringContaining('502'),
  ])
  root.setLocationInfo({ ...place, address: '' })
  root.signOut()
  expect(root.location?.city).toBe('杭州市')
})

it('opens no map by itself over what somebody is asked', async () => {
  const app = await openApp('/nowhere')
  void askModal({ content: '确定取消挂号？' })
  expect(await pickPlace({ silent: true })).toBeUndefined()
  expect([app.has('确定取消挂号？'), app.has('市民中心')]).toEqual([true, false])
})

it.each([
  ['in full', (name: string) => name],
  ['without their rank', (name: string) => name.replace(/[省市区]$/, '')],
])('names the region of a position, with its ids, where the mall writes regions %s', async (_, named) => {
  answer(mallApi.user.addressInfo, () =>
    regions.map((region) => ({
      ...region,
      name: named(region.name),
      // Some malls' provinces lie in a country.
      parent_id: region.parent_id || 1,
    })),
  )
  await openFollowing({ follows: 0 })
  expect(await LocationUtil.getLocation({ fetchPCD: true, fullInfo: true })).toMatchObject({
    province: '浙江省',
    provinceId: 10_000,
    cityId: 10_100,
    district: '拱墅区',
    districtId: 10_103,
    regionAddress: '浙江省杭州市拱墅区',
  })
  phone.position = undefined
  await expect(LocationUtil.getLocation()).rejects.toThrow('请先在设置中允许定位')
})

it('names a place that is in no district by its name alone', async () => {
  localStorage.setItem('comLocation', JSON.stringify({ lat: 30.27, lng: 120.16, address: '武林广场' }))
  const app = await openApp('/plugins/pages/settings/location', { freshPhone: false })
  expect(app.text).toContain('已选地址：武林广场')
})

it.each([{}, { lat: '', lng: '', address: '武林广场' }])('takes %j for no place', async (stored) => {
  localStorage.setItem('comLocation', JSON.stringify(stored))
  await openApp('/pages/user/index', { freshPhone: false })
  expect(nearPlace()).toEqual({ longitude: '', latitude: '' })
})

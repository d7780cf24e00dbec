import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { useRootStore } from '@/store/root'
import { chosenPickupPoint } from './pickupPoints'

const home = '/plugins/pages/settings/about'
const locationPage = '/plugins/pages/settings/location'

it('makes a delivery address the app’s place, or says that the map doesn’t know it', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.open(locationPage)
  await app.tap('江苏省苏州市姑苏区平江路 88 号桂香里 3 幢 201 室')
  expect(app.text).toContain('地图上没有找到这个地址')
  await app.tap('浙江省杭州市余杭区文一西路 969 号 6 号楼前台')
  expect(app.route).toBe(home)
  expect(useRootStore().location).toMatchObject({ address: '文一西路 969 号 6 号楼前台', lat: 30.2802 })
  await app.open(locationPage)
  expect(app.text).toContain('已选地址：余杭区文一西路 969 号 6 号楼前台')
})

it('says beside an address that a browser can’t find it', async () => {
  vi.stubGlobal('__IS_DEMO__', false)
  const app = await openApp(home, { as: 'shopper' })
  await app.open(locationPage)
  expect(app.text.match(/没有定位信息/g)).toHaveLength(4)
  vi.unstubAllGlobals()
})

it('finds the phone again once its owner lets it', async () => {
  const app = await openApp(home)
  phone.position = undefined
  await app.open(locationPage)
  expect(app.text).toContain('请先在设置中允许定位')
  phone.position = { latitude: 30.2434, longitude: 120.165 }
  await app.tap('重新定位')
  await app.tap('河坊街180号')
  expect(useRootStore().location).toMatchObject({ district: '上城区' })
})

it('tells nobody how far a pick-up point is whose place isn’t known', async () => {
  const app = await openApp(home, { as: 'shopper' })
  phone.position = undefined
  await app.open('/plugins/pages/settings/edit-self-promotion')
  expect([app.has('选这个'), app.text.includes('距您步行')]).toEqual([true, false])
})

it('lists the pick-up points around the place that was picked, by name too', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.open('/plugins/pages/settings/edit-self-promotion')
  await app.tap('切换地址')
  await app.tap('临平公园')
  expect(app.text.indexOf('临平公园自提点')).toBeLessThan(app.text.indexOf('武林广场自提点'))
  await app.type('请输入自提点名称', '没有这里')
  app.find('请输入自提点名称').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
  await app.settle()
  expect(app.has('附近暂无自提点~')).toBe(true)
  await app.type('请输入自提点名称', '武林')
  app.find('请输入自提点名称').dispatchEvent(new KeyboardEvent('keypress', { keyCode: 13 }))
  await app.settle()
  await app.tap('选这个')
  expect([app.route, chosenPickupPoint.get()?.name]).toEqual([home, '武林广场自提点'])
  expect(useRootStore().location).toMatchObject({ address: '武林广场自提点', district: '拱墅区' })
})

import { expect, it, vi } from 'vitest'
import { h, reactive } from 'vue'
import * as standIns from '@/platform/standIns'
import { storedText } from '@/platform/storage'
import { mallApi } from '@/utils/api'
import { zentaroStaff } from '@/utils/session/backOffices'
import { districtIn, townsOf } from '@mall/stock/regions'
import { onPage } from '@tests/onPage'
import type { AddressChange } from './changes'
import comPickAddress from './comPickAddress.vue'

const westLake = districtIn('杭州市西湖区')?.district_id ?? 0

async function showPicker(given: Record<string, unknown> = {}) {
  const props = reactive<Record<string, unknown>>({ showTown: true, ...given })
  const told: AddressChange[] = []
  const towns: string[][] = []
  const app = await onPage(() =>
    h(
      comPickAddress,
      {
        ...props,
        onChange: (change) => told.push(change),
        onDistrict: ({ list }) => towns.push(list.map(({ name }) => name)),
      },
      { city: () => '所在城市', town: () => '所在街道' },
    ),
  )
  return { app, props, told, towns }
}

it('choosing another district empties the town and loads the new towns', async () => {
  const { app, told, towns } = await showPicker()
  await app.tap('所在城市')
  await app.tap('江苏省')
  await app.tap('苏州市')
  await app.tap('确认')
  await app.tap('所在街道')
  await app.tap('沧浪街道')
  await app.tap('确认')
  await app.tap('所在城市')
  await app.tap('南京市')
  await app.tap('确认')

  expect(told.map(({ type, data }) => [type, data])).toMatchObject([
    ['city', { province: '江苏省', city: '苏州市', district: '姑苏区', town: '', town_id: '' }],
    ['twon', { town: '沧浪街道', community: '' }],
    ['city', { city: '南京市', district: '玄武区', town: '', town_id: '' }],
  ])
  expect(towns.map(([first]) => first)).toEqual(['平江街道', '城中街道'])
})

it('takes the district of an address that arrives later', async () => {
  const { app, props, told, towns } = await showPicker({ areaId: 0 })
  expect(towns).toEqual([])
  props.areaId = westLake
  await app.settle()
  expect(towns).toEqual([townsOf(westLake).map(({ name }) => name)])
  expect(told).toEqual([])
})

it('a back office asks its own calls with its own token, the shopper asks without one', async () => {
  storedText('storeToken').set('store-7')
  storedText('zentaroToken').set('clinic-7')
  const headers = async (given: Record<string, unknown>) => {
    const { app } = await showPicker(given)
    const sent = app.mall.callsOf(mallApi.user.addressInfo)[0]?.headers ?? {}
    return Object.keys(sent).filter((name) => name.endsWith('store-token'))
  }
  const { url } = mallApi.user.addressInfo
  expect(await headers({})).toEqual([])
  expect(await headers({ url })).toEqual(['x-access-store-token'])
  expect(await headers({ url, officeRequest: zentaroStaff.request })).toEqual([
    'x-access-zentaro-store-token',
  ])
})

it('says when the map can’t be opened', async () => {
  vi.spyOn(standIns, 'choosePlace').mockRejectedValue(new Error('no map'))
  const { app } = await showPicker({ isPosition: true })
  await app.tap('在地图上选择')
  expect(app.text).toContain('地图打开失败')
})

it('regions that failed to load are asked for again when they are wanted', async () => {
  const { app } = await showPicker()
  app.mall.lose(mallApi.user.addressInfo, 2)
  const next = await onPage(() => h(comPickAddress), { mall: app.mall })
  expect(next.text).not.toContain('网络不给力')
  await next.tap('请选择地区')
  expect(next.text).toContain('网络不给力')
  await next.tap('请选择地区')
  expect(next.text).toContain('浙江省')
})

import { expect, it } from 'vitest'
import { get } from '@/utils/server/contract'
import { tovimarStaff } from '@/utils/session/backOffices'
import { answer, refuse } from '@mall/engine'
import { openApp } from '@tests/kit'
import { defineOfficeHome } from './defineOfficeHome'

const route = '/plugins2/Store/admin/store'
const { day } = tovimarStaff.api('tovimar/v2/nurse', {
  day: get<{}, { store_name: string; patients: number }>('index'),
})
const stores = [
  { id: 4, name: '城西诊所' },
  { id: 7, name: '滨江诊所' },
]
const home = defineOfficeHome({
  title: '机构后台',
  load: () => day(),
  stores: ({ store_name }) => ({ current: store_name, all: stores, choose: tovimarStaff.workFor }),
  card: ({ patients }) => ({
    name: '沈知夏',
    lines: [],
    figures: [{ title: '今日患者', value: patients, opens: '/plugins7/AboutUs/index' }],
  }),
  menus: () => [],
})
const pages = { [route]: async () => ({ default: home }) }

it('lets staff change between their stores, for which all further calls answer', async () => {
  const app = await openApp('/pages/index/index', { pages })
  answer(day, (_, visit) => {
    const isSecond = visit.header('x-store-id') === '7'
    return { store_name: isSecond ? '滨江诊所' : '城西诊所', patients: isSecond ? 12 : 5 }
  })
  await app.open(route)
  expect(app.text).toMatch(/城西诊所.*5 今日患者/)
  await app.tap('城西诊所')
  await app.tap('滨江诊所')
  expect(app.text).toMatch(/滨江诊所.*12 今日患者/)
  await app.tap('今日患者')
  expect(app.route).toBe('/plugins7/AboutUs/index')
  answer(day, () => ({ store_name: '滨江诊所', patients: 11 }))
  await app.back()
  expect(app.text).toMatch(/滨江诊所.*11 今日患者/)
})

it('leads out of an office whose add-on is off', async () => {
  const app = await openApp('/pages/index/index', { pages })
  answer(day, () => refuse('插件未启用', -4))
  await app.open(route)
  await app.tap('确定')
  expect(app.route).toBe('/pages/index/index')
})

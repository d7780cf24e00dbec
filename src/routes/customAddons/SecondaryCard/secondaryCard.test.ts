import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { secondaryCardApi } from './api'

const folder = '/customAddons/SecondaryCard'
const card = 'secondary_card_id=7&order_no=SC1'
const stores = [
  {
    id: 4,
    store_name: '青禾理疗馆',
    address: '文三路478号',
    latitude: '30.2',
    longitude: 120.1,
    shop_mobile: '0571-1',
  },
]

it('shows a store on the map and calls it without leaving the list, and books a service there', async () => {
  answer(secondaryCardApi.stores, () => ({ list: stores, page_count: 1 }))
  const app = await openApp(`${folder}/storeList?${card}`, { as: 'shopper' })
  expect(app.text).toContain('距您0KM 文三路478号 营业时间 -- - --')
  await app.tap('距您0KM 文三路478号')
  await app.tap('复制地址')
  await app.tap('联系')
  await app.tap('复制号码')
  expect(app.route).toBe(`${folder}/storeList`)
  await app.tap('青禾理疗馆')
  await app.tap('到店服务')
  expect(app.route).toBe('/plugins2/reserveService/technicianSelect')
  expect(app.query).toEqual({
    service_type: '2',
    secondary_card_id: '7',
    order_no: 'SC1',
    reservation_service_type: '2',
    store_id: '4',
    storeData: JSON.stringify(stores[0]),
  })
})

it.each([
  [stores, '4'],
  [[], undefined],
])('books a home visit with the first of %j', async (list, store_id) => {
  answer(secondaryCardApi.stores, () => ({ list }))
  const app = await openApp(`${folder}/serviceType?${card}`, { as: 'shopper' })
  await app.tap('上门服务')
  expect(app.query).toMatchObject({ reservation_service_type: '1' })
  expect([app.query?.store_id, app.query?.storeData]).toEqual([store_id, undefined])
})

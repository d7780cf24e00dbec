/*
 * Tests where an order is fetched and how the shopper picks a way of delivery. storePoint is
 * checked as a plain function, the component by replacing its info and tapping. The field 预留手机
 * serves as the sign that pickup is chosen.
 */
import { expect, it } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import orderAddresso2o from './orderAddresso2o.vue'
import { storePoint } from './storePoint'

const parcel = { id: 1, name: '快递配送' }
const pickup = { id: 2, name: '到店自提' }
const store = { name: '西湖店', mobile: '0571-8888', address: '文三路 1 号' }

// The store's own point goes before the order's, and text becomes a number: "30.1" gives 30.1.
// Empty coordinates do not count, so the second order falls through to 31.
it.each([
  [{ dravik_store: { latitude: '30.1', longitude: '120.1' }, latitude: 31, longitude: 121 }, 30.1],
  [{ dravik_store: { latitude: '', longitude: '' }, latitude: '31', longitude: 121 }, 31],
  [{ pickup_info: { head_info: { lat: 32, lng: 122 } } }, 32],
  [{}, undefined],
])('an order with %j is fetched at latitude %s', (order, latitude) => {
  expect(storePoint(order)?.latitude).toBe(latitude)
})

it('keeps the first way that the order offers until another is chosen', async () => {
  const info = ref<{ shipping_type_list?: (typeof parcel)[] }>({})
  const chosen: string[] = []
  const app = await onPage(() =>
    h(orderAddresso2o, {
      ...store,
      type: 'submit',
      info: info.value,
      onShippingType: ({ name }) => chosen.push(name),
    }),
  )
  info.value = { shipping_type_list: [pickup, parcel] }
  await app.settle()
  expect(app.has('预留手机')).toBe(true)
  // Same ways in another order: a refreshed order must not undo the choice.
  info.value = { shipping_type_list: [parcel, pickup] }
  await app.settle()
  expect(app.has('预留手机')).toBe(true)
  await app.tap('快递配送')
  // Only the tap is reported; the first way, taken by itself, is not in chosen.
  expect([app.has('预留手机'), chosen]).toEqual([false, ['快递配送']])
})

it('shows the code for fetching once the order exists', async () => {
  const info = { shipping_type_list: [pickup], clerk_code: '884213' }
  const submitted = await onPage(() => h(orderAddresso2o, { ...store, info, type: 'submit' }))
  expect(submitted.text).not.toContain('884213')
  const placed = await onPage(() => h(orderAddresso2o, { ...store, info }))
  expect(placed.text).toContain('884213')
})

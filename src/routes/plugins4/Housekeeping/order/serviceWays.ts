import { ServiceWay, type ServicePlace, type ServicePreview } from '@/modules/booking/orderApi'
import { storedText } from '@/platform/storage'
import type { OrderData, PricePreview } from '@/utils/api/records/checkout'

/** The way that was chosen last: it outlives the page until an order is made. */
export const orderWay = storedText('orderWay')

/** Some servers send what can be chosen as a record. */
export function readWays(ways: PricePreview['shipping_type_list'] = []) {
  return Array.isArray(ways) ? ways : Object.entries(ways).map(([id, name]) => ({ id: Number(id), name }))
}

/** The wished way as far as it is offered, else the first. */
export const offeredWay = (ways: readonly { id: number }[], wished: unknown): number =>
  (ways.find(({ id }) => id === Number(wished)) ?? ways[0])?.id ?? ServiceWay.home

/** Where the shopper is served who goes there: a store says it itself, the mall beside who serves. */
export function placeOf(preview: ServicePreview, { store_id }: OrderData) {
  const store: ServicePlace & { store_name?: string } = preview.tech?.store ?? preview
  const { service_address: place } = preview
  return !store_id && place?.address ? place : store
}

import { defineComponent, h } from 'vue'
import type { Parcels } from './parcelApi'
import ParcelPage from './ParcelPage.vue'

/** Where the parcels of an order are: `defineParcelPage(() => parcelApi.search({ order_id, type: 'MyAddon' }))`. */
export function defineParcelPage(
  load: () => Promise<Parcels | null>,
  options: { numberName?: string; inParts?: boolean } = {},
) {
  return defineComponent({ name: 'ParcelPage', render: () => h(ParcelPage, { load, ...options }) })
}

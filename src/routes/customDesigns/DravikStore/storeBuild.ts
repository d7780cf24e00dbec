import { storeOrderApi, type BuildStore } from '@/editions/storeOrders/api'
import type { StoreBuild } from '@/editions/storeOrders/storeBuild'
import { formatAddress } from '@/platform/pages'
import { storedRecord } from '@/platform/storage'
import { o2oStoreApi } from './api'

/** Orders from the O2O stores, of which one is the shopper's until they choose another. */
export const o2oStore: StoreBuild = {
  folder: '/customDesigns/DravikStore',
  api: storeOrderApi('dravik'),
  stores: o2oStoreApi.list,
  unit: 'km',
  storePage: (store_id) =>
    formatAddress({ route: '/customDesigns/DravikStore/store/index', query: { store_id } }),
  chosenStores: storedRecord<BuildStore[]>('dravik_chosen_stores', () => [], { personal: true }),
  currentStore: storedRecord<BuildStore | null>('dravik_store_info', () => null),
  hidesPrices: true,
}

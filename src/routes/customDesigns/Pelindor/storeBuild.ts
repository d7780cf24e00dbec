import { h } from 'vue'
import { storeOrderApi, type BuildStore } from '@/editions/storeOrders/api'
import type { StoreBuild } from '@/editions/storeOrders/storeBuild'
import ShareGoods from '@/modules/orders/ShareGoods.vue'
import { storedRecord } from '@/platform/storage'
import { localCartApi, localShopApi } from '@/utils/api/localShops'
import { shopPage } from './pages'
import { sharer } from './sharer'

/** Orders from local shops, whose goods members show each other. */
export const localShop: StoreBuild = {
  folder: '/customDesigns/Pelindor',
  api: storeOrderApi('pelindor'),
  stores: localShopApi.list,
  unit: 'm',
  storePage: shopPage,
  chosenStores: storedRecord<BuildStore[]>('pelindor_chosen_stores', () => [], { personal: true }),
  order: () => ({ share_id: sharer.get() }),
  made: sharer.forget,
  setPieces: (line, { store_id }) =>
    localCartApi.update({ ...line, store_id: Number(store_id) }, { showLoading: true }),
  awaitingPickup: { tips: '待自提' },
  line: (line, order) => h(ShareGoods, { line, order }),
}

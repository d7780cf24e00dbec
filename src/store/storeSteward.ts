import { defineStore } from 'pinia'
import { ref, shallowRef } from 'vue'
import { storedRecord } from '@/platform/storage'

/** The store whose home the app shows. */
export interface StewardStore {
  store_name?: string
  [field: string]: unknown
}

const entries = {
  detail: storedRecord<StewardStore>('storeDetail', () => ({})),
  blocks: storedRecord<unknown[]>('indexArray', () => []),
}

/** The last store home that was fetched, which shows at once at the next start. */
export const useStoreStewardStore = defineStore('storeSteward', () => {
  const storeDetail = ref(entries.detail.get())
  /** The blocks of its decorated page. */
  const indexArray = shallowRef(entries.blocks.get())
  const locationAttempted = ref(false)

  function setStoreDetail(store: StewardStore) {
    storeDetail.value = store
    entries.detail.set(store)
  }
  function setIndexArray(blocks: unknown[]) {
    indexArray.value = blocks
    entries.blocks.set(blocks)
  }
  function setLocationAttempted(attempted: boolean) {
    locationAttempted.value = attempted
  }

  return { storeDetail, indexArray, locationAttempted, setStoreDetail, setIndexArray, setLocationAttempted }
})

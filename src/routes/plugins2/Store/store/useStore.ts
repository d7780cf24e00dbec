import { reactive, ref } from 'vue'
import { capital, nearPlace } from '@/utils/place/nearPlace'
import { onPullDown, usePage, useQuery } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import type { StoreInfo } from '@/utils/api/records/store'
import { isInstallAddons } from '@/utils/mall/addons'
import { useAppEvent } from '@/utils/page/eventHub'
import { orLeave } from '@/utils/server/orLeave'
import { pickPlace, type PickOptions } from '@/utils/place/location'
import { useLoad } from '@/utils/server/useLoad'
import { useScene } from '@/utils/session/entry'
import { keepInviter } from '@/store/inviter'
import { storePlaceApi } from '../placeApi'
import { storeHomeApi } from './api'

/** Other builds of the app on this phone read which store was opened last. */
const lastStore = storedText('store_id')

async function scannedStore(code: string, findScene: ReturnType<typeof useScene>) {
  const scene = await findScene()
  if (scene !== 'no' && scene.store_id) return scene.store_id
  const { store_id, pid } = await storeHomeApi.getCode({ code }, { showLoading: true })
  keepInviter(pid)
  return store_id
}

/** The store that the shopper belongs to; of others, the one that their place belongs to. */
async function associatedStore() {
  const { store_id } = await storePlaceApi.associated()
  const { location } = useRootStore()
  if (store_id || !location) return store_id
  const { longitude, latitude } = location
  return (await storePlaceApi.associated({ longitude, latitude })).store_id
}

/** The store that a store's home shows: the one of its address or of a scanned code, else the shopper's own. */
export function useStore() {
  const page = usePage()
  const { store_id, scene } = useQuery({ store_id: '', scene: '' })
  const findScene = useScene()
  const id = ref<number | string>(store_id)
  /** Nobody knows the shopper's store before they say where they are. */
  const needsPlace = ref(false)

  async function load() {
    if (!id.value) id.value = await (scene ? scannedStore(scene, findScene) : associatedStore())
    needsPlace.value = !id.value
    if (!id.value) return undefined
    const shown = { showLoading: !store.data }
    return storeHomeApi.storeIndex({ store_id: id.value, ...nearPlace(capital) }, shown)
  }
  const store = useLoad((): Promise<StoreInfo | undefined> => (store.data ? load() : orLeave(page, load())), {
    immediate: false,
  })
  onPullDown(store.load)
  useAppEvent('loginSuccess', store.load)

  async function choosePlace(options?: PickOptions) {
    if (await pickPlace(options)) await store.load()
  }
  if (store_id) {
    lastStore.set(store_id)
    if (!useRootStore().location && isInstallAddons('Store')) void choosePlace({ silent: true })
  }
  void store.load()

  return reactive({ id, store, needsPlace, choosePlace })
}

import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { useStoreStewardStore, type StewardStore } from '@/store/storeSteward'
import type { DiyPage } from '../api/records/decoration'
import type { PlaceQuery } from '../api/records/store'
import { coreApi } from '../server/addonApi'
import { get } from '../server/contract'

/** The home of the store nearest to a place; without `content` there is none. */
export interface StewardHome extends Pick<DiyPage, 'content'> {
  store?: StewardStore
  store_id?: number | string
}

export const stewardApi = coreApi('store-steward/v1', {
  home: get<PlaceQuery, StewardHome>('diy/index'),
})

export const stewardHome = '/pages/Wistrel/storeIndex/index'

/** The store whose home was fetched last: what the app searches, lists and sells is its. */
export const stewardStoreId = storedText('wistrelStore_id')

interface HomeBlock {
  funcListItem?: { type?: string }
  data?: { showType?: number | string }
}

let newest = 0

/**
 * Makes the store nearest to a place the app's, and answers whether there is one. Its alert opens for whoever has picked
 * the place; who is only followed sees it once for each store.
 */
export async function showStoreAt({ longitude, latitude }: PlaceQuery, { isPicked = false } = {}) {
  const mine = ++newest
  const {
    content,
    store = {},
    store_id,
  } = await stewardApi.home({ longitude, latitude }, { showLoading: isPicked })
  if (!content) return false
  if (mine !== newest) return true
  const root = useRootStore()
  const steward = useStoreStewardStore()
  const blocks = JSON.parse(content) as HomeBlock[]
  const alert = blocks.find(({ funcListItem }) => funcListItem?.type === 'popup-advertisement')?.data ?? {}
  const wasSeen = 'showType' in root.alertData && stewardStoreId.get() === String(store_id)

  stewardStoreId.set(String(store_id ?? ''))
  steward.setIndexArray(blocks)
  steward.setStoreDetail(store)
  root.setAlertData(alert)
  if (isPicked || !wasSeen) root.setIsWistrelShow(Number(alert.showType) === 2)
  return true
}

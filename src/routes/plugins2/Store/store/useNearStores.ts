import { reactive } from 'vue'
import { followPlace, nearPlace } from '@/utils/place/nearPlace'
import { addonCalls } from '@/utils/api/addons'
import type { PlaceQuery, StoreSort } from '@/utils/api/records/store'
import { usePagedList } from '@/utils/server/usePagedList'

interface Wanted {
  /** 0 or empty: stores of all kinds. */
  cate_id: number | string
  sort: StoreSort
  keyword: string
}

/** Stores around the shopper; the list starts anew when they want others or have moved. */
export function useNearStores(first: Partial<Wanted> = {}, unknownPlace?: PlaceQuery) {
  const wanted = reactive<Wanted>({ cate_id: '', sort: '', keyword: '', ...first })
  const stores = usePagedList({
    load: (page) => addonCalls.Store.storeList({ ...page, ...wanted, ...nearPlace(unknownPlace) }),
    key: ({ id }) => id,
    restartOn: [() => ({ ...wanted })],
    silent: true,
  })
  followPlace(stores)
  return { wanted, stores }
}

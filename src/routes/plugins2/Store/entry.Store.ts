import type { EntryHooks } from '@/decorate/entryHooks'
import { useRootStore } from '@/store/root'
import { addonApi } from '@/utils/addonApi'
import { get } from '@/utils/contract'

const entryApi = addonApi('store/v1/store', {
  associate: get<{ longitude: number; latitude: number }, { store_id?: number | '' }>('get-associated-store'),
})

/** The shop near the person's place becomes theirs. */
async function getAssociatedStore() {
  const { location } = useRootStore()
  if (!location) return
  await entryApi.associate({ longitude: location.longitude, latitude: location.latitude })
}

export default { homeShown: getAssociatedStore } satisfies EntryHooks

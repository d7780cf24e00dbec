import type { EntryHooks } from '@/decorate/entryHooks'
import { useRootStore } from '@/store/root'
import { storePlaceApi } from './placeApi'

/** The shop near the person's place becomes theirs. */
async function getAssociatedStore() {
  const { location } = useRootStore()
  if (!location) return
  await storePlaceApi.associated({ longitude: location.longitude, latitude: location.latitude })
}

export default { homePlaced: getAssociatedStore } satisfies EntryHooks

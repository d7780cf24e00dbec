import { watch } from 'vue'
import { useRootStore } from '@/store/root'
import type { PlaceQuery } from '@/utils/api/records/store'
import type { PagedList } from '@/utils/server/usePagedList'

/** The middle of the capital: stores' homes and the blocks of pages count from there while nobody knows better. */
export const capital = { longitude: '116.397827', latitude: '39.909740' }

/** The place that stores are near to; `unknown` until there is one. */
export function nearPlace(unknown: PlaceQuery = { longitude: '', latitude: '' }): PlaceQuery {
  const { longitude, latitude } = useRootStore().location ?? unknown
  return { longitude, latitude }
}

/** Shows a list anew for another place: from its top for one that was chosen, and as far as it was read when the phone has moved. */
export function followPlace({ restart, reload }: Pick<PagedList<unknown>, 'restart' | 'reload'>) {
  const root = useRootStore()
  watch(
    () => root.location,
    () => void (root.ischooseLocation ? restart({ empty: true }) : reload()),
  )
}

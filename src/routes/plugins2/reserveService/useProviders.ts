import { computed, shallowRef } from 'vue'
import { useRootStore } from '@/store/root'
import { keepPhonePlace } from '@/utils/place/location'
import { followPlace, nearPlace } from '@/utils/place/nearPlace'
import { usePagedList } from '@/utils/server/usePagedList'
import { backEnd, type bookingQuery, type TechnicianQuery } from './api'
import { everybody, readProvider } from './providers'

type Moment = Pick<TechnicianQuery, 'date' | 'time' | 'secondary_card_id'>

/** Empty and 0 say that something doesn't matter. */
const onlyGiven = (query: TechnicianQuery): TechnicianQuery =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => Number(value) !== 0))

/** Those who serve, as the filter narrows and sorts them. Without a `moment` nobody is asked for. */
export function useProviders(
  call: 'technicianList' | 'technicianSearch',
  { pageType, goods_id, sku_id, store_id }: typeof bookingQuery,
  moment: () => Moment | undefined = () => ({}),
) {
  const root = useRootStore()
  if (!root.location) keepPhonePlace().catch((error) => console.info('获取定位失败:', error))

  const filter = shallowRef(everybody)
  const list = usePagedList({
    async load(page) {
      const asked = moment()
      if (!asked) return { list: [] }
      const { latitude: lat, longitude: lng } = nearPlace()
      const query = { ...filter.value, ...asked, goods_id, sku_id, store_id, lat, lng }
      return backEnd(pageType)[call]({ ...onlyGiven(query), ...page })
    },
    key: ({ tech_id, id }) => tech_id || id || undefined,
    restartOn: [moment, filter],
  })
  followPlace(list)
  const people = computed(() => list.rows.map((row) => readProvider(row, pageType === 1)))
  return { list, people, filter }
}

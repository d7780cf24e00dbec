import type { DateRange } from '@/components/calendar'
import type { LocationInfo } from '@/store/records'
import { nearPlace } from '@/utils/place/nearPlace'
import { usePagedList } from '@/utils/server/usePagedList'
import { domesticHotelsApi, SortType, type HotelListRow } from './api'
import { stayDates } from './stay'

interface HotelSearch {
  /** Until one is chosen hotels are looked for where the person was last. */
  place?: LocationInfo
  stay: DateRange
  sortType?: (typeof SortType)[keyof typeof SortType]
  keyword?: string
}

/** The hotels of a place's city, listed anew when the search changes. It begins by itself where the place is known. */
export function useHotels(search: () => HotelSearch) {
  let known: { place: LocationInfo; cityCode?: string } | undefined

  async function cityCodeOf(place: LocationInfo) {
    if (known?.place !== place) {
      const { cityCode } = (await domesticHotelsApi.getCityCode({ city: place.city })) ?? {}
      known = { place, cityCode }
    }
    return known.cityCode
  }

  return usePagedList({
    async load({ page, limit: row }) {
      const { place, stay, sortType = SortType.distance, keyword = '' } = search()
      const { latitude, longitude } = place ?? nearPlace()
      return domesticHotelsApi.getHotelsList({
        page,
        row,
        ...stayDates(stay),
        cityCode: place && (await cityCodeOf(place)),
        latitude,
        longitude,
        sortType,
        keyword,
      })
    },
    key: ({ hotelCode }: HotelListRow) => hotelCode,
    start: search().place ? 'open' : 'manual',
    restartOn: [search],
  })
}

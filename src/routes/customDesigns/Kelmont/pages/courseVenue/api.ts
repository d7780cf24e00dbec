import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface Venue {
  meetingplace_id: number
}

/** A course as its participants see it. */
export interface VenueCourse {
  id: number
  name: string
  img?: string
  starting_time: string
  lecturer_name?: string
  /** Where it takes place. */
  address: string
  latitude?: Amount
  longitude?: Amount
  /** Where the participant had goods of this course sent before. */
  address_id?: number
}

export const venueApi = addonApi('kelmont/v2/venue', {
  course: getRecord<Venue, VenueCourse>('detail'),
  goods: get<Venue & PageQuery, PageList<GoodsRow>>('goods'),
})

import { coreApi } from '@/utils/server/addonApi'
import type { CommunityRecord } from '@/utils/api/records/region'
import { get } from '@/utils/server/contract'

interface CommunityQuery {
  province_id: number
  city_id: number
  district_id: number
  /** The chosen town, 0 for all communities of the district. */
  street_id: number
}

export const regionApi = coreApi('store/v1/store-dow-center', {
  communityList: get<CommunityQuery, { community_list: CommunityRecord[] }>('community-list'),
})

import { regionApi } from '@/components/region/api'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import type { RegionBranch } from '@/utils/api/records/region'
import { answer } from '../engine'
import { communitiesOf, regions, townsOf } from '../stock/regions'

const { areaAgent } = addonCalls
const { user } = mallApi

answer(user.addressInfo, () => Object.fromEntries(regions.map((region) => [region.id, region])))
answer(user.townList, ({ district_id }) => ({ list: townsOf(district_id) }))
answer(regionApi.communityList, ({ street_id }) => ({ community_list: communitiesOf(street_id) }))

export function branchesOf(parentId: number): RegionBranch[] {
  const below = regions.filter(({ parent_id }) => parent_id === parentId)
  return below.map(({ id, name }) => ({ id, name, list: branchesOf(id) }))
}

answer(areaAgent.communityList, ({ town_id }) =>
  communitiesOf(town_id).map(({ id, community_name }) => ({ id, name: community_name })),
)

import type { RegionBranch } from '@/utils/api/records/region'
import type { RegionNode } from '@/utils/place/regions'

/** Where a picker gets its regions from. */
export interface RegionSource {
  regions: () => Promise<RegionNode[]>
  towns: (districtId: number) => Promise<RegionNode[]>
  communities: (chosen: ChosenRegion) => Promise<RegionNode[]>
}

/** The ids of what is chosen so far, 0 for none. */
export interface ChosenRegion {
  province_id: number
  city_id: number
  district_id: number
  town_id: number
}

export interface RegionChoice {
  province: string
  province_id: number | ''
  city: string
  city_id: number | ''
  district: string
  district_id: number | ''
  /** Where the picker offers towns too. */
  town?: string
  town_id?: number | ''
  /** What an address text or the map gave beyond the region. */
  detail: string
  latitude?: number
  longitude?: number
}

/** The tree of nested lists, cut off below `depth` levels. */
export function treeOfBranches(branches: readonly RegionBranch[], depth: number): RegionNode[] {
  return branches.map(({ id, name, list = [] }) =>
    depth > 1 ? { id, name, children: treeOfBranches(list, depth - 1) } : { id, name },
  )
}

/** From the province down to the region with this id; empty when it isn't in the tree. */
export function pathTo(tree: readonly RegionNode[], id: number): RegionNode[] {
  for (const node of tree) {
    if (node.id === id) return [node]
    const below = pathTo(node.children ?? [], id)
    if (below.length) return [node, ...below]
  }
  return []
}

/** A region is fully named when nothing is left to choose below it. */
export function isComplete(path: readonly RegionNode[]) {
  return path.length > 0 && !path.at(-1)?.children?.length
}

export function choiceOf([province, city, district]: readonly RegionNode[]): RegionChoice {
  return {
    province: province?.name ?? '',
    province_id: province?.id ?? '',
    city: city?.name ?? '',
    city_id: city?.id ?? '',
    district: district?.name ?? '',
    district_id: district?.id ?? '',
    detail: '',
  }
}

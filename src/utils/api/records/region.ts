/** One region of the flat collection that the region calls answer with; `level` 1 province, 2 city, 3 district. */
export interface RegionRecord {
  id: number
  name: string
  level: number
  parent_id: number
}

/** A list, or a record keyed by id. */
export type RegionReply = RegionRecord[] | Record<string, RegionRecord>

/** The regional add-ons' tree: provinces with their cities with their districts. */
export interface RegionBranch {
  id: number
  name: string
  list?: RegionBranch[]
}

/** A township or street. */
export interface TownRecord {
  id: number
  name: string
}

export interface CommunityRecord {
  id: number
  community_name: string
}

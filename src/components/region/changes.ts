import type { RegionChoice } from './regions'

/** What `comPickAddress` tells; pages copy `data` into their form, so a choice also empties the fields below it. */
export type AddressChange =
  | { type: 'city'; data: RegionChoice & { town: string; town_id: number | '' } }
  | {
      type: 'twon'
      data: { town: string; town_id: number | ''; community: string; community_id: number | '' }
    }
  | { type: 'community'; data: { community: string; community_id: number | '' } }

/** What `pickAddress` tells; 0 stands for a region that isn't chosen. */
export type AgentRegionChange =
  | {
      type: 'city'
      data: {
        /** The chosen names, joined by blanks. */
        address: string
        province: string
        province_id: number
        city: string
        city_id: number
        district: string
        district_id: number
      }
    }
  | { type: 'town'; data: { town: string; town_id: number } }
  | { type: 'community'; data: { community: string; community_id: number } }

import type { CardLabel } from '@/editions/businessCards/records'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PlaceQuery } from '@/utils/api/records/store'
import type { Amount } from '@/utils/values/money'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** A member's business card, as it stands among others. */
export interface NetworkingContact {
  id: number
  avatar_url?: string
  nickname?: string
  level_name?: string
  province?: string
  city?: string
  /** The introduction. */
  sign?: string
  tag?: { name: string }[]
  /** In km. */
  distance?: Amount
}

export interface NetworkingConfig {
  is_show_networking?: number
  networking_name?: string
  first_img?: string[]
  second_img?: string[]
  networking_notice?: string
  expert_name?: string
  square_name?: string
  /** Those who stand out. */
  card_info?: NetworkingContact[]
  /** Codes to names. */
  zodiac?: Record<string, string>
  industry?: CardLabel[]
  identity_tags?: CardLabel[]
}

/** What isn't chosen is empty; of the last three several may be chosen, with commas between. */
export interface NetworkingFilter {
  /** 2: who has a level. */
  level_status: number | ''
  /** 1: the nearest first; 2: the farthest. */
  distance: number | ''
  sex: number | ''
  marry_status: number | ''
  zodiac: string
  identity_tags: string
  industry: string
}

/** The reply's code for who has to see to their own card first. */
export const ownCardFirst = 3

export const connectionsApi = coreApi('business-card/v1/card', {
  config: get<Partial<PlaceQuery>, NetworkingConfig>('get-networking-config', { showLoading: true }),
  list: post<
    PageQuery & PlaceQuery & Partial<NetworkingFilter & { name: string }>,
    PageList<NetworkingContact>
  >('get-networking-list', { showLoading: true }),
})

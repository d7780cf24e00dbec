import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

export interface AgencyUser {
  id?: number
  nickname?: string
  avatar_url?: string
}

interface Region {
  province?: string
  city?: string
  district?: string
}

export interface Superior extends Region {
  user?: AgencyUser | null
}

/** A member's agency of a region. */
export interface PartnerProxyRecord extends Region {
  id: number
  identity?: string
  regional_level: number
  /** 1: a channel provider, 0: a partner. */
  is_channel_provider: number
  /** The category of goods that only agents buy. */
  cate_id?: number
  parent?: Superior | null
}

export interface CountTile {
  name: string
  counts?: number
  /** A button that leads to the team. */
  btnTxt?: string
}

export interface AgencyCentre {
  nickname: string
  user_id: number
  avatar_url?: string
  proxy?: PartnerProxyRecord | null
  optionList: CountTile[]
}

export interface AgencyIncome {
  created_at: string
  intro: string
}

export interface TeamMember {
  user: AgencyUser
  is_channel_provider: number
  level_name: string
  region: string
  parent?: { user?: AgencyUser | null; region: string } | null
}

export interface PartnerApplyRecord extends Region {
  name: string
  is_channel_provider: number
  level: string
  regional_level: number
  created_at: string
  parent?: Superior | null
  /** See `CheckStatus`; anything else waits. */
  check_status: number
  check_status_txt: string
  check_at?: string
  check_remark?: string
}

export const CheckStatus = { passed: 100, refused: 50 } as const

interface Applications extends PageList<PartnerApplyRecord> {
  title?: string
  info: { avatar_url?: string; nickname: string; region?: string }
}

/** What can be applied for. */
interface Identity {
  id: number
  name: string
}

interface AgencyApplication {
  identity_id: number | string
  name: string
  mobile: string
  province_id: number | ''
  city_id: number | ''
  district_id: number | ''
  /** Who leads the service centre that the applicant belongs to; empty for none. */
  parent_id: string
}

export const partnerDistributorApi = coreApi('partner-distributor/v1/default', {
  texts: ['level'],
  singles: ['parent', 'proxy'],
  centre: get<{ type: 'partner' | 'distributor' }, AgencyCentre>('index'),
  incomes: get<PageQuery, PageList<AgencyIncome>>('income-list'),
  team: get<PageQuery, PageList<TeamMember> & { optionList: CountTile[] }>('team-list'),
  applications: get<PageQuery, Applications>('apply-list'),
  identities: getRecord<{}, { list: Identity[] }>('identity-list'),
  apply: post<AgencyApplication, null>('apply'),
  goods: get<PageQuery & { id: number; regional_level: number }, PageList<GoodsRow>>('goods-list'),
})

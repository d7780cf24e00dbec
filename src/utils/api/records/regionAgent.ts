import type { Amount } from '../../values/money'
import type { PageList, PageQuery } from './page'

/** How large a region an agency covers. */
export const AgentLevel = { province: 1, city: 2, district: 3, town: 4, community: 5, area: 6 } as const

/** Names by level. */
export type LevelNames = Record<string, string>

/** Whether somebody is an agent, or has applied. */
export interface AgentStanding {
  is_area_agent?: number
  is_apply?: number
}

/** How many agents a level has. */
export interface LevelCount {
  level: number
  name: string
  counts?: number
}

export interface AgentCentre {
  arrangeConfig?: { title: string; is_show?: number; url: string; icon?: string; img?: string }[]
  area_agent_list?: { level_name?: string; address?: string }[]
  yesterday_price?: string
  total_price?: string
  area_agents?: Omit<LevelCount, 'level'>[]
  btnsConfig?: { is_show?: number }[]
  is_enable_apply?: number | string
  /** Above 0 who the agents of a level are is nobody's business. */
  [hidesLevel: `level_${number}_info_is_show`]: Amount | undefined
}

export interface AgentIncome {
  avatar_url: string
  nickname: string
  user_id: number
  goods_name: string
  goods_price?: string
  order_no: string
  /** "add" for income; anything else is taken off. */
  change_type: string
  change_num: string
  created_at: number | string
}

export interface AgentRegion {
  id: number
  name: string
  level?: number
  agent_list?: { user?: { avatar_url?: string; nickname?: string } }[] | null
}

export interface AgentApplication {
  realname: string
  mobile: string
  level: number | string
  province_id: number | string
  city_id: number | string
  district_id: number | string
  town_id: number
  community_id?: number | string
  marks: string
}

export const ApplicationState = { waiting: 0, approved: 1, refused: 2 } as const

export interface AgentApplicationRecord {
  realname?: string
  mobile?: string
  level: number
  address?: string
  created_at: number | string
  check_status: number
  pay_price?: string
  is_refund?: boolean | number
  refund_remark?: string
  marks?: string
}

export interface AgentApplications extends PageList<AgentApplicationRecord> {
  level_map?: LevelNames
  /** Names by state, as a list or a map. */
  check_status?: Record<number, string>
}

export interface Agencies extends PageList<{ level: number; address: string; created_at: number | string }> {
  level_map?: LevelNames
}

export interface SubAgents extends PageList<{
  user_id: number
  user?: { avatar_url?: string; nickname?: string; mobile?: string | number } | null
  address: string
}> {
  area_agents?: LevelCount[]
}

export type SubAgentsQuery = PageQuery & { level: number }

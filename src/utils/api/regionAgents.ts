import { get, post, type CallOptions } from '../server/contract'
import type { PageList, PageQuery } from './records/page'
import type { RegionBranch, TownRecord } from './records/region'
import type {
  Agencies,
  AgentApplication,
  AgentApplications,
  AgentCentre,
  AgentIncome,
  AgentRegion,
  AgentStanding,
  SubAgents,
  SubAgentsQuery,
} from './records/regionAgent'

/** What is asked to choose the region of an agency. */
export interface AgencyRegions {
  getDistrictList(query: { level: number }, options?: CallOptions): Promise<RegionBranch[]>
  getTownList(query: { district_id: number }, options?: CallOptions): Promise<TownRecord[]>
  communityList(query: { town_id: number }, options?: CallOptions): Promise<TownRecord[]>
}

/** The calls of an add-on for the agents of regions; `identities` is where it lists the agencies that somebody holds. */
export const regionAgentCalls = (addon: string, identities: string) => ({
  applyList: get<PageQuery, AgentApplications>(`${addon}/apply-list`),
  apply: post<AgentApplication, null>(`${addon}/apply`),
  center: get<{}, AgentCentre>(`${addon}/center`, { asSent: ['is_enable_apply'] }),
  childrenList: get<SubAgentsQuery, SubAgents>(`${addon}/children-list`),
  getCommunityList: get<{ town_id: number; type: 1 }, AgentRegion[]>(`${addon}/get-community-list`),
  getDistrictList: get<{ level: number }, RegionBranch[]>(`${addon}/get-district-list`),
  getRegion: get<{ parent_id: number | '' }, AgentRegion[]>(`${addon}/get-region`),
  /** With `type` 1 each town comes with its agents. */
  getTownList: get<{ district_id: number; type?: 1 }, AgentRegion[]>(`${addon}/get-town-list`),
  identityList: get<PageQuery, Agencies>(`${addon}/${identities}`),
  isAreaAgent: get<{}, AgentStanding | null>(`${addon}/is-area-agent`),
  logList: get<PageQuery & { list_type: 1 | 2 }, PageList<AgentIncome>>(`${addon}/log-list`),
})

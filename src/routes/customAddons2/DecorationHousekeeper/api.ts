import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

export const AgentIdentity = { city: 1, district: 2, master: 3 } as const
export type AgentIdentity = (typeof AgentIdentity)[keyof typeof AgentIdentity]

/** Something that a member is here: somebody may be several, each with a profile and cases of its own. */
export interface AgentIdentityRecord {
  id: number
  identity: AgentIdentity
  identity_text: string
  region_name?: string
}

interface MyInformation {
  /** The identity's, not the member's. */
  id?: number
  name?: string
  avatar_url?: string
  /** Empty for who has no identity. */
  identity_text?: string
  identity?: AgentIdentity
}

export interface Picture {
  id: number
  pic_url: string
}

interface DecorationCategory {
  id: number
  name: string
}

/** Finished work. */
export interface DecorationCase {
  introduce?: string
  images?: Picture[]
}

export interface CaseRecord extends DecorationCase {
  /** Empty for a new one. */
  id: number | ''
  /** Whose identity it belongs to. */
  agent_id: number
}

/** The profile of an identity, as everybody sees it. */
export interface AgentRecord {
  id: number
  name?: string
  mobile?: string | number
  avatar_url?: string
  region_name?: string
  /** The trade of a master. */
  category?: DecorationCategory
  self_introduce?: string
  /** Housekeepers only. */
  cover_image?: string
  detail_background?: Picture[]
  case?: DecorationCase[]
}

export interface AgentApplication {
  avatar_url: string
  name: string
  mobile: string
  /** 0 for none. */
  category_id: number
  /** As text; empty until one is chosen. */
  identity: string
  /** The ids of province, city and, unless a city is applied for, district. */
  area: number[]
  self_introduce: string
  /** Housekeepers only. */
  cover_image: string
  detail_background: Picture[]
  case: Required<DecorationCase>[]
}

export const refusedStatus = -1

interface ApplyRecord {
  identity: AgentIdentity
  identity_text: string
  region_name?: string
  created_at_text?: string
  audit_status: number
  audit_status_text?: string
}

/** Whom a list shows. */
export const AgentKind = { housekeepers: 1, masters: 2 } as const
export type AgentKind = (typeof AgentKind)[keyof typeof AgentKind]

export interface AgentSearch {
  type: AgentKind
  /** The ids of a region, from the province down. */
  area: number[]
  name: string
  category_id: number | ''
  identity?: AgentIdentity
}

/** What the lists show of a housekeeper's service centre or a master. */
export interface AgentRow extends Pick<
  AgentRecord,
  'id' | 'name' | 'region_name' | 'cover_image' | 'avatar_url' | 'self_introduce'
> {
  /** Of a master's work. */
  case_images?: string[]
}

type Relative = Pick<AgentRecord, 'id' | 'name' | 'avatar_url' | 'region_name' | 'category' | 'mobile'>
const relatives = (path: string) => get<PageQuery & { id: number }, PageList<Relative>>(path)

export type TrackedPage =
  | 'APPLY_SERVICE'
  | 'APPLY_DECORATOR'
  | 'SERVICE_CENTER_LIST'
  | 'DECORATOR_LIST'
  | 'SERVICE_CENTER_DETAIL'
  | 'DECORATOR_DETAIL'

interface PageVisit {
  key: TrackedPage
  /** Whose page it is. */
  detail_id?: number
}

export const housekeeperApi = coreApi('decoration-housekeeper/v1', {
  numbers: ['identity'],
  identities: get<{}, AgentIdentityRecord[]>('agent/my-identity-list'),
  myInfo: get<{ id: number | '' }, MyInformation>('agent/my-info'),
  categories: get<{}, DecorationCategory[]>('default/category-list'),

  checkRegion: post<Pick<AgentApplication, 'identity' | 'area'>, null>('apply/check-apply-region'),
  apply: post<AgentApplication, null>('apply/apply'),
  applications: get<PageQuery, PageList<ApplyRecord>>('apply/list'),

  agents: post<AgentSearch & PageQuery, PageList<AgentRow>>('agent/list'),
  agent: getRecord<{ id: number }, AgentRecord>('agent/detail'),
  profile: getRecord<{ id: number }, AgentRecord>('agent/edit-detail', {
    numbers: ['id'],
    texts: ['name', 'avatar_url', 'region_name', 'self_introduce', 'cover_image', 'pic_url', 'introduce'],
    asSent: 'others',
  }),
  /** The record's id travels in the body. */
  saveProfile: post<AgentRecord, null>('agent/edit?id='),
  relatives: {
    superior: relatives('agent/get-parent-list'),
    area: relatives('agent/get-district-list'),
    master: relatives('agent/get-decorator-list'),
  },

  cases: get<PageQuery & { agent_id: number }, PageList<CaseRecord>>('case/my-case-list'),
  case: getRecord<{ id: number; agent_id: number }, CaseRecord>('case/detail'),
  saveCase: post<CaseRecord, null>('case/edit'),
  removeCase: post<{ id: number }, null>('case/del'),

  /** Somebody has opened a page; answers under which id its time is counted. */
  enterPage: post<PageVisit, { id: number }>('statistics/enter', { once: false }),
  /** 1: they are still there; 0: they have left it. */
  stayOnPage: post<PageVisit & { id: number; is_open: 0 | 1 }, null>('statistics/stay', { once: false }),
})

import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A service provider, on the way to the next level. */
export interface AgentCentreData extends Member {
  level_name?: string
  /** How much of that way is done, in per cent. */
  ratio?: number
  total_team_upgrade?: Amount
  next_level_team_upgrade?: Amount
  total_pipe_award?: Amount
  total_self_pipe?: Amount
  total_referral_upgrade?: Amount
}

/** How far the proof of a cycle's work has come. */
export const ConfirmStatus = { missing: -1, waiting: 0, approved: 1, refused: 2 } as const

interface AgentCycleRecord {
  cycle_id: number
  /** It may still be running. */
  cycle?: { rank?: number; created_at?: string; end_time?: string }
  /** `ConfirmStatus`; the mall has further ones. */
  confirm_status: number
  confirm_text: string
  total_pipe?: Amount
  total_pipe_award?: Amount
  refuse_desc?: string
  /** 1: pictures may be added, or looked at. */
  up_btn: number
  show_btn: number
}

interface AgentMemberRow {
  /** How many steps below the provider. */
  rank?: number
  user?: Member | null
  total_pipe_award?: Amount
  total_self_pipe?: Amount
  total_team_pipe?: Amount
  total_referral_upgrade?: Amount
  total_team_upgrade?: Amount
}

interface AgentAwardRow {
  order_no: string
  /** Who bought. */
  order?: { from_user?: Member | null } | null
  pay_time?: number | string
  goods_price?: Amount
  /** The provider through whom the reward came. */
  from_user?: { user_id?: number; nickname?: string; avatar_url?: string } | null
  rank: number
  /** 0: not settled, 1: settled; the mall has further ones. */
  settle_status: number
  settle_text?: string
  money?: Amount
}

type Layer = 'all' | '1' | '2'

interface Pictures {
  contract_pic: string[]
  office_pic: string[]
}

/** Without lists for what has no picture yet. */
interface CycleCredentials extends Partial<Pictures> {
  /** How many pictures of the office are wanted. */
  pic_num: number
  is_need_contract: number
}

export const agentApi = coreApi('proxy/v1', {
  numbers: ['ratio', 'up_btn'],
  getAgentData: get<{}, AgentCentreData>('proxy/proxy-data'),
  getRecordList: get<PageQuery, PageList<AgentCycleRecord>>('cycle/cycle-log'),
  /** `date`: both ends of a range, such as "2027-01-01,2027-01-31". */
  getAgentList: get<PageQuery & { deep: Layer; date: string }, PageList<AgentMemberRow>>('proxy/my-proxy'),
  getawardList: get<PageQuery & { cycle_id: number }, PageList<AgentAwardRow>>('cycle/award-list'),
  getCredentials: getRecord<{ cycle_id: number }, CycleCredentials>('confirm/data'),
})

interface SentCredentials extends Pictures {
  cycle_id: number
  /** 1 keeps the pictures without submitting them. */
  is_save: number
}

/** The server reads the cycle from the address as well. */
export const credentialsOf = (cycle_id: number) =>
  coreApi('proxy/v1', { submit: post<SentCredentials, null>(`confirm/post?cycle_id=${cycle_id}`) })

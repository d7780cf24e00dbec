import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const GrabStatus = { over: 0, open: 1, byInvitation: 2 } as const

/** The code of a refusal while no campaign is running. */
export const noCampaign = 2

/** A running campaign, and what the member may do in it. */
export interface RedpackData {
  rid: number
  /** What the mall calls its red packets. */
  redpack_name?: string
  /** The same for its points. */
  integral_name?: string
  /** 1: shows what the member has frozen, else what there is to win. */
  redpack_type: number
  redpack_wallet?: Amount
  all_award?: Amount
  /** 1: shows how often the member's level may grab in place of an amount. */
  is_show_red_envelope_num?: number
  limit_user_level_num?: number
  is_show_reward_amount?: number
  /** What has been grabbed, in words. */
  grab_money?: string
  grab_status: number
  is_show_invite_button?: number
  btn_text: string
  grab_text?: string
  is_show_goods?: number
}

export interface GrabRecord {
  avatar_url?: string
  mobile?: string
  num: Amount
  created_at: number | string
}

export const GrabbedBy = { oneself: 1, friends: 2 } as const

/** The calls of every add-on in which people grab red packets, below its own path. */
export const grabCalls = {
  campaign: get<{ rid?: number }, RedpackData>('index', { numbers: ['rid'] }),
  grab: post<{ rid: number }, { money: Amount }>('grab', { showLoading: true }),
  /** Inviting friends may bring another chance. */
  invited: post<{ rid: number }, null>('share'),
  rules: get<{ rid: number }, { content: string }>('rule', { showLoading: true }),
  records: get<PageQuery & { type?: number }, PageList<GrabRecord>>('grab-log', { texts: ['num'] }),
}

import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { DiyLink } from '@/utils/page/links'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

export interface RebateGoods {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

export interface RebateHome {
  /** What the mall calls the add-on. */
  addons_name?: string
  ad: { cover: string; link?: DiyLink }[]
  list: PageList<{ goods?: RebateGoods | null }>
}

/** An activity in which a member takes part, with what they have bought for it. */
export interface JoinedRebate {
  /** The member's part in it. */
  r_id: number
  /** People whom the member has invited. */
  share_num: number
  activity: {
    id: number
    title: string
    /** -1 closed, 0 paused, 1 running, 2 ended. */
    status: number
    end_at?: Moment
    /** 1: the first reward waits until its order can't come back. */
    is_freeze_first_reward: number
  }
  goods?: RebateGoods[]
}

/** The records of a member's part; `type` is a tab's `search_type`. */
export interface RebateRecordQuery extends PageQuery {
  r_id: number
  type: string
}

interface RebateMember {
  id: number | string
  nickname?: string
  avatar_url?: string
}

export interface RebateInvited extends RebateMember {
  created_at: Moment
}

interface PromotedGoods {
  cover_pic: string
  goods_name: string
}

export interface PromotedOrder {
  order_no: string
  pay_at: Moment
  order?: { order_status: number }
  /** 1: counts towards the activity's standard. */
  order_settlement_status: number
  /** 0 or none: nothing was sent back. */
  refund_id?: number
  /** One goods, or several. */
  goods_info?: PromotedGoods | PromotedGoods[]
  /** The buyer. */
  user?: RebateMember | null
  pay_money: Amount
}

export interface RebateReward {
  name: string
  money: Amount
  order_no?: string
  created_at: Moment
  /** 1: has been paid. */
  status: number
}

/** What narrows the orders that a member has promoted. */
export interface PromotedTab {
  name: string
  /** None: all of them. */
  search_type?: string
}

export const rebateIndexApi = coreApi('rebate/v1/index', {
  texts: ['search_type'],
  tabs: get<{ rid: number }, PromotedTab[] | null>('get-tab-option'),
  /** HTML. */
  rules: getRecord<{}, { rules: string }>('rules'),
})

export const rebateApi = coreApi('rebate/v1/default', {
  index: get<PageQuery, RebateHome>('index'),
  inviteNum: post<RebateRecordQuery, PageList<RebateInvited>>('invite-num'),
  myActivity: get<PageQuery, { list: PageList<JoinedRebate> }>('my-activity'),
  payNum: post<RebateRecordQuery, PageList<PromotedOrder>>('pay-num'),
  rewardLog: post<RebateRecordQuery, PageList<RebateReward>>('reward-log'),
})

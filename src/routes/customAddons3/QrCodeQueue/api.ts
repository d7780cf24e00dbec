import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const ActivityStatus = { coming: 1, running: 2, ended: 3 } as const
export type ActivityStatus = (typeof ActivityStatus)[keyof typeof ActivityStatus]

export const PlaceStatus = { running: 1, out: 2, ended: 3 } as const
export type PlaceStatus = (typeof PlaceStatus)[keyof typeof PlaceStatus]

/** What lets a place leave the queue. */
export const ExitRule = { newcomers: 1, boosted: 2, boosters: 3 } as const

/** How a place has left it; 0 while it is queued. */
export const OutType = { ranking: 1, boost: 4 } as const

export const QrQueueRewardType = { commission: 1, coupon: 2 } as const

/** What somebody gets whose place leaves the queue. */
export interface ExitReward {
  exit_reward_type: number
  /** In yuan. */
  exit_reward?: Amount
  coupon_name?: string
}

export interface QrQueueActivity {
  title: string
  activity_status: ActivityStatus
  activity_status_text: string
  goods?: { goods_name?: string } | null
  goods_id: number
  exit_select: number[]
  enter_count?: number
  full_count?: number
  exit_reward_type: number
  /** In words. */
  reward?: string
  activity_time: string
}

export interface ProgressFlags {
  is_show_ranking_progress?: boolean | number
  is_show_boost_progress?: boolean | number
}

/** A member's place in the queue of an activity. */
export interface QrQueueScheduling extends ProgressFlags {
  id: number
  /** 1 is the head. */
  ranking: number
  scheduling_status: PlaceStatus
  scheduling_status_text: string
  out_type?: number
  out_type_text?: string
  /** All three in per cent. */
  out_progress?: number
  ranking_progress?: number
  assist_progress?: number
  is_show_boost_code: boolean | number
  goods_name: string
  activity_time: string
}

/** Without a member it came from the mall itself. */
interface Boost {
  user_id?: number
  nickname?: string
  /** In per cent. */
  assistance_value: number
}

export interface QrQueueSchedulingDetail extends QrQueueScheduling, ExitReward {
  title: string
  /** How many have to boost it; without a number it has to reach 100%. */
  full_count?: number
  assist_numbers?: number
  boost_list?: Boost[] | null
  /** Empty while the server still draws it. */
  boost_qr_url?: string
}

export interface QueuedActivity {
  title: string
  scheduling_list: QrQueueScheduling[]
}

/** The first two count boosts that the member could and did give. */
export interface QrQueueUserInfo {
  accumulated_assistance: number
  use_assistance: number
  total_commission: Amount
  total_coupons: number
}

export const CountType = { spent: 1, given: 2 } as const

export interface QrQueueBoostCountRow {
  frequency: number
  type: number
  /** Empty where counts were given to a new member. */
  order_no?: string
  goods_nums?: number
  created_at: number | string
  activity_title?: string
  ranking?: number
  boostUser?: { id: number; nickname: string } | null
}

export interface QrQueueRewardRow extends ExitReward {
  activity_title: string
  created_at: number | string
  award_type_text: string
}

export interface QrQueueGoodsRow {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

export interface QrQueueJoinResult {
  id: number
  activity_success_popup_content?: string
  exit_reward_type: number
  exit_reward?: Amount
  coupon?: { name: string } | null
}

export interface QrQueueBoostResult extends ExitReward {
  nickname: string
  user_id: number
  boost_value: number
  success_popup_content?: string
  goods_id: number
}

/** A code stands for an activity to join or for a place to boost, and for who shows it. */
export interface QrQueueScene {
  qr_code_id: number
  pid?: number | string
}

export const qrCodeQueueApi = addonApi('qr-code-queue/v1', {
  numbers: [
    'accumulated_assistance',
    'assist_numbers',
    'assistance_value',
    'boost_value',
    'exit_select',
    'frequency',
    'ranking',
    'total_coupons',
    'use_assistance',
  ],
  getActivityList: get<PageQuery & { activity_status?: ActivityStatus }, PageList<QrQueueActivity>>(
    'activity/index',
  ),
  getGoodsList: get<PageQuery, PageList<QrQueueGoodsRow>>('boost/goods-list'),
  getSchedulingList: get<
    PageQuery & { scheduling_status?: PlaceStatus },
    PageList<QueuedActivity> & ProgressFlags
  >('scheduling/index'),
  getSchedulingDetail: get<{ id: number }, QrQueueSchedulingDetail>('scheduling/info'),
  getAssistanceNumber: get<PageQuery, PageList<QrQueueBoostCountRow>>('user/assistance-number'),
  getRewardList: get<PageQuery & { title: string }, PageList<QrQueueRewardRow>>('user/reward'),
  getUserInfo: get<{}, QrQueueUserInfo>('user/info'),
  toJoinQueue: get<{ qr_code_id: number }, QrQueueJoinResult>('user/join-queue', { once: true }),
  toUserBoost: get<{ qr_code_id: number }, QrQueueBoostResult>('user/boost', { once: true }),
  getSceneInfo: get<{ scene: string }, QrQueueScene>('scheduling/scene-content'),
})

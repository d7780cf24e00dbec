import type { TransferResult } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** The code that somebody has scanned, as its link names it. */
interface ScannedCode {
  scene: string
  sign: string
}

interface RedpackDrawHome {
  /** Red packets that the person may still open with this code. */
  draw_num: number
  setting: {
    bg_color?: string
    bg_url?: string
    /** HTML. */
    rule?: string
  } | null
}

interface DrawnRedpack {
  /** 0: an empty one. */
  reward_money: Amount
}

interface RedpackWinner {
  id: number
  nickname?: string
  avatar_url?: string
  reward_money: Amount
  created_at: number | string
}

export const RewardStatus = { waiting: 0, paid: 1, failed: -1 } as const

/** Of `reward_type`: a payment through WeChat that the person has to accept. */
export const toBeAccepted = 1

export interface RedpackRewardRow {
  id: number
  created_at: number | string
  status: number
  desc: string
  reward_money?: Amount
  reward_type: number
  transfer_result?: TransferResult | null
}

export const redpackDrawApi = coreApi('redpack-draw/v1/draw', {
  home: get<ScannedCode, RedpackDrawHome>('index'),
  draw: post<ScannedCode, DrawnRedpack>('draw'),
  winners: get<PageQuery, PageList<RedpackWinner>>('get-winner-list'),
  getRewardLog: get<PageQuery, PageList<RedpackRewardRow>>('get-reward-log'),
})

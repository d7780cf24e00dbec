import type { DrawProgress } from '@/utils/api/records/decoration'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const DrawStatus = { coming: 0, running: 1, ended: 2 } as const
export type DrawStatus = (typeof DrawStatus)[keyof typeof DrawStatus]

/** Somebody who has bought enough to take part. */
interface QualifiedUser {
  avatar_url?: string
  nickname?: string
  created_date?: string
}

export interface DrawWinner {
  avatar_url?: string
  nickname?: string
  /** What they have won. */
  content?: string
}

/** A sales campaign whose best buyers take part in a draw. */
export interface LuckDrawRecord extends Omit<DrawProgress, 'sales_num' | 'join_num'> {
  id: number
  name: string
  pic_url: string
  draw_status: DrawStatus
  status_text: string
  start_date: string
  end_date: string
  /** The lowest member level that takes part. */
  level_name?: string
  /** Pieces that the people whom the member has invited have bought, and how many it takes. */
  self_num?: number
  goods_num?: number
  is_pass: number
  /** 1: one can qualify again, `pass_times` so far. */
  is_multiple: number
  pass_times?: number
  /** Pieces to be sold, and those sold. */
  open_num?: number
  total_num?: number
  pass_list?: QualifiedUser[]
  /** The member has seen the result. */
  is_lottery?: boolean | number
  last_list?: DrawWinner[]
  /** Seconds for which the draw keeps everybody waiting. */
  show_time?: number
}

export const DrawOutcome = { unqualified: 0, won: 1, missed: 2 } as const

export interface Prize {
  type?: string
  content?: string
}

export interface LuckDrawResult {
  /** `DrawOutcome`. */
  show_type: number
  /** Why somebody may not take part. */
  prize_text?: string
  prize_arr?: Prize[]
  last_list?: DrawWinner[]
}

type DrawGoods = Pick<GoodsRow, 'id' | 'cover_pic' | 'goods_name' | 'price'>

export const luckDrawApi = addonApi('luck-draw/v1', {
  texts: ['type'],
  getLuckDrawApiList: get<PageQuery & { draw_status?: DrawStatus }, PageList<LuckDrawRecord>>(
    'luck-draw/list',
  ),
  /** Nothing for a campaign that the mall has taken away. */
  getLuckDrawDetail: get<{ draw_id: number | string }, LuckDrawRecord | null>('luck-draw/detail'),
  /** What the member has won. */
  getLuckDrawUser: get<{ draw_id: number }, LuckDrawResult>('luck-draw/last-data'),
  getLuckDrawGoods: get<PageQuery & { draw_id: number | string }, PageList<DrawGoods>>('goods/list'),
})

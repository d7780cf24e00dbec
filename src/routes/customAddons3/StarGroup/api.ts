import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { DiyLink } from '@/utils/page/links'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface StarBanner {
  pic_path: string
  pic_link?: DiyLink & { params?: { route?: string } }
}

export interface StarLevel {
  title: string
  level: number | string
  goods_list: { id: number; cover_pic: string; goods_name: string; price: Amount }[]
}

export interface StarUserData {
  total_award?: Amount
  sub_award?: Amount
  site_award?: Amount
  wait_num?: number
  success_num?: number
}

/** How a member's group stands. */
export type StarRankStatus = 'ing' | 'success' | 'wait'

export interface StarGoods {
  pic_url: string
  goods_name: string
  goods_price: Amount
}

export interface StarRankItem {
  rank: {
    rank_id: number
    title: string
    /** How often it has formed. */
    level_num: number
    /** In per cent. */
    rank_ratio: number
    /** Members so far. */
    rank_num: number
  }
  goods?: StarGoods | null
}

/** A member of a group with those below. Without a user or a number it is a place that is still free. */
export interface StarTreeNode {
  id?: number
  user?: { id: number; avatar_url?: string } | null
  /** One node may come without its list. */
  children?: StarTreeNode[] | StarTreeNode | null
}

export interface StarRankDetail {
  rank_info?: {
    title?: string
    goods?: Partial<StarGoods>
    rank_num?: number
    rank_text?: string
    /** 1: formed. */
    is_success?: number
  }
  list?: StarTreeNode
  /** By the member's number. */
  user_num?: Record<string, { level_num: number }>
  award_info?: { success_money?: Amount; sub_money?: Amount }
  page_count?: number
}

export interface StarAwardRow {
  title: string
  goods?: StarGoods | null
  success_money: Amount
  sub_money: Amount
  money: Amount
  success_date: string
}

export const starGroupApi = coreApi('star-group/v1', {
  numbers: ['rank_ratio'],
  banners: get<{}, StarBanner[]>('banner/index'),
  levels: get<{}, StarLevel[]>('activity/index'),
  /** HTML. */
  rules: get<{}, string>('activity/activity-desc'),
  userData: get<{}, StarUserData>('rank/user-data'),
  groups: get<PageQuery & { status: StarRankStatus }, PageList<StarRankItem>>('rank/list'),
  group: get<PageQuery & { rank_id: number }, StarRankDetail>('rank/detail'),
  awards: get<PageQuery & { date: string }, PageList<StarAwardRow>>('award/log'),
})

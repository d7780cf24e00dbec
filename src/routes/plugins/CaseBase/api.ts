import type { CardRecord } from '@/editions/businessCards/records'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** Who has handed a case on; not everybody has a business card. */
export interface Sharer {
  card?: CardRecord
  user: { user_id: number; nickname?: string; avatar_url?: string; mobile?: string }
}

interface Shared {
  /** Given to who comes by somebody's link. */
  share?: Sharer
}

/** A sales case; `user` is its author's name. */
export interface CaseRow {
  id: number
  pic_url: string
  title: string
  user?: string
  user_avatar_url?: string
}

export interface CaseHome extends Shared {
  title?: string
  cate?: { id: number; name: string }[]
  customer_service?: { is_show: number; pic_url?: string; link?: string }
}

export interface CaseDetail extends CaseRow, Shared {
  /** HTML */
  content: string
  created_at?: string
  /** How many goods belong to it. */
  goods_num?: number
}

/** `pid`: who has shared the page. */
export const caseApi = coreApi('case-base/v1/default', {
  numbers: ['user_role'],
  singles: ['card', 'customer_service', 'share'],
  home: get<{ pid?: number }, CaseHome>('index'),
  list: get<PageQuery & { cate_id?: number }, PageList<CaseRow>>('list'),
  detail: get<{ id: number; pid?: number }, CaseDetail>('detail'),
  goods: get<PageQuery & { id: number }, PageList<{ goods: GoodsRow }>>('goods'),
})

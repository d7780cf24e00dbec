import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** Who somebody is in the declaration area. */
interface DeclarationMember {
  id: number
  nickname: string
  /** 0: without an identity; others ship orders. */
  level: number
  level_name?: string
  total_commission: Amount
  /** How many the member serves, and how many of them belong to the member. */
  service_count: number
  bind_count: number
}

interface Buyer {
  id: number
  nickname?: string
  avatar_url?: string
}

interface DeclarationCommission {
  order?: { user?: Buyer; created_at: string }
  settle_text: string
  /** What it is paid for. */
  type_text: string
  money?: Amount
}

interface ServedBuyer {
  user?: Buyer & { mobile?: string }
  /** 1: the buyer belongs to the provider. */
  is_bind: number
  service_count: number
  last_service_at: Moment
}

/** A kind of service provider. */
interface ServiceLevel {
  name: string
  level: number
}

export interface IdentityApplication {
  name: string
  mobile: string
  level: number
  id_card_pic: string[]
  license_pic: string[]
}

export const ReviewStatus = { waiting: 0, approved: 1, refused: 2 } as const

export interface SentApplication {
  created_at: Moment
  /** `ReviewStatus` */
  confirm_status: number
  name?: string
  user_id: number
  mobile?: string
  level_name?: string
  img_arr?: string[]
  /** What the mall says of it. */
  desc?: string
}

export const declarationMemberApi = coreApi('super-order/v1', {
  info: get<{}, DeclarationMember>('default/index'),
  commissions: get<PageQuery & { status: 'all' | 'settle' | 'wait' }, PageList<DeclarationCommission>>(
    'commission/list',
  ),
  served: get<PageQuery & { status: 'all' | 1 | 2 }, PageList<ServedBuyer>>('default/bind-log'),
  levels: get<{}, ServiceLevel[] | null>('service/level-list'),
  apply: post<IdentityApplication, null>('apply/post'),
  applications: get<PageQuery, PageList<SentApplication>>('apply/get-log'),
})

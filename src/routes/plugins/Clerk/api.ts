import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Something that was written off; which fields it has depends on what it was. */
export interface ClerkLogRow {
  /** 1: an order. */
  verify_type?: number
  /** In words. */
  scan_type?: string
  /** Whose code it was. */
  avatar_url?: string
  nickname?: string
  user_id?: number
  orderinfo?: { pic_url: string; goods_name: string; goods_price: Amount }[]
  order_no?: string
  created_at?: string | number

  /** In the list of goods. */
  pic_url?: string
  goods_name?: string
  price?: Amount
  num?: number

  /** Of a coupon or a card; one without a picture shows its amount. */
  pic?: string
  money?: Amount
  title?: string
  name?: string
  clerk_nums?: number
  /** What the clerk gets for it. */
  commission?: Amount
  electron_coupon_user?: { id: number; avatar_url?: string; nickname: string }
}

interface LogQuery extends PageQuery {
  /** "goods": goods by goods. */
  type?: 'goods'
}

export const clerkApi = coreApi('clerk/v1/default', {
  texts: ['scan_type'],
  /** Refused to whoever is no clerk, with the reason. */
  home: get<{}, { info: Member }>('index'),
  log: get<LogQuery, PageList<ClerkLogRow>>('log'),
  clerk: post<{ clerk_code: string }, null>('clerk'),
})

import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const BidStatus = { waiting: 0, accepted: 1, ordered: 2, refused: -1 } as const

/** What somebody offers for a shared goods. */
export interface BidRecord {
  id: number
  goods_id: number
  goods_name: string
  cover_pic: string
  price: string
  /** `BidStatus` */
  status: number
  created_at: string
  /** Who offers it or, of the caller's own, whom it was offered to. */
  user?: { id: number; nickname: string; avatar_url: string }
  /** The specification under which an accepted bid is ordered. */
  attr_id?: number
}

export const bidApi = coreApi('mini-mall/v1/bid', {
  /** Those that the caller has made, or has got for their goods. */
  list: get<PageQuery & { type: 'made' | 'received' }, PageList<BidRecord>>('list'),
  make: post<{ goods_id: number; price: string }, null>('make'),
  answer: post<{ id: number; status: 1 | -1 }, null>('answer'),
})

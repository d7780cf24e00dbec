import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** How often a member may still use what a store offers. */
export interface StoreWriteCoupon {
  id: number
  name: string
  store_name: string
  /** Uses in all, and those that have been taken or given away. */
  num: Amount
  used_num: Amount
  start_at: string
  end_at: string
}

export interface GiftRecord {
  created_at: string
  avatar_url?: string
  nickname: string
  user_id: number
  /** Uses that were given, and how many of them have been taken. */
  num: Amount
  used_num: Amount
  /** One text for each use. */
  log: string[]
}

interface CouponPoster extends StoreWriteCoupon {
  clerk_code?: string | number
  /** The poster's background. */
  style_pic_url: string
}

export const storeWriteCouponApi = coreApi('store/v1/verification', {
  texts: ['num', 'used_num'],
  poster: getRecord<{ id: number }, CouponPoster>('poster-info'),
  detail: get<{ id: number }, StoreWriteCoupon & { give_user_info: GiftRecord[] }>('detail'),
  give: post<{ id: number; num: string; user_id: string }, null>('give', { showLoading: true }),
})

export const usesLeft = ({ num, used_num }: Partial<StoreWriteCoupon>) => Number(num) - Number(used_num) || 0

import type { AccountTile } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

interface RewardTile extends AccountTile {
  /** Which records make it up. */
  type: string
}

interface ClerkIncome {
  nickname: string
  user_id: number
  avatar_url: string
  accountList: RewardTile[]
}

/** What a clerk gets for one write-off. */
interface PlatformClerkRewardRecord {
  goods_name: string
  order_no: string
  reward_num: Amount
  clerk_time: string
  /** 3: paid out of the dividend pool. */
  amounts: number
}

/** The same for the store in which it was done. */
interface StoreRewardRecord extends PlatformClerkRewardRecord {
  /** Who had ordered. */
  user?: { avatar_url?: string; nickname: string; id: number; mobile: string } | null
  clerk_user_info: string
}

const incomeCalls = {
  income: get<{}, ClerkIncome>('income', { texts: ['type'] }),
  records: get<PageQuery & { type?: string }, PageList<PlatformClerkRewardRecord>>('income-list', {
    numbers: ['amounts'],
    texts: ['reward_num', 'type'],
  }),
}

export const platformClerkApi = addonApi('platform-store-clerk/v1/clerk', incomeCalls)

/** In the name of the store whose back office is open. */
export const storeRewardApi = storeAdmin.api('platform-store-clerk/v1/store', {
  numbers: ['amounts'],
  texts: ['reward_num'],
  ...incomeCalls,
  statistics: get<PageQuery, PageList<StoreRewardRecord>>('statistics'),
})

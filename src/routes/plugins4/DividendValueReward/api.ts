/*
 * Declares the requests for the balance of a member's dividend value and for its rewards by state.
 */
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/**
 * `all` is a status of its own and is sent as 0 rather than left out.
 */
export const DividendStatus = { all: 0, settled: 1, pending: 2 } as const
/**
 * Shares its name with the constant and is the union of its values, so `rewards` accepts 0, 1 or
 * 2.
 */
export type DividendStatus = (typeof DividendStatus)[keyof typeof DividendStatus]

/** What has added to a member's dividend value. */
interface DividendReward {
  id: number
  created_at: number | string
  name?: string
  desc?: string
  commission?: Amount
}

export const dividendValueApi = coreApi('dividend-value-reward/v1/user', {
  account: get<{}, { balance: Amount }>('account'),
  rewards: get<PageQuery & { status: DividendStatus }, PageList<DividendReward>>('reward-list'),
})

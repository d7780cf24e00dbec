import { grabCalls } from '@/editions/redPackets/grabCalls'
import type { PageQuery } from '@/utils/api/records/page'
import type { RedpackAccount } from '@/utils/api/records/redpack'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const pointKinds = ['frozen_integral', 'integral'] as const
export type PointKind = (typeof pointKinds)[number]

export interface PointTransfer {
  config?: {
    /** What the mall calls its points where they change into another account, and where they are given away. */
    redpack_name?: string
    integral_name?: string
    /** The fee, in percent. */
    money_service?: Amount
  }
  /** What each kind is called. */
  typeArr: Record<PointKind, string>
  /** How much of each there is. */
  redpacknum: Record<PointKind, Amount>
  /** Where points can go, and what one of them gives there. */
  accountTypeArr: { name: string; ratioNum: Amount }[]
}

export const scoreExpansionApi = addonApi('score-expansion/v1/redpack', {
  numbers: ['direction'],
  texts: ['num'],
  ...grabCalls,
  log: get<PageQuery, RedpackAccount>('log'),
  account: get<{}, PointTransfer>('transfer-config'),
  /** `accountType` is the target's place in the list. */
  convert: post<{ transfertype: string; accountType: number; num: string }, null>('transfer', {
    showLoading: true,
  }),
  give: post<{ transfertype: string; num: string; tonum: string }, null>('transfer-friend', {
    showLoading: true,
  }),
})

import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface EqualProfitsInfo {
  nickname: string
  user_id: number
  agent_level: string
  avatar_url: string
  un_settle_commission?: Amount
  settle_commission?: Amount
  yesterday_settle_commission?: Amount
  total_commission?: Amount
}

/** What an order of somebody at the member's own level has brought. */
export interface EqualProfit {
  order_no: string
  /** What is shared. */
  amount?: Amount
  commission?: Amount
  type: string
  user_id: number
  order_user_avatar_url: string
  order_user_nickname: string
  order_created_at: number | string
  /** In the mall's words, where it has some. */
  settle_status?: string
  /** 1: settled. */
  is_settle: number
}

const callsBelow = (prefix: string) =>
  coreApi(`${prefix}/v1/default`, {
    texts: ['agent_level', 'settle_status', 'type'],
    info: get<{}, EqualProfitsInfo>('info', { showLoading: true }),
    profits: get<PageQuery, PageList<EqualProfit>>('list'),
  })

/** Two programmes of the same kind, by the business type that a link names. */
export const equalProfitsApis = new Map([
  ['member_equal_profits', callsBelow('member-equal-profits')],
  ['equal_profits', callsBelow('equal-profits')],
])

import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const DetailType = { all: '', personal: 1, team: 2 } as const
type DetailType = (typeof DetailType)[keyof typeof DetailType]
export const DetailStatus = { finished: 0, paid: 1 } as const
type DetailStatus = (typeof DetailStatus)[keyof typeof DetailStatus]

/** On the amount paid and on the selling price; the mall leaves out what it doesn't count. */
export interface PerformanceFigures {
  personal_achievement_amount_paid?: Amount | null
  max_amount_paid?: Amount | null
  min_amount_paid?: Amount | null
  total_performance_amount_paid?: Amount | null
  personal_achievement_price?: Amount | null
  max_price?: Amount | null
  min_price?: Amount | null
  total_performance_price?: Amount | null
}

/** What this month has brought. */
export interface MonthNews {
  month_increment?: Amount
  month_activity?: Amount
}

export interface PerformanceUser extends MonthNews {
  /** What is missing to the next level. */
  promotion_criteria?: string[]
  /** The bases that the mall counts on: either, both or none. */
  according_actual_payment?: number
  according_selling_price?: number
  personal_performance_name?: string
  region_performance_name?: string
  community_performance_name?: string
  total_performance_name?: string
  team_performance_name?: string
}

export interface PerformanceSummary {
  user: PerformanceUser
  total: PerformanceFigures
  show_performance_attribution?: number
  show_performance_type?: number
}

export interface FriendPerformanceRow extends PerformanceFigures, MonthNews {
  directChild?: Member & { mobile?: string }
}

interface PerformanceDetailRow {
  order_no?: string
  orderUser?: Member | null
  /** Of both only the number 0 is none: "0.00" is told. */
  goods_price?: Amount
  amount_paid?: Amount
  performance_type_text?: string
  performance_attribution?: string
  order_created_at: number
}

/** Two days; an empty one sets no limit. */
interface Range {
  startDate: string
  endDate: string
}

type DetailQuery = PageQuery & Range & { type: DetailType; status: DetailStatus }

export const performanceStatisticsApi = coreApi('performance-statistics/v1/default', {
  numbers: ['according_actual_payment', 'according_selling_price'],
  asSent: ['goods_price', 'amount_paid'],
  summary: get<Range, PerformanceSummary>('index'),
  friends: get<PageQuery & Range, PageList<FriendPerformanceRow>>('friend-list'),
  details: get<DetailQuery, PageList<PerformanceDetailRow>>('detail-list'),
})

import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What a member's own mall has brought in. */
export interface SelfMallInfo {
  user_id: number
  nickname: string
  avatar_url: string
  level_name: string
  unsettled_income: string
  settled_income: string
  total_income: string
}

/** What its lists are narrowed to. */
export const SettleFilter = { all: 0, settled: 1, unsettled: 2 } as const
type SettleFilter = (typeof SettleFilter)[keyof typeof SettleFilter]

export interface SelfMallIncome {
  order_no: string
  /** Who bought. */
  user?: { nickname: string; avatar_url: string }
  order_money: string
  income: string
  created_at: string
}

export interface SelfMallOrder extends SelfMallIncome {
  id: number
  status_text: string
  detail: { goods_name: string; pic_url: string; num: number; price: string }[]
}

export const selfOrderApi = addonApi('self-order/v1/default', {
  info: get<{}, SelfMallInfo>('info'),
  incomes: get<PageQuery & { status: SettleFilter }, PageList<SelfMallIncome>>('income-list'),
  orders: get<PageQuery & { status: SettleFilter; keyword?: string }, PageList<SelfMallOrder>>('order-list'),
})

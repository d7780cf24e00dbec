import type { OrderedGoods } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface SubsidySummary {
  total_subsidy: Amount
  paid_subsidy: Amount
  unpaid_subsidy: Amount
}

/** What the mall adds to a purchase of subsidised goods. */
interface Subsidy {
  order_no?: string
  goods: NonNullable<OrderedGoods['detail']>
  goods_price: Amount
  /** In percent. */
  subsidy_ratio: Amount
  subsidy_money: Amount
  status_text: string
  created_at: string
}

export const subsidyApi = coreApi('agricultural-subsidies/v1/default', {
  texts: ['num'],
  summary: get<{}, SubsidySummary>('index'),
  /** 1: has been paid. */
  subsidies: get<PageQuery & { status?: 0 | 1 }, PageList<Subsidy>>('subsidy-list'),
})

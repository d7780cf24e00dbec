import type { InterestTip, Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface WeightPerformanceCentre extends Member, InterestTip {
  /** Each chooses what the list shows. */
  accountList: { text: string; price: Amount; type: number }[]
  /** What the list can be narrowed to, by the kind of record. */
  award_list?: { label: string; value: string }[]
}

/** Weight that an order has brought, or what was paid for it by quantity or by the team's performance. */
export interface WeightRecord {
  /** "weight", "weight_bonus" or "weight_achievement" */
  type: string
  type_txt: string
  goods?: { pic_url: string; goods_name: string; goods_price: Amount } | null
  status_msg?: string
  order_no?: string
  /** The weight of an order, else money. */
  award_money?: Amount
  settlement_time?: string
  period?: Amount
  billing_cycle_txt?: string
  time_frame?: string
  self_num?: Amount
  total_num?: Amount
}

export const weightPerformanceApi = coreApi('weight-performance/v1/default', {
  texts: ['self_num', 'total_num'],
  centre: get<{}, WeightPerformanceCentre>('index'),
  records: get<PageQuery & { status?: number; award_type?: string }, PageList<WeightRecord>>('award-list', {
    texts: ['type', 'award_type'],
  }),
})

import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface RankingCentre extends Member {
  /** How often the member may rise to the next level. */
  times: number
  /** Their place in the ranking, and the one at which it moves next. */
  levels: number
  tigger_level: number
  total_income: Amount
  today_income: Amount
  settled_income: Amount
  unsettled_income: Amount
}

/** An order's place in the ranking. */
interface RankingPlace extends Member {
  level: number
  goods_name: string
  money: Amount
  order_no: string
  /** What the place has earned. */
  income?: Amount
}

export const income = 1

interface Earning {
  created_at: string
  type_text: string
  desc: string
  /** `income`; anything else is an expense. */
  money_type: number
  commission: Amount
}

interface EarningType {
  type: number
  name: string
}

export const eightOutTwoApi = coreApi('eight-out-two/v1/default', {
  numbers: ['levels'],
  centre: get<{}, RankingCentre>('index'),
  /** 1: has been passed by the ranking and paid. */
  places: get<PageQuery & { status: 0 | 1 }, PageList<RankingPlace>>('ranking-list'),
  earnings: get<
    PageQuery & { month?: string; type?: number },
    PageList<Earning> & { balance_type?: EarningType[] }
  >('earnings-list'),
})

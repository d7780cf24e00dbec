import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface ActivityIncomeInfo {
  avatar_url: string
  nickname: string
  user_id: number
  level_name: string
  unsettled_money: Amount
  settled_money: Amount
}

/** What the list is narrowed to. */
export const ActivityIncomes = { unsettled: 0, settled: 1 } as const
type ActivityIncomes = (typeof ActivityIncomes)[keyof typeof ActivityIncomes]

/** What the member got for the purchase of somebody who came to an activity. */
interface ActivityIncome {
  activity_name: string
  user?: Member | null
  order_no: string
  order_money: Amount
  money?: Amount
  created_at: number
}

export const businessActivityApi = coreApi('business-activity/v1', {
  signIn: post<{ id: string }, null>('sign-in/sign-in', { once: false, showLoading: true }),
  info: get<{}, ActivityIncomeInfo>('default/index'),
  incomes: get<PageQuery & { status: ActivityIncomes }, PageList<ActivityIncome>>('default/income-list'),
})

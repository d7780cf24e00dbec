import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What an order of the team has brought a member by the difference between two levels. */
interface DifferenceReward {
  id: number
  order_no: string
  /** What the order counts for. */
  order_money?: Amount
  money?: Amount
  /** In per cent. */
  ratio?: Amount
  /** Who ordered. */
  user?: { id: number; nickname: string; avatar_url: string }
  created_at: number
}

export const differenceRewardApi = coreApi('diff-reward/v1/reward', {
  totals: get<{}, { unsettled?: Amount; settled?: Amount }>('index'),
  rewards: get<PageQuery & { settlement_status: 0 | 1 }, PageList<DifferenceReward>>('list', {
    showLoading: true,
  }),
})

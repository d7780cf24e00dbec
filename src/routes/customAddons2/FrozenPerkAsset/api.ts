import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface FrozenPerkWallet {
  top: { name: string; money: Amount; key: string }[]
  detail: { desc: string; money: Amount }[]
}

/** Points that were given at once and are released day by day. */
interface FrozenPerkBatch {
  created_date: string
  total_money: Amount
  /** Over how many days they are released, and how many of these have passed. */
  free_day: number
  free_days: number
  free_money: Amount
  frozen_money: Amount
}

export const frozenPerkApi = coreApi('frozen-perk-asset/v1/frozen-perk-asset', {
  texts: ['key'],
  wallet: get<{}, FrozenPerkWallet>('wallet'),
  batches: get<PageQuery, PageList<FrozenPerkBatch>>('list'),
})

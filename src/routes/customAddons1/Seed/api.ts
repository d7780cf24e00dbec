import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface SeedPoolOrder {
  user?: { nickname: string }
  goods_name: string
  created_at: number
}

/** Money that the mall hands out to its members at set times. */
export interface SeedPool {
  total_energy_pool: Amount
  release_energy_pool: Amount
  /** In seconds since 1970. */
  next_release_at: number
  /** What has been bought lately. */
  list?: SeedPoolOrder[]
}

/** Grows out of an order of the member and takes part in what the pool hands out. */
interface Seed {
  id?: number
  level_name: string
  goods_name: string
  order_no: string
  /** What the pool has paid for it so far. */
  energy?: Amount
  created_at: number
}

interface SeedUpgrade {
  seed_id?: number
  from_level_name: string
  to_level_name: string
  desc: string
  created_at: number
}

export const seedApi = coreApi('seed/v1/default', {
  seeds: get<PageQuery, PageList<Seed>>('seed-list'),
  upgrades: get<PageQuery, PageList<SeedUpgrade>>('seed-up-list'),
  poolIndex: get<PageQuery, SeedPool>('pool-index'),
})

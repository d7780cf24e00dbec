import type { Amount } from '../../values/money'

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

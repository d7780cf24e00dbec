/** A member's standing in a distribution programme; who isn't in it gets `is_apply` with a refusal. */
export interface DistributionInfo {
  nickname?: string
  avatar_url?: string
  level_name?: string
  /** 1: the levels' rights can be looked up. */
  is_show_share_level?: number
  /** 1: may apply, 2: has applied, 3: was refused. */
  is_apply?: number
  msg?: string
  /** What the mall calls the programme. */
  custom_system?: { title?: string }
  frozen_price?: string
  total_price?: string
  yesterday_price?: string
  total_income?: string
  /** HTML: what an application agrees to. */
  protocol?: string
}

/** What somebody sends who wants to join a distribution programme. */
export interface DistributionApplication {
  name: string
  mobile: string
  remark: string
}

/** What a member has earned by one order. */
export interface CommissionRow {
  goods_name: string
  goods_price: string
  change_num: string
  order_no: string
  source_text: string
  /** 1: paid out in parts over time. */
  is_regular_bonus?: number
  regular_bonus_freeze_commission?: string
  regular_bonus_unfreeze_commission?: string
}

export const CommissionList = { unsettled: 1, settled: 2 } as const
export type CommissionList = (typeof CommissionList)[keyof typeof CommissionList]

/** Whose sales earn a bonus for who has brought them into the mall. */
export interface BonusShop {
  store_id: number
  store_name: string
  /** Whether it is a store or a merchant. */
  store_type: number
}

import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { BonusShop } from '@/utils/api/records/promotion'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What is applied for, and who applies. */
export interface BusinessApplyInfo {
  /** HTML. */
  benefit_intro?: string
  level_name?: string
  /** In per cent. */
  bonus_rate?: number
  user_id?: number
  nickname?: string
  mobile?: string
  /** 1: an application is under review. */
  is_applying?: number
}

/** What an application has come to, when it wasn't refused. */
export const ApplyCode = { waiting: 200, approved: 201 } as const

/** A member in one of the roles. */
export interface BusinessUserRecord {
  level_name?: string
  bonus_rate?: number
  history_bonus_amount?: Amount
  /** How many stores and merchants they have brought in. */
  store_number?: number
  mch_number?: number
}

/** The centre's reply has a `center_user` for who is one; the promoter's the other two. */
export interface RoleInfo {
  is_business_user?: number
  business_user?: BusinessUserRecord | null
  center_user?: BusinessUserRecord | null
  user_info?: { id: number; nickname: string; avatar_url: string }
  upgrade_type?: number
  bonus_count?: { title: string; value: Amount }[]
}

export interface RewardQuery extends PageQuery {
  /** 1: settled. */
  bonus_status?: 0 | 1
  store_id?: number
  store_type?: number
  time_value?: string
}

export interface BusinessReward {
  id: number
  order_no: string
  /** Who sold, and for how much. */
  store_name: string
  pay_money: Amount
  bonus_amount?: Amount
  bonus_status: number
  bonus_status_text: string
  created_at: number
  goods_list?: { goods_name: string; cover_pic: string; num: number }[]
}

export interface BusinessRewards extends PageList<BusinessReward> {
  /** What all of them amount to. */
  bonus_amount_count?: Amount
}

export interface BusinessLevelRecord {
  level: number
  level_name: string
  /** HTML. */
  benefit_intro?: string
  /** 1: the level can be had for buying goods; for applying. */
  is_buy_goods_upgrade: number
  is_apply: number
  /** Whose goods: `GoodsOwner`. */
  buy_goods_upgrade_type?: number | string
  /** Which of them: `GoodsChoice`. */
  buy_goods_upgrade_method?: number
  /** For the page that sells them. */
  goods_list?: object[]
}

export interface BroughtShop {
  id: number
  name: string
  logo: string
  created_at: number
  /** What it has earned the member. */
  bonus_amount: Amount
}

export const BonusShopType = { store: 1, merchant: 2 } as const

/** The calls of a role, each with a path of its own. */
export const callsOf = (controller: string, paths: { apply: string; levels: string }) =>
  coreApi(`business-bonus/v1/${controller}`, {
    numbers: ['bonus_rate', 'buy_goods_upgrade_method', 'mch_number', 'res_code', 'store_number'],
    asSent: ['buy_goods_upgrade_type'],
    singles: ['business_user', 'center_user'],
    userInfo: post<{}, RoleInfo>('user-info'),
    applyInfo: post<{ level?: string }, BusinessApplyInfo>('apply-info'),
    apply: post<{ level: string }, { res_code: number }>(paths.apply),
    rewards: post<RewardQuery & { add_order_goods: 1 }, BusinessRewards>('reward-list'),
    levels: post<PageQuery, PageList<BusinessLevelRecord>>(paths.levels),
    shops: post<PageQuery & { store_type: number }, PageList<BroughtShop>>('my-store'),
  })

export const bonusShopApi = coreApi('business-bonus/v1/default', {
  storeList: post<{}, BonusShop[]>('store-list'),
})

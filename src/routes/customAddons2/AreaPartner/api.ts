import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface PartnerGoods {
  goods_id: number
  cover_pic: string
  goods_name: string
  /** Weights that the goods gives to its buyer. */
  reward_num: number
  price: string
}

export const AuditStatus = { waiting: 0, approved: 1, refused: -1 } as const

export interface PartnerStatus {
  /** 1: goods of the add-on have to be bought before anything else. */
  is_jump_goods: number | string
  /** 1: an application exists. */
  is_audit: number | string
  audit_status: number | string
  /** Why it was refused. */
  desc: string
}

export interface PartnerRegion {
  id: number
  name: string
}

/** Which regional totals are shown. */
export interface PartnerConfig {
  show_province: number
  show_city: number
  show_area: number
}

interface PartnerSummary {
  frozen_money: Amount
  settle_money: Amount
  total_money: Amount
  /** Weights that the partner holds. */
  reward_num: number
  area: string
  config: PartnerConfig
}

/** What one purchase has brought a partner, and what it adds to. */
export interface PartnerReward {
  created_at: string
  /** 1: paid out. */
  status: number
  status_text: string
  province_achievement: Amount
  city_achievement: Amount
  area_achievement: Amount
  achievement: Amount
  first_achievement: Amount
  total_achievement: Amount
  reward_num: number
  city_reward_num: number
  reward_money: Amount
  province: number
  city: number
  cid: number
}

interface DistrictReward extends PartnerReward {
  /** In words; the partner's own records name it by number here. */
  area: string
  area_id: number
  user?: { id: number; nickname: string; avatar_url: string }
}

interface PartnerRegionRow {
  province_name: string
  province_achievement: Amount
  city_name: string
  city_achievement: Amount
  area_name: string
  area_achievement: Amount
  area_id: number
  cid: number
}

/** `status` 0: still to be paid out, 1: paid out; all without it. */
type RewardQuery = PageQuery & { status?: 0 | 1 }
type RegionId = number | ''

export const areaPartnerApi = addonApi('area-partner/v1/capital', {
  numbers: ['city', 'province'],
  asSent: ['audit_status', 'is_audit', 'is_jump_goods'],
  applyAudit: post<{ province: number; city: number; area: number }, null>('apply-for-audit', {
    showLoading: true,
  }),
  /** Nothing for who has never applied, in some malls. */
  getUserStatus: get<{}, PartnerStatus | null>('get-user-status'),
  /** The regions below one; provinces lie below 0. */
  getUserArea: get<{ pid: number; level: number }, PartnerRegion[]>('get-area-data'),
  getUserData: get<{}, PartnerSummary>('get-user-data'),
  getUserDataList: get<RewardQuery, PageList<PartnerReward & { area: number }>>('get-user-achievement', {
    numbers: ['area'],
  }),
  getProvinceAchievement: get<
    RewardQuery & { province: RegionId; city: RegionId; area_id: RegionId; cid: number },
    PageList<PartnerRegionRow>
  >('get-province-achievement'),
  getAreaAchievement: get<RewardQuery & { area_id: number; cid: number }, PageList<DistrictReward>>(
    'get-area-achievement',
  ),
  getAreaList: get<{ pid: number; level: 2 | 3 }, PartnerRegion[]>('get-area-list'),
  getGoodsList: get<PageQuery, PageList<PartnerGoods>>('get-goods-list'),
})

/** Buyers come back to the add-on, which then knows what they may do next. */
export const submitPage = '/plugins/pages/order/submit?pageSource=AreaPartner'

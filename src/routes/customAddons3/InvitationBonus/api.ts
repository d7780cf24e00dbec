import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

type Time = number | string

export interface InvitationMember {
  id: number
  nickname: string
  avatar_url?: string
  mobile?: string
}

/** The mall's own names of the three assets, and what may be done with them; switches are on unless 0. */
export interface InvitationConfig {
  bonus_name?: string
  allowance_name?: string
  income_name?: string
  is_hidden_achievement?: number
  is_trans_balance?: number
  is_trans_bonus?: number
  is_bonus_trans_balance?: number
  is_withdraw?: number
  /** Of the bonus, as rich text. */
  rule?: string
  /** In per cent. */
  withdraw_fee?: Amount
  withdraw_dialog_desc?: string
  /** What is to know before one applies for a service centre, as rich text. */
  dialog_desc?: string
}

export interface InvitationUserData {
  config?: InvitationConfig | null
  bonus_price?: Amount
  total_bonus?: Amount
  allowance?: Amount
  total_allowance?: Amount
  /** The part of the allowance that may become bonus. */
  can_trans_allowance_num?: Amount
  goods_num?: number
  total_service_quota?: Amount
  service_quota?: Amount
  lock_service_quota?: Amount
  is_hidden_lock_capital?: number
  redpack?: Amount
  is_show_reward_income?: number
  reward_income?: Amount
}

/** A friend's position in the market, and what it has sold. */
export interface LowerUserRow {
  user?: InvitationMember | null
  rank?: number
  total_achievement?: Amount
}

interface BoughtRow {
  order_no?: string
  pay_money?: Amount
  order_time?: Time
}

export interface ChildOrderRow extends BoughtRow {
  user?: InvitationMember | null
  goods_name?: string
}

export interface WholesalerRow {
  user?: InvitationMember | null
  person_achievement?: Amount
}

export interface GoodsNumRow extends BoughtRow {
  orderUser?: InvitationMember | null
  goods_num?: number
}

/** Of orders, and of the cycles in which pools are paid out. */
export const SettledStatus = { unsettled: 0, settled: 1 } as const
export type SettledStatus = (typeof SettledStatus)[keyof typeof SettledStatus]

export interface ServicePoolRow {
  cid?: number
  status: number
  user_goods_num?: number
  total_goods_num?: number
  goods_num_price?: Amount
  send_time?: Time
  reward_money?: Amount
}

export const BonusLogType = { in: 1, out: 2 } as const
type BonusLogType = (typeof BonusLogType)[keyof typeof BonusLogType]

export interface BonusLogRow {
  id: number
  created_at: Time
  trans_into_price?: Amount
  day_num?: number
  /** What may still leave; of a record that has left, how much did. */
  trans_out_price?: Amount
}

export const AllowanceType = { memberOrder: 1, agentOrder: 2, toBalance: 3 } as const

export interface AllowanceLogRow extends BoughtRow {
  type: number
  change_type: string
  change_num?: Amount
  source?: string
  created_at?: Time
  user?: InvitationMember | null
  goods_name?: string
}

export interface CentreOrderRow extends BoughtRow {
  user?: InvitationMember | null
  goods?: { goods_name?: string } | null
  reward_money?: Amount
}

export const PoolType = { month: 1, quarter: 2 } as const

export interface CentrePoolRow {
  cid?: number
  status: number
  reward_income?: Amount
  created_at?: Time
}

export interface CentreFinanceRow {
  type_name?: string
  change_type: string
  change_num?: Amount
  created_at?: Time
  desc?: string
}

/** Both keys go with every call: orders are told apart by `status`, pools by `type`. */
type CentreLogQuery = PageQuery & { type: 1 | 2; status: SettledStatus }

// --- service centres ---

interface CentrePlace {
  name?: string
  province_name?: string
  city_name?: string
  area_name?: string
  address?: string
}

/** What is known of a centre once it has been written down. */
export interface ServiceCentreRecord extends CentrePlace {
  id: number
  name: string
  province_id: number | ''
  city_id: number | ''
  area_id: number | ''
  address: string
  /** Of who is responsible. */
  nickname: string
  mobile: string
  idcard: string
  idcard_front: string
  idcard_back: string
  license_img: string
  user_license_img: string
  business_img: string[]
}

/** Below the district. */
interface CentreTown {
  town?: string
  town_id?: number | ''
  /** The town's id again. */
  street_id?: number | ''
  community?: string
  community_id?: number | ''
}

export interface ServiceCentreApplication extends ServiceCentreRecord, CentreTown {
  /** Province, city and district in one line. */
  addressInfo?: string
}

export interface ServiceCentreDetail extends Omit<ServiceCentreRecord, 'business_img'> {
  business_img?: string[]
  num?: string
  total_reward_income?: Amount
  reward_income?: Amount
}

export const AuditStatus = { waiting: 0, approved: 1, refused: -1 } as const

export interface ServiceCentreStatus {
  audit_status?: number
  /** The last application, with what the mall has said to it. */
  detail?: (Partial<ServiceCentreApplication> & { desc?: string }) | null
  /** 1: the member's level may not apply yet. */
  dialog_status?: number
  is_jump_audit?: number
  is_audit?: number
}

export interface ServiceCentreRow extends CentrePlace {
  id: number
  /** Who runs it. */
  user?: InvitationMember | null
}

export interface CentreRegionQuery extends CentreTown {
  province_id?: number | ''
  city_id?: number | ''
  area_id?: number | ''
}

export interface BindAuditRow extends CentrePlace {
  status: number
  created_at: Time
  afterUser?: InvitationMember | null
  user?: InvitationMember | null
  serviceCenter?: CentrePlace | null
}

export interface CentreComplaint {
  desc: string
  img: string[]
}

export interface CentreWithdrawal {
  /** Says the mall that a centre's rewards are taken out. */
  from: '13'
  price: string
  type: string
  pic_list: string[]
  name?: string
  bank_name?: string
  bank_account?: string
  idcard?: string
  bank_address?: string
}

const invitation = addonApi('invitation-bonus/v1/invitation', {
  texts: ['can_trans_allowance_num'],
  getUserInfo: get<{}, InvitationUserData>('get-user-data'),
  getLowerUser: get<PageQuery, PageList<LowerUserRow> & { count?: number }>('get-lower-user'),
  getChildOrderLog: get<PageQuery, PageList<ChildOrderRow>>('get-child-order-log'),
  getWholesalerData: get<PageQuery, PageList<WholesalerRow> & { count?: number }>('get-wholesaler-data'),
  getGoodsNumLog: get<PageQuery & { status: SettledStatus }, PageList<GoodsNumRow>>('get-goods-num-log'),
  getServicePoolLog: get<PageQuery, PageList<ServicePoolRow>>('get-service-pool-log'),
  getBonusLog: get<PageQuery & { type: BonusLogType }, PageList<BonusLogRow>>('get-bonus-log'),
  getAllowanceLog: get<PageQuery, PageList<AllowanceLogRow>>('get-allowance-log'),
  allowanceTransBalance: post<{ change_num: string }, unknown>('allowance-trans-balance'),
  allowanceTransBonus: post<{ change_num: string }, unknown>('allowance-trans-bonus'),
  bonusTransBalance: post<{ id: number; change_num: string }, unknown>('bonus-trans-balance'),
})

const serviceCentres = addonApi('invitation-bonus/v1/service-center', {
  texts: ['num'],
  getUserStatus: get<{}, ServiceCentreStatus>('get-user-status'),
  applyForAudit: post<ServiceCentreApplication, unknown>('apply-for-audit'),
  getServiceCenterList: get<
    PageQuery & CentreRegionQuery & { keyword: string },
    PageList<ServiceCentreRow> & { user_bind?: ServiceCentreRow | null }
  >('get-service-center-list'),
  bindServiceCenter: post<{ center_id: number }, unknown>('user-bind-service-center'),
  getBindAuditLog: get<PageQuery, PageList<BindAuditRow>>('user-bind-audit-log'),
  toComplaint: post<CentreComplaint, unknown>('complaint'),
  getComplaintList: get<PageQuery, PageList<CentreComplaint & { created_at: Time }>>('complaint-list'),
  getServiceCenterDetail: get<{}, ServiceCentreDetail>('get-service-center-detail'),
  editServiceCenterDetail: post<Omit<ServiceCentreRecord, `${string}_name`>, unknown>('edit'),
  getUserFinance: get<CentreLogQuery, PageList<CentreFinanceRow>>('get-user-finance'),
  getServiceCenterOrder: get<CentreLogQuery, PageList<CentreOrderRow>>('get-service-center-order'),
  getPoolLog: get<
    CentreLogQuery,
    PageList<CentrePoolRow> & {
      achievement_data?: { achievement?: Amount; month_achievement?: Amount } | null
    }
  >('get-pool-log'),
  toWithdraw: post<CentreWithdrawal, unknown>('withdraw'),
})

export const invitationBonusApi = { ...invitation, ...serviceCentres }

import type { LevelRights } from '@/modules/distribution/levelRights'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type {
  CashRecord,
  CashSummary,
  CommissionLogRow,
  CustomerFilter,
  CustomerLevel,
  CustomerRow,
  HidingList,
} from '@/utils/api/records/team'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What a promoter's customers have done lately. */
export type CustomerFigures = Record<
  | 'add_counts'
  | 'active_counts'
  | 'loss_counts'
  | 'add_order_counts'
  | 'pay_order_counts'
  /** What they have bought, in yuan. */
  | 'total_price',
  Amount
>

/** Where a promoter earns. */
export interface IncomeSource {
  /** A key of `IncomeRouteMap`. */
  key: string
  name: string
  money: Amount
}

export interface PromotionCentre {
  /** 1: the orders behind commissions can't be looked at. */
  is_hide_detail_btn?: number
  /** By level: of the promoter's own customers, and of those whom they have brought. */
  customers?: CustomerFigures[]
  income_list?: IncomeSource[]
}

export interface IncomeLogRow extends AssetLogRow {
  order_no?: string
}

export interface IncomeLog extends PageList<IncomeLogRow> {
  /** What came in, by month: "2027-01". */
  total_list?: Record<string, string>
  /** The kinds that the log can be narrowed to. */
  type_list?: { label: string; value: string }[]
}

export const promotionApi = coreApi('v1/promotion/detail', {
  texts: ['from_type', 'key'],
  centre: getRecord<{}, PromotionCentre>('centre'),
  /** Newest first, starting with the end of a month. */
  incomes: get<PageQuery & { month: string; type: string }, IncomeLog>('income-list', { texts: ['type'] }),
  /** The levels of a programme, by the key with which its centre leads here. */
  rights: get<{ type: string }, LevelRights>('level-rights', { texts: ['type'] }),
  cashDetail: get<{}, CashSummary>('cash-detail', { texts: ['month_num', 'week_num'] }),
  cashList: get<PageQuery & { status: number | '' }, PageList<CashRecord>>('cash-list', { texts: ['type'] }),
  /** "frozen": those that are yet to be settled. */
  commissionList: get<PageQuery & { type?: 'frozen' }, PageList<CommissionLogRow>>('commission-list'),
  myCustomerList: get<
    PageQuery & { level: CustomerLevel; keyword: string; type: CustomerFilter },
    HidingList<CustomerRow>
  >('my-customer-list', {
    numbers: ['active_user_team_total', 'loss_user_team_total', 'user_team_order_total'],
  }),
})

/** An order of a customer. */
export interface CustomerOrder {
  order_no?: string
  pay_money?: Amount
  goods_price?: Amount
  shipping_money?: Amount
  pay_time_text?: string
  /** Nothing of who has left the mall. */
  user?: {
    id?: number
    nickname?: string
    avatar_url?: string
    mobile?: string
    level_name?: string | { level?: number | string; name?: string } | null
  }
}

export interface AchievementRow {
  id: number
  user_id: number
  user?: { nickname?: string; avatar_url?: string } | null
  order?: {
    achievement?: Amount
    created_at?: number | string
    order_no?: string
    pay_money?: Amount
  } | null
}

export interface Achievements extends PageList<AchievementRow> {
  total_order_num?: number
  total_pay_money?: Amount
  total_pay_achievement?: Amount
  total_personal_achievement?: Amount
  total_direct_achievement?: Amount
  total_indirect_achievement?: Amount
  /** 0: without telling who has brought them. */
  show_type?: number
  direct_text?: string
  indirect_text?: string
}

/** The team's purchases. */
export const teamApi = coreApi('v1/user', {
  orders: get<PageQuery & { level: CustomerLevel }, HidingList<CustomerOrder>>('user/my-children-orders'),
  achievements: get<PageQuery & { start_date?: string; end_date?: string }, Achievements>('team/achievement'),
})

export interface Buyer {
  avatar_url?: string
  nickname?: string
  id?: number
  mobile?: string
}

/** Whom an order goes to. */
export interface Receiver {
  receiver_name?: string
  mobile?: string
  address?: string
}

export interface BoughtGoods {
  id: number
  pic_url?: string
  goods_name: string
  goods_attr_name?: string
  price?: Amount
  num: number
}

/** Who has placed an order that a commission was paid for, and what they have bought. */
export interface BuyerOrder {
  user?: Buyer
  order?: Receiver | null
  product?: BoughtGoods[]
  pay_money?: Amount
  is_hidden_buyer_mobile?: number
  is_hidden_buyer_nickname?: number
}

export const buyerOrderApi = coreApi('v1/order/order', {
  /** `type` is the `show_detail` of the commission. */
  detail: getRecord<{ order_no: string; type: number }, BuyerOrder>('get-order-by-order-no'),
})

/** Goods that were taken from a member's cloud stock for an order. */
export interface StockDeduction {
  user?: Buyer
  order?: Receiver | null
  goods?: { id?: number; goods_id?: number; cover_pic?: string; goods_name: string; num: number }[]
}

export const cloudStockOrderApi = coreApi('cloud-stock/v1/cs-orders', {
  deduction: getRecord<{ id: number | string; order_id: number | string }, StockDeduction>(
    'get-deduct-detail',
  ),
})

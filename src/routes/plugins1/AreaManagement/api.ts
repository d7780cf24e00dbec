/*
 * Describes the calls and records of the area management add-on: a manager's standing and income,
 * the board of regional figures, sub-accounts, contribution transfers and withdrawals. The pages
 * pass these calls straight to the shared page builders, so a changed field name here shows up in
 * their `row` or `send` functions. Shapes used by other add-ons as well, such as applications and
 * payouts, are imported.
 */
import type { BankCard } from '@/modules/cards/bankCardApi'
import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import type { AssetLogRow, PayoutRequest, PayoutSetting, WithdrawalLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type {
  AgentApplication,
  AgentRegion,
  AgentStanding,
  LevelNames,
  SubAgents,
  SubAgentsQuery,
} from '@/utils/api/records/regionAgent'
import type { TownRecord } from '@/utils/api/records/region'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/**
 * Serves both as the status of an income record and as the filter of `logList`. `waiting` is 0, so
 * a truthiness check would mistake it for a missing status.
 */
export const IncomeState = { waiting: 0, settled: 1, invalid: 2 } as const
/**
 * Shares its name with the constant above: the one is used as a value, the other as the union 0 |
 * 1 | 2.
 */
type IncomeState = (typeof IncomeState)[keyof typeof IncomeState]

/**
 * The sums are strings and may be missing; the centre page shows 0 in their place.
 */
export interface ManagerCentre {
  level_map?: LevelNames
  frozen_price?: string
  total_price?: string
  yesterday_price?: string
  total_income?: string
}

/**
 * `capital_type` is a key to look up in the `capital_type_map` that comes with the page of
 * records, not a text to show. `change_type` and `change_num` belong together, as the page derives
 * the signed amount from both.
 */
interface ManagerIncome {
  avatar_url: string
  nickname: string
  user_id: number
  order_no: string
  capital_type: string
  change_type: string
  change_num: string
  status: IncomeState
  created_at: number | string
}

interface ManagerIncomes extends PageList<ManagerIncome> {
  /** Names by a record's capital type. */
  capital_type_map?: Record<string, string>
}

export interface ManagedRegion {
  background_url?: string
  avatar_url: string
  nickname: string
  /** Absent for who manages none. */
  level?: number
  level_map?: LevelNames
  /**
   * `counts` may be missing from an entry, so a reader needs a fallback for it.
   */
  level_counts?: { level: number; counts?: number }[]
}

export interface ManagerAccount {
  avatar_url: string
  nickname: string
  mobile?: string
  detailed_address?: string
  introduction?: string
  /** Absent for who manages no region. */
  level?: number
}

/**
 * Members, merchants and orders are counted in numbers, while balance and contribution are
 * strings. Each field is optional, so a reader must cope with a board that lacks some of them.
 */
export interface RegionBoard {
  settle_date?: string
  user_total_yesterday?: number
  store_total_yesterday?: number
  store_order_yesterday?: number
  total_balance?: string
  total_contribution?: string
  user_total?: number
  store_total?: number
  store_order_total?: number
  user_total_month?: number
}

/** A region below the manager's own, with how many there are. */
interface Distribution {
  name: string
  total: number
  month_total: number
}

/**
 * `order_total` and `income` may both be missing for a month, unlike the figures of a day below,
 * which are all required.
 */
interface MonthIncome {
  month: string
  order_total?: number
  income?: string
}

interface DayFigures {
  date: string
  user_total: number
  store_total: number
  order_total: number
}

/**
 * `id` is the sub-account, `user_id` the member behind it. Editing and deleting go by `id`; the
 * list shows `user_id` as the number.
 */
export interface SubAccount {
  id: number
  user_id: number
  nickname: string
  town_name: string
  created_at: string
  last_login_at: string
}

/**
 * The town is sent by id, whereas the list only has its name. To edit an account, `subAccount`
 * supplies the `user_id` and `town_id`; its record has no password.
 */
interface SubAccountForm {
  /** Absent for a new one. */
  id?: number
  user_id: number
  password: string
  town_id: number
}

/**
 * `toUser` can be null, and its id and nickname can each be missing even when it is there.
 */
interface ContributionTransfer {
  id: number
  created_at: string
  change_num: string
  toUser?: { id?: number; nickname?: string } | null
  from_type: string
  user_id: number
}

/**
 * `card_type` is the id of one of the `cardTypes`, and '' as long as none has been chosen.
 */
export interface CompanyCard {
  payer_name: string
  card_type: number | ''
  bank_no: string
  bank_name: string
  bank_card_no: string
  mobile_no: string
  business_license_no: string
}

/**
 * `numbers` and `texts` list fields by bare name rather than by call, so `user_total` has one
 * entry for the board and the daily figures alike. The numeric fields of RegionBoard, DayFigures
 * and Distribution are all listed; a count added there belongs in `numbers` too.
 */
export const areaManagementApi = coreApi('area-management/v1/default', {
  numbers: [
    'month_total',
    'order_total',
    'store_order_total',
    'store_order_yesterday',
    'store_total',
    'store_total_yesterday',
    'total',
    'user_total',
    'user_total_month',
    'user_total_yesterday',
  ],
  texts: ['card_type', 'from_type', 'type'],
  isAreaAgent: get<{}, AgentStanding | null>('is-area-agent'),
  center: get<{}, ManagerCentre>('center'),
  logList: get<PageQuery & { status?: IncomeState }, ManagerIncomes>('log-list'),
  apply: post<AgentApplication, null>('apply'),
  region: getRecord<{}, ManagedRegion>('region'),
  regionList: get<{ parent_id: number | '' }, AgentRegion[]>('region-list'),
  childrenList: get<SubAgentsQuery, SubAgents>('children-list'),
  account: getRecord<{}, ManagerAccount>('account'),
  funds: get<PageQuery, PageList<AssetLogRow>>('capital-list'),

  board: get<{}, RegionBoard>('board'),
  distribution: get<PageQuery & { type: 'user' | 'store' }, PageList<Distribution>>('distribution'),
  incomeByMonth: get<PageQuery, PageList<MonthIncome>>('income-situation'),
  figuresByDay: get<PageQuery, PageList<DayFigures>>('data-statistics'),

  subAccounts: get<PageQuery, PageList<SubAccount>>('account-list'),
  subAccount: getRecord<{ id: number }, { user_id: number; town_id: number }>('account-detail'),
  saveSubAccount: post<SubAccountForm, null>('account-save'),
  deleteSubAccount: post<{ id: number }, null>('account-delete'),
  /** Those of the manager's district. */
  towns: get<{}, TownRecord[]>('town-list'),

  contribution: get<{}, PasswordRule & { contribution: string }>('transfer-index'),
  transfer: post<{ user_id: string; num: string; transaction_password?: string }, null>('transfer'),
  transfers: get<PageQuery, PageList<ContributionTransfer>>('transfer-log'),

  payoutSetting: get<{}, PayoutSetting>('withdraw-index'),
  withdraw: post<PayoutRequest, null>('withdraw'),
  withdrawals: get<PageQuery, PageList<WithdrawalLogRow>>('withdraw-log'),
  cards: get<{}, { list: BankCard[] }>('card-list'),
  cardTypes: get<{}, { id: number; name: string }[]>('card-type'),
  addCard: post<CompanyCard, { id: number }>('add-card'),
})

import type { PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type {
  BuyTerms,
  CentreApplication,
  CentrePurchase,
  CentreSetting,
  CentreStanding,
  CentreTradeOrder,
  PayWay,
  SellTerms,
  TokenCentre,
  UserTradeOrder,
} from './trades'

/** The six kinds of points by number. */
export type PointType = 1 | 2 | 3 | 4 | 5 | 6

/** What a member holds of each kind. */
export interface UserEquity {
  green_points_mount?: Amount
  ecological_points?: Amount
  allowance_points?: Amount
  tong_securities?: Amount
  public_welfare_points?: Amount
  sharehold_points?: Amount
}

export interface DigitalEquityRow {
  type: number
  description: string
  created_at: Amount
  /** 1: it came in. */
  collection_type: number
  /** Without a sign. */
  collection_num: Amount
}

interface EquityQuery {
  page: number
  page_size: number
  /** All kinds without one. */
  type?: PointType
  /** The first and the last day, each as midnight UTC in milliseconds; empty without. */
  start_at: number | ''
  end_at: number | ''
  /** 1 came in, 2 went out; 0 and nothing ask for both. */
  collection_type: number | ''
}

/** An eco-package on offer. */
export interface PetPackage {
  id?: number
  pet_image?: string
  pet_name: string
  my_pet_num: number
  most_hold_num: number
  green_point_adopt_num: Amount
  ecological_point_adopt_num: Amount
}

/** One that a member has got, and what it has paid out. */
export interface PetPackageOrder {
  id: number
  pet?: {
    pet_image?: string
    pet_name?: string
    get_reward_ecology_num?: Amount
    get_activity_num?: Amount
  }
  already_release_day: number
  release_day: number
  get_reward_ecology_num: Amount
  no_release_ecology_num: Amount
  /** 1 paid in green points, 2 in ecological points, 3 a gift. */
  pay_type: number
  pay_money: Amount
  num: number
  order_sn: string
  pay_time?: string
  created_at?: string
}

export interface AdOffer {
  /** 1: today's task is still to be done. */
  is_show: number
  adContentTip?: string
  cancelText?: string
  confirmText?: string
}

interface DayTask {
  title: string
  content?: string
  /** 1: done today. */
  ad_status: number
  /** How many packages pay out once it is done. */
  release_num: number
}

/** A day on which it was done, and what the packages have paid out for that. */
interface DayTaskRecord {
  id: number
  created_at: string
  get_reward_ecology_num: Amount
}

/** A value that the mall's staff have set. */
interface Setting {
  config_name?: string
  config_value: Amount
}

/** What is in circulation, and how one kind of points turns into another. */
export interface PoolInfo {
  green_point_all_num?: Setting
  tong_securities_all_num?: Setting
  rate_name?: string
  /** How many token securities a point is worth. */
  exchangeProportion: Amount
  /** In per cent. */
  ecological_points_exchange_securities_handling_fee?: Setting
  exchange_green_points_handling_fee?: Setting
  userInfo?: Pick<UserEquity, 'ecological_points' | 'tong_securities' | 'green_points_mount'>
}

/** 1: ecological points for token securities; 2: those for green points. */
export const PoolExchange = { toSecurities: 1, toGreen: 2 } as const
export type PoolExchange = (typeof PoolExchange)[keyof typeof PoolExchange]

type RulesType = 'pool' | 'grade'

/** Points that a member has given for something else. */
export interface PetTransaction {
  id: number
  title: string
  created_at: string
  give_type: number
  give_num: Amount
  /** Not of a package, which has an order instead. */
  get_type?: number
  get_num?: Amount
  handling_fee?: Amount
  order_id?: number
}

interface GradeInfo {
  avatar_url?: string
  nickname?: string
  user_id?: number
  level_name?: string
  /** Activity of the member, their team, and its smaller part, which the server spells so. */
  activation?: Amount
  team_activation?: Amount
  samll_activation?: Amount
}

interface PetFriend {
  mobile: string
  user_id: number
  level_name?: string
  invite_num: number
  /** 1: today's task is done. */
  ad_status: number
  activation: Amount
}

export interface AgentCard {
  avatar_url?: string
  mobile: string
  user_id: number
  regionInfo?: { province: string; city: string; district: string }
  weight: number
  parentCount: number
  teamCount: number
}

export interface AgentMember {
  avatar_url?: string
  user_name: string
  mobile: string
  user_id: number
  weight: number
  petInfo?: string[]
}

/** 0 never applied, 1 under review, 2 approved, 3 refused. */
export const ApplyStatus = { none: 0, waiting: 1, approved: 2, refused: 3 } as const

/** What somebody has applied with. */
export interface AgentApplicationInfo {
  name?: string
  mobile?: string
  note?: string
  /** Why it was refused. */
  reason?: string
}

interface AgentIndex extends Pick<AgentApplicationInfo, 'reason'> {
  status: number
  /** Of who is an agent. */
  result?: AgentCard
  list?: { list: AgentMember[] }
}

interface AgencyKind {
  id: number
  diy_name: string
}

interface AgentStanding {
  status: number
  /** What has to be agreed to, as HTML. */
  agreement?: string
  applyInfo?: AgentApplicationInfo
}

interface AgentRequest {
  id: number
  province: string
  city: string
  district: string
  name: string
  mobile: string
  note: string
}

interface ByOrder {
  order_id: number
}
interface Refusal extends ByOrder {
  refuse_reason: string
}
interface PaymentPictures extends ByOrder {
  /** Addresses, joined by ",". */
  payment_link_img: string
}

const loud = { showLoading: true }
const trade = { showLoading: true }
const userTrade = { showLoading: true }

export const loveMallApiMap = coreApi('love-mall/v1', {
  numbers: ['parentCount', 'teamCount', 'weight'],
  texts: [
    'collection_num',
    'ecological_point_adopt_num',
    'get_activity_num',
    'get_num',
    'get_reward_ecology_num',
    'give_num',
    'green_point_adopt_num',
    'no_release_ecology_num',
    'num',
  ],
  chageText: get<{}, { config_name: string; config_value: string }[]>('config/text', loud),

  // --- packages and the day's task ---
  petAllPrice: get<{}, { price?: Amount }>('pet/all-price'),
  petList: get<PageQuery, { list: PetPackage[] }>('pet/list'),
  /** `status`: 1 still pays out, 2 is finished. */
  petOrderList: get<PageQuery & { status: 1 | 2 }, { list: PetPackageOrder[] }>('pet/order-list', {
    numbers: ['num'],
  }),
  petExchange: post<
    { id?: number; what_point: 'green' | 'ecologic'; num: number; pay_password: string },
    { order_id: number }
  >('pet/exchange'),
  orderDetail: getRecord<ByOrder, { order: PetPackageOrder }>('pet/order-detail', {
    showLoading: true,
    numbers: ['num'],
  }),
  adOffer: get<{}, AdOffer>('ad/offer'),
  finishAd: post<{ type?: 'video' | 'image'; location: string; adpid: string }, unknown>('ad/finish'),
  dayTask: get<{}, DayTask>('ad/day-task'),
  dayTaskLog: get<PageQuery, { list: DayTaskRecord[] }>('ad/day-task-log'),

  // --- points ---
  /** All six amounts, whichever kind is named. */
  digitalEquityNum: getRecord<{ type: PointType }, { userEquity: UserEquity }>('equity/num', loud),
  digitalEquityList: get<EquityQuery, { list: { count: number; list: DigitalEquityRow[] } }>('equity/list'),
  poolInfo: getRecord<{}, PoolInfo>('pool/info', loud),
  poolExchange: post<{ type: PoolExchange; num: string }, null>('pool/exchange', loud),
  /** `type`: the rules of the pool or of the grades, as HTML. */
  rules: getRecord<{ type: RulesType }, { content: string }>('config/rules', loud),
  myTransaction: get<PageQuery, { list: PetTransaction[] }>('user/transaction'),

  // --- grades and agents ---
  gradeInfo: get<{}, GradeInfo>('user/grade', loud),
  friendList: get<PageQuery & { keyword?: string }, { list: PetFriend[] }>('user/friend-list'),
  agentIndex: getRecord<{}, AgentIndex>('agent/index', { showLoading: true }),
  agentKinds: get<{}, { list: AgencyKind[] }>('agent/kinds', loud),
  agentStanding: get<{ id: number }, AgentStanding>('agent/standing', { showLoading: true }),
  agentApply: post<AgentRequest, null>('agent/apply'),

  // --- trades at a city's centre ---
  /** Code 1: the city has none. */
  nearExchange: get<{ city: string; lng: Amount; lat: Amount }, TokenCentre>('exchange/near', {
    showLoading: true,
  }),
  /** Without `id` the securities are offered to other members, not at a centre. */
  sellTerms: getRecord<{ id?: number }, SellTerms>('exchange/sell-terms', { showLoading: true }),
  sell: post<{ id?: number; num: string; pay_ways: PayWay[]; pay_password?: string }, ByOrder>(
    'exchange/sell',
  ),
  /** Gives token securities to the equity fund, for shares of it. */
  sellToShareholding: post<{ num: string; pay_password?: string }, null>('exchange/sell-to-shareholding'),
  buyTerms: getRecord<{ id: number }, BuyTerms>('exchange/buy-terms', loud),
  buy: post<{ id: number; num: string }, ByOrder | null>('exchange/buy'),
  orderList: post<
    { type: 'sell' | 'buy'; page: number; limit: number; status: number },
    { list: CentreTradeOrder[] }
  >('exchange/order-list', trade),
  orderInfo: get<ByOrder, CentreTradeOrder>('exchange/order-info', trade),
  myExchangeOrderDetail: get<ByOrder, CentrePurchase>('exchange/my-order-detail', trade),
  exchangeAddPic: post<PaymentPictures, string>('exchange/add-pic', loud),
  confimOrderPic: post<ByOrder, null>('exchange/confirm-pic', loud),
  refuseBuy: post<Refusal, null>('exchange/refuse-buy'),
  /** Of the centre that the member owns. */
  centreSetting: getRecord<{}, CentreSetting>('exchange/setting', loud),
  saveCentreSetting: post<CentreSetting, null>('exchange/save-setting'),
  centreStanding: get<{}, CentreStanding>('exchange/standing', { showLoading: true }),
  applyCentre: post<CentreApplication, null>('exchange/apply'),

  // --- trades between members ---
  userOrderList: post<
    {
      type: 1 | 2
      page: number
      limit: number
      seller_order_status?: number
      buyer_order_status?: number
    },
    { list: UserTradeOrder[] }
  >('user-trade/order-list', userTrade),
  userOrderDetail: get<ByOrder, UserTradeOrder>('user-trade/order-detail', userTrade),
  userAddPic: post<PaymentPictures, string>('user-trade/add-pic', loud),
  userOrderAgreeBuy: post<ByOrder, null>('user-trade/agree-buy', loud),
  userOrderRefuseBuy: post<Refusal, null>('user-trade/refuse-buy'),
  userOrderCancel: post<ByOrder, null>('user-trade/cancel', loud),
  uploadPay: post<ByOrder & { receipts_link_img: string }, string>('user-trade/upload-pay', loud),
})

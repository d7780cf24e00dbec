import type { RatingRow } from '@/modules/booking/ratings'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Where a worker starts from. */
export interface WorkerPlace {
  longitude: string
  latitude: string
  province: string
  province_id?: number
  city: string
  city_id?: number
  district: string
  district_id?: number
  town?: string
  town_id?: number
  address: string
}

/** What somebody applies with who wants to take orders for services. */
export interface SettleForm extends WorkerPlace {
  name: string
  /** 1: male, 2: female. */
  gender: number
  age: number
  mobile: string
  avatar: string
  idcard: string
  idcard_front: string
  idcard_back: string
  qualification_certificate: string[]
}

export const SettleStatus = { waiting: 0, accepted: 1, refused: 2 } as const

/** What a worker has applied with, as they have changed it since. Empty for who has never applied. */
export interface WorkerSettleRecord extends Partial<SettleForm> {
  id?: number
  /** The introduction. */
  desc?: string
  /** `SettleStatus` */
  settle_status?: number
  reject_reason?: string
}

type WorkerProfile = { id: number } & Pick<
  WorkerSettleRecord,
  'avatar' | 'mobile' | 'latitude' | 'longitude' | 'address' | 'desc' | 'qualification_certificate'
>

interface MenuEntry {
  title: string
  /** Below the static root. */
  img: string
  /** The page that it opens. */
  url: string
  /** How many wait there. */
  num?: number
}

export interface WorkerHome {
  /** Missing for who isn't a worker yet. */
  info?: { nickname: string; avatar_url?: string; staff_level_name?: string; user_id?: number }
  store?: { store_name: string }
  header?: { name: string; value: Amount }[]
  /** The first stands for all orders. */
  order_menu?: MenuEntry[]
  function_menu?: MenuEntry[]
}

/** Whose projects: the mall's own, or those of its stores, which only the stores change. */
export const StoreType = { platform: 0, o2o: 1 } as const

export interface ProjectCategory {
  id: number
  name: string
  /** How many of its projects the worker offers. */
  total_add: number
  total_project: number
}

/** Something that a worker offers or not: 1 or 0. */
export interface Offered {
  id: number
  is_selected: number
}

export interface ProjectRow extends Offered {
  goods_name: string
  cover_pic: string
  price?: Amount
}

export interface ServiceCardRow extends Offered {
  name: string
  service?: { service_title: string; service_num: number; service_original_price: Amount }[]
}

export interface OrderDay {
  /** 1 is Monday, 7 Sunday. */
  week: number
  dayTxt: string
  /** 1: orders are taken on that day. */
  isSelect: number
  times: { start_time: string; end_time: string }[]
}

export interface OrderSetting {
  /** 1: orders are taken. */
  is_open: number
  list: OrderDay[]
}

/** As the mall has it, beside whose it is. */
interface SavedOrderSetting {
  is_open?: number
  list?: (Omit<OrderDay, 'times'> & Partial<Pick<OrderDay, 'times'>>)[]
  avatar_url?: string
  nickname?: string
}

/** How far an order has come, as its worker sees it. */
export const WorkerOrderStatus = { awaitingAnswer: 1, awaitingService: 2, served: 3, done: 4 } as const

export interface WorkerOrderQuery extends PageQuery {
  status?: number
}

export interface WorkerOrder {
  id: number
  /** `WorkerOrderStatus`; others need nothing more from the worker. */
  status?: number
  status_text: string
  mall_name?: string
  mall_logo?: string
  orderDetail?: OrderLine
  /** 1: one use of a service card. */
  is_secondary_card?: number
  /** Empty where no time was booked. */
  service_start_at_text?: string
  /** What the worker gets for it. */
  commission?: Amount
}

export interface WrittenOff {
  id: number
  mall_name?: string
  mall_logo?: string
  detail?: OrderLine[]
  goods_price?: Amount
  created_at: string
}

interface Revenue {
  nickname?: string
  avatar_url?: string
  total: Amount
  settled: Amount
  unsettled: Amount
}

export const RevenueFilter = { all: 0, unsettled: 1, settled: 2 } as const

interface RevenueRow {
  id: number
  order_no: string
  goods_name?: string
  commission: Amount
  /** 1: paid out. */
  is_settled: number
  created_at: string
}

export const workerApi = coreApi('reservation-service/v1', {
  numbers: [
    'aging_score',
    'attitude_score',
    'environment_score',
    'isSelect',
    'major_score',
    'service_score',
    'staff_score',
    'total_add',
    'total_project',
    'week',
  ],
  texts: ['latitude', 'longitude'],
  settle: get<{}, WorkerSettleRecord>('user/settle'),
  apply: post<SettleForm & { id?: number }, null>('user/apply'),
  edit: post<WorkerProfile, null>('user/edit'),
  home: getRecord<{}, WorkerHome>('user/index'),

  projectCates: get<{ type: number }, ProjectCategory[]>('project/cate'),
  projects: get<PageQuery & { cate_id: number; type: number }, PageList<ProjectRow>>('project/list'),
  offerProjects: post<{ project_id: number[]; remove_project_id: number[] }, null>('project/create'),
  cards: get<PageQuery & { store_type: number }, PageList<ServiceCardRow>>('project/secondary-card-list'),
  offerCards: post<{ secondary_card_id: number[]; remove_secondary_card_id: number[] }, null>(
    'project/secondary-card-create',
  ),

  orderSetting: getRecord<{}, SavedOrderSetting>('user/order-setting'),
  saveOrderSetting: post<Partial<OrderSetting>, null>('user/save-order-setting'),

  /** Without a status those in any. */
  orders: get<WorkerOrderQuery, PageList<WorkerOrder>>('worker-order/list'),
  /** `is_accept` 0 needs a reason. */
  answerOrder: post<{ id: number; is_accept: 0 | 1; reason?: string }, null>('worker-order/confirm'),
  /** `score` is that of all ratings together. */
  ratings: get<PageQuery, PageList<RatingRow> & { score?: number }>('comment/my-list'),

  writeOff: post<{ code: string }, null>('write-off/submit'),
  writtenOff: get<PageQuery, PageList<WrittenOff>>('write-off/list'),

  revenue: get<{}, Revenue>('revenue/index'),
  revenueList: get<PageQuery & { type: number }, PageList<RevenueRow>>('revenue/list'),
})

export const workerFolder = '/plugins4/ReservationService'

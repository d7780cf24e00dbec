import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** What a member has paid for goods out of an agent's stock. */
export interface StockPayment {
  avatar_url?: string
  buy_user_nickname?: string
  buy_user_id?: number
  created_at: Moment
  money?: Amount
  goods_name?: string
  num?: number
  /** The kind of payment, in words. */
  type?: string
  order_no: string
}

/** An option of a filter; those without `is` aren't offered. */
interface FilterEntry<Value> {
  name: string
  value: Value
  is?: number
}

/** A movement of an agent's money. */
export interface CapitalChange {
  created_at: Moment
  from_user_id: number
  from_user_nickname: string
  goods_name?: string
  goods_num?: number
  desc: string
  order_no: string
  change_type: 'add' | 'sub'
  change_num: Amount
  /** 0: still to be settled. */
  is_settle: number
}

export interface CapitalQuery extends PageQuery {
  /** Empty: of all kinds. */
  changes_type: string
  changes_dir: '' | 'add' | 'sub'
  /** "2027-01" */
  date: string
  is_settle?: '' | 0 | 1
}

type CapitalChanges = PageList<CapitalChange> & {
  type_list?: FilterEntry<CapitalQuery['changes_type']>[]
  dir_list?: FilterEntry<CapitalQuery['changes_dir']>[]
}

export const StockDirection = { all: 0, more: 1, less: 2 } as const
type StockDirection = (typeof StockDirection)[keyof typeof StockDirection]

/** A movement of an agent's stock. */
export interface StockChange {
  /** A key of the reply's `stockChangeTypeMap`. */
  changes_type: string | number
  changes_dir: number
  num?: number
  goods_name: string
  created_at: Moment
  /** Where the stock came from or went to, when it wasn't members. */
  wait_result?: string
  from_user?: { avatar_url?: string; nickname?: string; id?: number; mobile?: string; num?: number }[] | null
}

interface StockChangeQuery extends PageQuery {
  /** 0: of all goods. */
  goods_id: number
  /** "2027-01" */
  date: string
  type: StockDirection
}

type StockChanges = PageList<StockChange> & { stockChangeTypeMap?: Record<string, string> | null }

export const ShipmentKind = { restocked: 1, bought: 2, upgradeGift: 3, pickedUp: 4 } as const
type ShipmentKind = (typeof ShipmentKind)[keyof typeof ShipmentKind]

/** A shipment that counts as an agent's performance. */
export interface StockShipment {
  type_name: string
  user?: { avatar_url?: string; nickname: string; id: number } | null
  order_no: string
  goods_name: string
  num: number
  created_at: Moment
}

interface ShipmentQuery extends PageQuery {
  type: '' | ShipmentKind
  /** Days, such as "2027-01-05". */
  start_time: string
  end_time: string
}

/** The newest first. */
type Traces = { AcceptStation: string; AcceptTime: string }[]

/** Each edition reads the carrier and the way under names of its own. */
export interface PickUpParcel {
  details: { goods_id: number; goods?: { cover_pic: string; goods_name: string }; num: number }[]
  express_no?: string
  express_name?: string
  traces?: Traces | null
  express?: string
  /** The names of the steps from the sender to the receiver. */
  steps?: string[]
  /** `State` is the place of the step that is reached; without `Success` the carrier can't be asked. */
  logistics_data?: { State: number; Success: boolean; Traces?: Traces | null } | null
}

/** What has become of an agent's money and goods. */
export const stockLedgerApi = coreApi('cloud-stock/v1', {
  numbers: ['State', 'Success', 'changes_dir', 'is'],
  texts: ['type'],
  payments: get<PageQuery & { status: 0 | 1 }, PageList<StockPayment>>('payment-log/index', {
    showLoading: true,
  }),
  capital: get<CapitalQuery, CapitalChanges>('capital-log/index', { texts: ['changes_type'] }),
  changes: get<StockChangeQuery, StockChanges>('stock-log/index', { numbers: ['type'] }),
  shipments: get<ShipmentQuery, PageList<StockShipment>>('index/performance-list', { numbers: ['type'] }),
  parcel: getRecord<{ id: number }, PickUpParcel>('cs-orders/logistics'),
})

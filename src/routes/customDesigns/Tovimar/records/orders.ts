import { OrderStatus } from '@/utils/api/records/order'
import { safeParseJSON } from '@/utils/values/data'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** An order's `order_source`; all others are for medicine. */
export const OrderSource = { registration: 'Registration', treatment: 'ReserveTovimarRe' } as const

/** Codes by which orders are listed, and which none of them has. */
export const OrderFilter = { all: 999, toSend: 1000, toFetch: 1001, treatments: 1002 } as const

/** The words for the states of registrations, unless a reply brings its own. */
export const registrationStates: Record<string, string> = {
  [OrderStatus.unpaid]: '待付款',
  [OrderStatus.paid]: '待发货',
  [OrderStatus.shipped]: '已发货',
  [OrderStatus.received]: '已收货',
  [OrderStatus.completed]: '已完成',
  [OrderStatus.awaitingPickup]: '待报到',
  [OrderStatus.awaitingComment]: '自提成功',
  9: '待审核',
  [OrderStatus.closed]: '已关闭',
  [OrderFilter.all]: '全部',
}
export const visitStates: Record<string, string> = {
  ...registrationStates,
  [OrderStatus.awaitingPickup]: '待核销',
}

/** A registration, or what a visit has led to: medicine or a treatment. */
export interface ClinicOrder {
  id: number
  order_no: string
  /** `OrderStatus`, where "awaitingPickup" waits to be written off and "awaitingComment" has been. */
  order_status: number
  /** In place of the state's word and its hint. */
  status_text?: { title: string; desc?: string }
  /** `OrderSource` */
  order_source: string
  is_comment: number
  pay_money: Amount
  original_goods_price?: Amount
  created_at: Moment
  pay_time?: Moment
  consign_time?: Moment
  sign_time?: Moment
  /** Its name stands in the clinic's setting. */
  shipping_type?: Amount
  region_name?: string
  address?: string
  remark?: string
  /** Minutes until an unpaid order closes. */
  payment_expire_time?: number
  /** Days after which a parcel counts as received. */
  auto_receiving_time?: number
  /** What the staff scan. */
  clerk_code?: string
  /** JSON text. */
  extra_info?: string
  registration?: {
    department?: { name: string }
    doctor?: { account: string }
    patient?: { name: string; medical_no?: string }
    date?: string
  }
  extra_data?: {
    /** "project": a treatment. */
    type?: string
    patient?: { name: string }
    prescription_name?: string
    /** Where somebody is treated, and in which room. */
    address?: string
    address_detail?: string
  }
  /** How many medicines. */
  detail_cnt?: number
  /** Minutes of a treatment. */
  service_min?: number
  /** 0: not treated yet. */
  service_status?: number
  store?: { logo_img?: string }
  /** One more line of its row. */
  attr?: string
}

/** The clinic's setting, kept whole. */
export interface ClinicSetting {
  goods_store?: { express_title_arr?: string | Record<string, string> }
}

/** The names of the ways of delivery, by `shipping_type`. */
export function expressTitles({ goods_store }: ClinicSetting): Record<string, string> {
  const titles = goods_store?.express_title_arr
  return (typeof titles === 'string' ? safeParseJSON<Record<string, string>>(titles) : titles) ?? {}
}

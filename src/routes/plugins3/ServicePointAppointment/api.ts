import type { GoodsLine } from '@/modules/records/types'
import type { FoundMember } from '@/utils/api/records/account'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

// --- members and their goods ---

/** Goods that are counted in groups ("组"), which service points hand out. */
export interface HeldGroups {
  order_no: string
  orderDetail?: GoodsLine
  /** Groups that the order holds. */
  num: number
  use_num: number
}

export interface GroupOrder extends HeldGroups {
  id: number
  /** The appointment that is still to come. */
  appointment_id?: number
}

/** When a service point is open. */
export interface OpeningTimes {
  /** 1 is Monday, 7 Sunday; each day where they are left out. */
  business_day?: number[]
  /** "09:00-12:00"; around the clock where they are left out. */
  business_hours?: string[]
}

export interface ServicePointRow extends OpeningTimes {
  id: number
  name: string
  logo?: string
  address?: string
  desc?: string
  /** The person in charge. */
  contact_name?: string
  user_id?: number
}

export interface AppointmentForm {
  order_id: number
  service_point_id: number
  /** "2027-01-05 09:30" */
  reserve_at: string
  remark: string
}

export interface AppointmentCode {
  id: number
  /** Left out once it was written off. */
  clerk_code?: string
  reserve_at: string
  remark?: string
  underwrite_at?: string
  servicePoint?: { name: string; address?: string }
  orderDetail?: GoodsLine
}

export interface AppointmentLogRow {
  id?: number
  reserve_at: string
  /** 0 until it is written off. */
  underwrite_user_id: number
  /** Who wrote it off. */
  underwriter?: { user_id: number; user?: { avatar_url?: string; nickname: string } }
  underwrite_at?: string
  /** Where it was written off. */
  servicePoint?: { name: string }
  reserve_num?: number
  /** Boxes that were left afterwards. */
  remaining_num?: number
}

// --- the staff of a service point ---

export interface ServicePointHome {
  name: string
  logo?: string
  header_image?: string
  address?: string
  desc?: string
  user?: { nickname: string; id: number; mobile?: string }
  /** Appointments that are still to come. */
  wait_num: number
  products: { total: number; in_stock: number; sold_out: number }
}

interface PointAppointment {
  id: number
  order_no: string
  user?: { id: number; nickname: string; avatar_url?: string }
  orderDetail?: GoodsLine
  reserve_at: string
  remark?: string
  underwrite_at?: string
}

/** What groups can be redeemed for. */
export interface PointProduct {
  id: number
  pic_url: string
  goods_name: string
  /** A second line under the goods' name. */
  name?: string
  /** Groups that the point has of it. */
  stock: number
  /** Groups that were handed out: by the whole point, or with one appointment. */
  use_num: number
}

export interface RedeemedOrder extends HeldGroups {
  /** Groups of all products at the point; 0 where it doesn't count them, and an order's own groups are the only bound. */
  product_num: number
  products: PointProduct[]
}

/** Appointments that are still to come, or those that were written off. */
interface AppointmentQuery extends PageQuery {
  status?: 0 | 1
}

// --- the stock that members hand on ---

interface StockCentre {
  user?: { id: number; nickname: string; avatar_url?: string }
  /** 1: they have a level, and may hand groups on. */
  is_service_user: number
  service_user?: { level?: { name: string } }
  stock_num?: number
  capital_amount?: Amount
}

interface StockRow {
  goods_id: number
  goods?: { cover_pic: string; goods_name: string }
  /** Groups. */
  num: number
  /** 1: the member may redeem them; 0: they are there to be handed on. */
  is_mine: number
}

export interface StockChange {
  /** The kind of change. */
  from_desc: string
  created_at: string | number
  goods_name: string
  num: number
  /** 1: added, 2: taken away. */
  direction: number
  /** Whom it concerns beside the member. */
  contributor?: { id: number; nickname: string; avatar_url?: string }
}

interface CapitalRecord {
  created_at: string | number
  /** From whom the money came. */
  sourceUser?: { id: number; nickname: string }
  goods_name?: string
  goods_num?: number
  desc: string
  order_no: string
  amount: Amount
}

interface StockPage extends PageList<StockRow> {
  totalData: number
  is_service_user: number
}

interface ChangesQuery extends PageQuery {
  /** Days, both included. */
  start_date?: string
  end_date?: string
  type?: number
}

/** All in the name of the member who is logged in: the staff of a service point are members, too. */
export const servicePointApi = coreApi('service-point-appointment/v1', {
  numbers: ['direction', 'sold_out', 'total', 'totalData'],
  orders: get<PageQuery, PageList<GroupOrder>>('order/list'),
  points: get<PageQuery & { keyword?: string }, PageList<ServicePointRow>>('service-point/list'),
  /** An order has one appointment at a time: another one takes its place. */
  // Another one moves the first.
  book: post<AppointmentForm, { id: number }>('appointment/save', { once: false }),
  appointment: getRecord<{ id: number }, AppointmentCode>('appointment/detail', { texts: ['num'] }),
  /** The member's own, or those of one order. */
  appointments: get<PageQuery & { order_id?: number }, PageList<AppointmentLogRow>>('appointment/list'),

  point: {
    home: get<{}, ServicePointHome>('clerk/index'),
    orders: get<AppointmentQuery, PageList<PointAppointment>>('clerk/appointment-list', { texts: ['num'] }),
    products: get<PageQuery & { in_stock?: 0 | 1 }, PageList<PointProduct>>('clerk/product-list'),
    log: get<AppointmentQuery, PageList<AppointmentLogRow>>('clerk/log'),
    /** What a code stands for. */
    order: get<{ clerk_code: string }, RedeemedOrder>('clerk/detail'),
    logOrder: get<{ id: number }, RedeemedOrder>('clerk/log-detail'),
    writeOff: post<{ clerk_code: string; products: { id: number; num: number }[] }, null>('clerk/submit'),
  },

  stock: {
    centre: get<{}, StockCentre>('stock/index'),
    list: get<PageQuery, StockPage>('stock/list'),
    goods: getRecord<{ goods_id: number }, StockRow['goods']>('stock/goods'),
    changeTypes: get<{}, { stockTypeList: { name: string; type: number }[] }>('stock/change-type'),
    changes: get<ChangesQuery, PageList<StockChange>>('stock/change-list'),
    /** Without a keyword those whom the member has brought to the mall. */
    searchUser: get<{ keyword: string }, FoundMember[]>('stock/search-user'),
    distribute: post<{ goods_id: number; user_id: number; num: number }, { distribution_content: string }>(
      'stock/distribute',
    ),
    capital: get<PageQuery & { month?: string }, PageList<CapitalRecord>>('stock/capital-list'),
  },
})

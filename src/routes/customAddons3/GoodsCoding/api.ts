import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'

/** Whether the codes of an order's products are known. */
export const EnterStatus = { open: 0, entered: 1 } as const

/** An order that has left, by the products that went into it. */
export interface CodingOrder {
  order_no: string
  /** `EnterStatus` */
  enter_status: number
  enter_status_text: string
  /** When its codes were entered. */
  created_at: Moment
  /** One for each parcel. */
  tracking_number: string[]
  goodsArr: { cover_pic: string; goods_name: string; goods_num: number; goods_attr_name: string }[]
  /** How many codes it has so far, and for how many products. */
  code_num: number
  goods_num: number
  order_info?: { receiver_name: string; mobile: string; region_name: string }
}

/** The fields that orders are searched by. */
export type CodingSearch = Partial<
  Record<'tracking_number' | 'order_no' | 'mobile' | 'receiver_name', string>
>

/** What stands behind a printed code. */
export interface ProductCodeInfo {
  product_code_id: number | string
  /** Empty until the product has left in an order. */
  enter_time: Moment
  order_no: string
  background_image: string
}

interface Codes {
  product_code_ids: string[]
}

/** Every product carries a code; whoever ships an order binds the codes of what goes into it. */
export const goodsCodingApi = addonApi('goods-coding/v1/default', {
  getOrderList: get<PageQuery & CodingSearch & { enter_status?: number }, PageList<CodingOrder>>(
    'order-list',
  ),
  /** Code 1: some are bound already, by their ids. */
  istoPostScan: post<Codes, Record<string, unknown> | null>('check-code'),
  toPostScan: post<Codes & { order_no: string }, null>('coding'),
  codingClear: get<{ order_no: string }, null>('coding-clear'),
  getCodingData: get<{ order_no: string }, unknown[] | null>('coding-data'),
  toSubmitScan: post<{ order_no: string }, null>('post-scan'),
  goodsCodeInfo: getRecord<{ product_code_id: string }, ProductCodeInfo>('info', {
    texts: ['product_code_id'],
  }),
})

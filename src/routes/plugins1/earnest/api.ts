import type { DiyPage } from '@/utils/api/records/decoration'
import type { GoodsRecord, SkuRecord } from '@/utils/api/records/goods'
import type {
  CreatedOrder,
  OrderAddressInfo,
  OrderPreview,
  SubmitRequest,
  Transaction,
} from '@/utils/api/records/checkout'
import type { OrderGoodsRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What an order is asked for now is its deposit; the rest follows in a window of the activity's. */
export interface PresalePreview extends OrderPreview {
  deposit_presale_active?: {
    /** "YYYY-MM-DD HH:mm:ss", or empty. */
    final_payment_start_at?: string
  } | null
}

export const PresaleStatus = { depositDue: 0, finalDue: 1, paid: 2, late: 3, closed: 4 } as const

/** The sale that an order was made in. */
export interface PresaleTerms {
  deposit_price: Amount
  final_payment_start_at: string
  /** In seconds since 1970. */
  final_payment_end_at: number
  /** 1: so many days after the last payment; 0: from a day on. */
  delivery_time_way: number
  /** 0: it is being prepared. */
  shipping_days: number
  send_goods_start_at?: string | null
}

interface DepositPeriod {
  presale_price: Amount
  /** Buyers, as the mall counts them. */
  virtual_payment_num: number
  deposit_start_at: string
  deposit_end_at: string
}

export interface PresaleGoods extends DepositPeriod {
  id: number
  cover_pic: string
  goods_name: string
}

/** The goods, whose `price` is what it costs outside of the sale, with how that of the sale is paid. */
export type PresaleDetail = Omit<GoodsRecord, 'attr'> & {
  /** Without a price of its own in the sale a specification has that of the goods. */
  attr: (SkuRecord & { presale_price?: Amount })[]
} & DepositPeriod &
  Omit<PresaleTerms, 'final_payment_end_at'> & {
    /** `SaleState`: deposits are taken while it runs. */
    status: number
  }

export interface PresaleOrder {
  id: number
  /** `PresaleStatus`. */
  order_status: number
  deposit_price: Amount
  deposit_presale_price: Amount
  /** Nothing once the mall has deleted the sale. */
  depositPresaleActive?: PresaleTerms | null
  /** What was bought, where the mall tells it. */
  detail?: Pick<OrderGoodsRecord, 'goods_name' | 'pic_url' | 'goods_attr_name' | 'num' | 'price'>[]
  /** `OrderStatus` of the goods, which counts once all is paid. */
  goods_status?: number
}

export interface PresaleOrderDetail extends PresaleOrder {
  order_no?: string
  created_at?: string
  remark?: string
  shipping_money?: Amount
  address?: Omit<OrderAddressInfo, 'id'> | null
}

export const earnestApi = coreApi('earnest/v1/default', {
  numbers: ['delivery_time_way'],
  index: get<{}, DiyPage>('index'),
  list: get<PageQuery & { status: number }, PageList<PresaleGoods>>('list'),
  goods: get<{ id: number }, PresaleDetail>('detail'),
  orders: get<PageQuery & { order_status?: number }, PageList<PresaleOrder>>('order-list'),
  order: get<{ id: number }, PresaleOrderDetail>('order-detail'),
  /** HTML. */
  notice: getRecord<{}, { content: string }>('notice'),
  order_cancel: post<{ id: number; order_status: number }, null>('order-cancel'),
  order_create: post<SubmitRequest, CreatedOrder>('order-create'),
  order_receipt: post<{ id: number }, null>('order-receipt'),
  orderpreview: post<SubmitRequest, PresalePreview>('orderpreview'),
  pay_final_payment: post<{ order_id: number }, { transaction: Transaction }>('pay-final-payment', {
    once: false,
  }),
  /** The trade of the deposit. */
  pay_presale_payment: post<{ order_id: number }, { out_trade_no: string }>('pay-presale-payment', {
    once: false,
  }),
})

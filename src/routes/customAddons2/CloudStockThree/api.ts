import type { Marketing, PickedGroup } from '@/editions/cloudStock/api'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { StockTrade } from '@/utils/api/records/cloudStock'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

interface CstHomeInfo {
  /** What the mall calls the account that pays freight. */
  fee_name: string
  my_fee_money_amount: Amount
  my_stock_goods_amount: number
}

/** Goods that a member has in the cloud. */
export interface CstStockItem {
  goods_id: number
  goods_name: string
  cover_pic: string
  num: number
  /** 1: can be exchanged for other goods. */
  is_allow_change?: number
}

interface CstStockChange {
  /** Absent once the mall has taken them out. */
  goods_name?: string
  changes_type: string
  changes_dir: number
  num: number
  order_no: string
  created_at: Moment
}

interface CstFreightChange {
  changes_text?: string
  changes_type: string
  fee_money: Amount
  order_no: string
  created_at: Moment
}

interface CstCartItem {
  goods_id: number
  goods_name: string
  cover_pic: string
  stock_num: number
  /** To be sent out. */
  num: number
  is_sel: number
}

interface CstPickPreview extends Marketing {
  group_order_goods?: PickedGroup[]
  /** What the freight account pays. */
  deduct_shipping_money?: Amount
  total_pay_money: Amount
}

/** What is taken out of the cart carries no goods. */
interface PickUpRequest {
  /** 0: none. */
  addr_id: number
  goods_id?: number
  number?: number
}

export const SendStatus = {
  toShip: 0,
  shipped: 1,
  completed: 2,
  unpaid: 3,
  cancelled: 4,
  partlyShipped: 5,
} as const

export interface CstPickOrder {
  id: number
  order_no: string
  send_status: number
  details?: { goods?: { cover_pic: string; goods_name: string }; num: number }[]
  /** Absent where it goes to none. */
  address?: string
  name?: string
  mobile?: string
  created_at: Moment
  remark?: string
  seller_remark?: string
}

interface CstPickOrders extends PageList<CstPickOrder> {
  /** 0: addresses can be changed. */
  hide_addr_btn: number
  /** 1: orders can't be cancelled. */
  hide_cancel_btn: number
}

/** Goods that a member may have in place of their own, for an extra price per piece. */
interface ExchangeGoods {
  id: number
  cover_pic: string
  goods_name: string
  num: number
  price: Amount
}

interface ExchangeOffer {
  goods?: Pick<CstStockItem, 'cover_pic' | 'goods_name' | 'num'>
  list?: ExchangeGoods[]
}

export interface ExchangeOrder {
  trade_no: string
  trade_id: number
  order_ids: number[]
}

interface ChangedGoods {
  goods_name?: string
  num?: number
}

interface CstChangeRecord {
  goods?: ChangedGoods
  change_list?: (ChangedGoods & { id: number })[]
  pay_money?: Amount
  created_at: Moment
}

/** Both ends of a range of days, with a comma between them; empty for all days. */
interface DatedQuery extends PageQuery {
  date: string
}

const loud = { showLoading: true }

/** Members keep goods that are theirs in the mall's warehouse, until they have them sent or exchange them. */
export const cloudStockThreeApi = coreApi('cloud-stock-three/v1', {
  numbers: ['changes_dir', 'my_stock_goods_amount'],
  texts: ['changes_type'],
  home: get<{}, CstHomeInfo>('index/index'),
  freightChanges: get<
    DatedQuery & { record_type: '' | 'add' | 'sub' },
    { detail_list: PageList<CstFreightChange> }
  >('index/money-detail'),
  products: get<PageQuery, { list: PageList<Pick<CstStockItem, 'goods_name' | 'cover_pic'>> }>(
    'cst-goods/stock-list',
  ),

  stock: get<PageQuery, { all_stock: number; list: PageList<CstStockItem> }>('cst-goods/list'),
  stockChanges: get<
    DatedQuery & { type: 'all' | 'add' | 'sub'; keyword: string },
    { detail_list: PageList<CstStockChange>; stock_change_type_map?: Record<string, string> }
  >('cst-goods/stock-detail'),

  cart: get<{}, { list?: CstCartItem[] } | null>('cst-cart/cart-list'),
  setCart: post<{ list: { goods_id: number; num: number }[] }, null>('cst-cart/set-cart', loud),
  previewPickUp: post<PickUpRequest, CstPickPreview>('cst-goods/preview', loud),
  pickUp: post<PickUpRequest & { remark: string }, StockTrade>('cst-goods/pick-offline', loud),

  orders: get<PageQuery & { status: string }, CstPickOrders>('cst-orders/list', { texts: ['status'] }),
  cancelOrder: post<{ id: number }, null>('cst-orders/cancel-order', loud),
  confirm: post<{ order_id: number }, null>('cst-orders/confirm', loud),
  /** A fresh trade for the freight of an order. */
  payAgain: post<{ order_id: number }, StockTrade>('cst-goods/re-pay', { ...loud, once: false }),
  editRemark: post<{ id: number; remark: string }, null>('cst-orders/edit-remark', loud),

  exchangeOffer: getRecord<{ goods_id: number }, ExchangeOffer>('cst-goods/change-detail'),
  exchange: post<{ goods_id: number; list: { goods_id: number; num: number }[] }, ExchangeOrder>(
    'cst-goods/create-order',
    loud,
  ),
  cancelExchange: post<{ id: number[] }, null>('cst-orders/cancel-change-order', { ...loud, once: true }),
  exchanges: get<DatedQuery, PageList<CstChangeRecord>>('cst-orders/change-list'),
})

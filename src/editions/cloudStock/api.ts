import { addonCalls } from '@/utils/api/addons'
import type { ReductionRule, StockOrder, StockRow } from '@/utils/api/records/cloudStock'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** A button or figure of the goods rows, as the mall has set it up. */
interface StockEntry {
  code: string
  name: string
  is_show?: number
}

export interface StockSettings extends ReductionRule {
  /** 1: goods of different kinds have a tab each. */
  is_show_cloud_stock_partition?: number
  is_hide_batch_fill?: number
  is_hide_batch_offline?: number
  my_cloud_stock?: StockEntry[]
  my_cloud_stock_goods_btn?: StockEntry[]
  /** HTML that an agent agrees to before giving stock to somebody. */
  agreement_content?: string
  /** What members have paid for the agent's goods: settled and still there, to be settled, and withdrawn. */
  cloud_warehouse_price?: Amount
  cloud_warehouse_frozen_price?: Amount
  cloud_warehouse_withdraw_price?: Amount
}

/** The price of a piece when so many are bought, both ends included. */
export interface PriceRange {
  start_num?: number | ''
  end_num: number
  price: Amount
}

/** Goods as they are bought for the cloud and given away. */
export interface StockGoods
  extends
    Pick<StockRow, 'goods_id' | 'goods_name' | 'cover_pic' | 'replenish_price' | 'profit' | 'min_replenish'>,
    ReductionRule {
  /** 1: the price depends on the quantity. */
  is_take_by_range?: number
  replenish_price_list?: PriceRange[]
  /** 0: no more than `pick_number_limit` at once. */
  is_allow_fill?: number
  pick_number_limit?: number
  give_text?: string
  /** 1: who gets stock may be chosen among the agents below. */
  config?: { is_allow_select_user_allocation?: number } | null
}

interface StockCart {
  /** Absent while nothing lies in it. */
  cart_list?: { goods_id: number; num: number }[]
}

export interface PickUpLimit {
  /** 1: counted by weight, else in pieces. */
  unit?: number
  is_enable_order_num_limit?: number
  limit_num?: Amount
  unit_text?: string
}

export interface Marketing {
  /** Absent where nothing is charged. */
  marketing?: { deduct?: { shipping_fee?: { money: Amount } } } | null
}

export interface PickedLine {
  pic_url: string
  goods_name: string
  goods_price: Amount
  num: number
  /** Its place among the lines. */
  sort?: Amount | null
}

interface PickedGoods {
  goods_details?: PickedLine[] | null
}

export interface PickedGroup {
  /** By goods id, or one after the other. */
  goods?: Record<string, PickedGoods> | PickedGoods[]
}

export interface PickUpPreview extends Marketing {
  group_order_goods?: PickedGroup[]
  /** May begin with the currency's sign. */
  total_pay_money: Amount
  pay_money: Amount
}

export interface FillPreview extends Marketing, ReductionRule {
  goods_list?: { goods_info?: { cover_pic: string; goods_name: string; price: Amount }; num: number }[]
  total_amount?: { replenish_price: Amount }
  /** What is to be paid, with all that is charged beside the goods. */
  total_pay_money?: Amount
}

interface ReplenishedGoods {
  cover_pic: string
  goods_name: string
  price: Amount
}

/** What was bought by one payment, and what a random reduction has taken off it. */
export interface SingleReplenishment extends ReplenishedGoods {
  num: number
  order_no: string
  created_at: Moment
  pay_time: Moment
  order_money: Amount
  rand_fee: Amount
  pay_fee: Amount
}

export interface BatchReplenishment {
  list: { goods?: ReplenishedGoods; num: number; order_no: string; created_at_text: string }[]
  trade: { pay_time_text: string; total_fee: Amount; rand_fee: Amount; pay_fee: Amount }
}

/** How many people an agent may still raise to a level. */
export interface LevelQuota {
  id?: number
  name: string
  num: number
  /** 1: can be given now. */
  is_use: number
}

/** Agents keep the goods that they sell in the mall's warehouse: they buy them there, pass them on and have them sent. */
export const cloudStockApi = {
  ...addonCalls.cloud_stock,
  ...coreApi('cloud-stock/v1', {
    numbers: ['min_replenish', 'month_quota', 'unit'],
    texts: ['limit_num'],
    settings: get<{}, StockSettings>('index/index'),
    goods: getRecord<{ goods_id: number }, StockGoods>('cs-goods/detail'),

    fillCart: get<{}, StockCart & { replenish_price: Amount }>('cs-fill-cart/cart-info'),
    setFillCart: post<{ goods_id: number; num: number }, null>('cs-fill-cart/set-cart', {
      showLoading: true,
    }),
    previewFill: post<StockOrder, FillPreview>('cs-orders/batch-fill-preview', { showLoading: true }),
    replenishment: getRecord<{ trade_id: number }, SingleReplenishment>('cs-orders/replenish-detail'),
    batchReplenishment: getRecord<{ batch_order_id: number }, BatchReplenishment>(
      'cs-orders/batch-fill-detail',
    ),

    pickUpCart: get<{}, StockCart & { cart_count?: PickUpLimit }>('cs-agent-cart/cart-info'),
    setPickUpCart: post<{ goods_id: number; num: number }, null>('cs-agent-cart/set-cart', {
      showLoading: true,
    }),
    previewPickUp: post<StockOrder, PickUpPreview>('cs-goods/preview', { showLoading: true }),
    cancelPickUp: post<{ id: number }, null>('cs-orders/cancel-agent-order', { showLoading: true }),
    /** A fresh trade for the freight of an order. */
    payAgain: post<{ order_id: number }, { trade_no: string; trade_id?: number }>('cs-goods/re-pay', {
      showLoading: true,
      once: false,
    }),
    editRemark: post<{ id: number; remark: string }, null>('cs-orders/edit-remark', { showLoading: true }),

    levelQuota: get<{}, { list?: LevelQuota[] }>('agent-user/level-quota'),
    /** Takes one of the person's places at the level, which is known by its name where it has no id. */
    setIdentity: post<{ user_id: number; level_name: string; level_id?: number }, null>(
      'agent-user/set-identity',
      {
        showLoading: true,
        once: true,
      },
    ),
  }),
}

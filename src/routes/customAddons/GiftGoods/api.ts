import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** A goods that is a gift, or that gifts come with: servers name the number of gifts in two places. */
export interface GiftGoodsRow extends GoodsRow {
  gift_num?: number
  ProductGift?: { gift_num: number }
  /** The member price counts, not the price before. */
  member_price_is_show?: boolean | number
}

interface Period extends PageQuery {
  /** "2027-01-05", or empty. */
  startDate: string
  endDate: string
}

/** What somebody has earned with an order that a gift has led to. */
interface GiftIncome {
  rewardUser?: { nickname?: string }
  order_no: string
  gift?: { goods_name: string }
  created_at: Moment
  income_money?: Amount
  profit_type: string
}

export interface GiftIncomes extends PageList<GiftIncome> {
  total_profit: Amount
  total_unsettled: Amount
  total_settled: Amount
}

/** A goods that somebody has to give away. */
interface OwnedGift {
  gift_goods_id: number
  /** Missing once the mall has deleted it. */
  goods?: { cover_pic: string; goods_name: string }
  gift_num: number
  /** Given away so far. */
  already_count: number
}

export interface OwnedGifts extends PageList<OwnedGift> {
  total_count: number
  already_count: number
  remain_count: number
}

export const productGiftApi = coreApi('product-gift/v1', {
  numbers: ['member_price_is_show'],
  texts: ['profit_type'],
  /** What comes with a goods. */
  gifts: get<{ goods_id: number | string }, GiftGoodsRow[]>('default/get-gift-goods-list'),
  incomes: get<Period & { is_settled: number }, GiftIncomes>('profit-statics/profit-list'),
  owned: get<Period, OwnedGifts>('profit-statics/gift-list'),
})

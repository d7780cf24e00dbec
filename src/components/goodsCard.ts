import type { GoodsRow } from '@/utils/api/records/goods'
import { dollarsSymbol, moneyText, type Amount } from '@/utils/values/money'

/**
 * "row": one below the other; "wide": so too, with a picture as wide as the card; "grid": two in a row;
 * "scroll": one row that goes on sideways.
 */
export type GoodsLayout = 'row' | 'wide' | 'grid' | 'scroll'

/** A line in a colour that the mall has chosen. */
export interface ColouredLine {
  text: string
  color?: string
}

/** What a card shows of a goods, whatever kind of sale it is in. */
export interface GoodsCard {
  picture?: string
  title?: string
  subtitle?: string
  price?: Amount
  /** Stands before the price: "预售价". */
  priceLabel?: string
  /** Stands after the price: "起". */
  priceNote?: string
  /** When not the mall's own currency. */
  symbol?: string
  /** "12" in place of "12.00". */
  hidesZeroCents?: boolean
  titleColor?: string
  priceColor?: string
  /** Struck through. */
  listPrice?: Amount
  /** Small lines between title and price: "3人团", "已售120件". */
  notes?: readonly (string | undefined | ColouredLine)[]
  /** What stands out among them: "最高赚￥12.00". */
  gain?: string
  /** Covers the picture; the card still opens. */
  isSoldOut?: boolean
  /** At the picture's upper corner: "热卖". */
  badge?: string
  /** Something to be watched: its picture has a mark that says so. */
  isFilm?: boolean
  /** Over the picture's lower edge: "活动时间：…". */
  caption?: string
}

/** The usual card. */
export function goodsCard(goods: GoodsRow): GoodsCard {
  const { cover_pic, goods_name, subtitle, price, original_price, sales_num, is_show_sales = true } = goods
  const { max_income, status, stock, store_id } = goods
  return {
    picture: cover_pic,
    title: goods_name,
    subtitle,
    price,
    symbol: store_id ? dollarsSymbol('store') : undefined,
    // A list price says something only when it is above the price.
    listPrice: Number(original_price) > Number(price) ? original_price : undefined,
    notes: is_show_sales && sales_num > 0 ? [`已售${sales_num}件`] : [],
    gain: Number(max_income) > 0 ? `最高赚${moneyText(max_income)}` : undefined,
    isSoldOut: status === 0 || stock === 0,
  }
}

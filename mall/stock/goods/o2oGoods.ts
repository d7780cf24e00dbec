/*
 * Keeps the goods as short tuples and maps each one to a full `Product`, giving them all the same
 * two-sentence story.
 */
import type { ShapeName, ToneName } from '../pictures/names'
import type { Product } from './products'

/**
 * The labels only tell a reader what each position holds. The first three are all strings, so
 * swapping two of them still compiles.
 */
type Row = [
  name: string,
  subtitle: string,
  category: string,
  shape: ShapeName,
  tone: ToneName,
  price: number,
  sold: number,
]

/**
 * Without this annotation the rows would be inferred as mixed arrays, and the destructuring below
 * would lose its types.
 */
const rows: Row[] = [
  ['阳山水蜜桃 6 只装', '树上熟，当天到店', '礼盒', 'fruit', 'rose', 68, 920],
  ['赣南脐橙 5 斤', '现摘现发，皮薄多汁', '礼盒', 'fruit', 'amber', 39.9, 1350],
  ['五常大米 5kg', '当季新米，真空包装', '大米', 'rice', 'cream', 79, 688],
  ['手工挂面 1kg', '石磨面粉，日晒风干', '面条', 'noodles', 'sand', 18.8, 460],
  ['低温压榨山茶油', '一级初榨，凉拌热炒', '食用油', 'oil', 'lemon', 98, 312],
  ['百花蜂蜜 500g', '深山土蜂，一年一取', '蜂蜜果酱', 'honey', 'amber', 58, 540],
  ['每日坚果 30 包', '六种果仁，不加盐糖', '坚果', 'pouch', 'walnut', 89, 1120],
  ['茉莉花茶 店内现拼', '七窨一提，到店可试饮', '花草茶', 'tin', 'jade', 46, 276],
]

/** Fresh from the O2O stores, which sell them by themselves. Their numbers begin at `firstO2oGoods`. */
export const o2oGoods = rows.map(([name, subtitle, category, shape, tone, price, sold]): Product => ({
  name,
  subtitle,
  category,
  shape,
  tone,
  price,
  sold,
  story: ['门店当日备货，下单后两小时内可自提。', '门店附近可送货上门，也可快递到家。'],
}))
export const firstO2oGoods = 911

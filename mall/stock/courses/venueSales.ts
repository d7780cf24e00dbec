/*
 * Adds up orders into sales figures and ranks the goods in them by what they brought in. Both
 * functions calculate with plain numbers and leave priceText to the returned object, since its
 * result is for display and not for further sums.
 */
import { priceText } from '../../engine/format'
import type { Order } from '../orders/orders'

/** In per cent of what was paid. */
const commission = 8
/**
 * Rounded for each order, so the summed commission can differ from 8 per cent of the total: two
 * orders of 106 give 8 + 8 = 16, while 212 at once would give 17.
 */
export const commissionOf = ({ price }: Order) => Math.round((price.total * commission) / 100)
export const countOf = ({ price }: Order) => price.lines.reduce((sum, { count }) => sum + count, 0)

/** What was sold at venues, all in all. */
export function salesFigures(sold: readonly Order[]) {
  const sum = (valueOf: (order: Order) => number) => sold.reduce((total, order) => total + valueOf(order), 0)
  return {
    order_num: sold.length,
    goods_num: sum(countOf),
    total_performance: priceText(sum(({ price }) => price.total)),
    total_commission: priceText(sum(commissionOf)),
  }
}

/** By what it has brought in. */
export function rankGoods(sold: readonly Order[], keyword = '') {
  // The empty default keyword is part of every name, so without one all lines count.
  const lines = sold.flatMap(({ price }) => price.lines).filter(({ name }) => name.includes(keyword))
  // Goods are grouped by name alone: lines that share a name share a row, whatever their price.
  const rows = [...new Set(lines.map(({ name }) => name))].map((goods_name) => {
    const same = lines.filter(({ name }) => name === goods_name)
    const cents = same.reduce((sum, { count, price }) => sum + count * price, 0)
    return { goods_name, goods_num: same.reduce((sum, { count }) => sum + count, 0), cents }
  })
  return rows
    .sort((one, other) => other.cents - one.cents)
    .map(({ cents, ...row }) => ({ ...row, pay_money: priceText(cents) }))
}

import type { CartGroup, CartItem } from '@/utils/api/records/cart'
import { exactAdd, exactPriceMultiply } from '@/utils/values/exact'
import { exactToFixed } from '@/utils/values/money'

export type LineKey = string

/** One specification lies in a cart once, in a stores' cart once for each store. */
export function keyOf({ store_id = 0, attr_id }: CartItem): LineKey {
  return `${store_id}-${attr_id}`
}

export function isForSale({ is_on_sale }: CartItem) {
  return is_on_sale === 1
}

export function isChoosable({ disabled }: CartItem) {
  return Number(disabled) !== 1
}

/** The cart's lines by shop, and what can't be bought any more. */
export function sortLines(groups: readonly CartGroup[]) {
  const shops = groups.map((group) => ({
    name: group.mch_name || group.store_name,
    logo: group.mch_pic || group.logo_img,
    lines: (group.list ?? []).filter(isForSale),
  }))
  return {
    shops: shops.filter(({ lines }) => lines.length),
    gone: groups.flatMap(({ list }) => list ?? []).filter((line) => !isForSale(line)),
  }
}

export function totalOf(lines: readonly { price: string; num: number }[]) {
  return exactToFixed(lines.reduce((sum, { price, num }) => exactAdd(sum, exactPriceMultiply(price, num)), 0))
}

export function withCount(groups: readonly CartGroup[], key: LineKey, num: number): CartGroup[] {
  return groups.map((group) => ({
    ...group,
    list: group.list.map((line) => (keyOf(line) === key ? { ...line, num } : line)),
  }))
}

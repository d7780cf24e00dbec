import type { Amount } from '@/utils/values/money'
import type { Sale } from '@/modules/goods/sale'
import type { GroupBuyEdition, GroupGoods } from './api'

/** Nothing where no specification has a price for groups. */
export function lowestGroupPrice(specs: readonly { group_buy_price?: Amount }[]) {
  const prices = specs.flatMap(({ group_buy_price }) => (group_buy_price ? Number(group_buy_price) : []))
  return prices.length ? Math.min(...prices) : undefined
}

/** The goods as its pages show it: at the lowest price for groups, beside what it costs alone. */
export function pricedForGroups<Goods extends GroupGoods>(goods: Goods, { asksForInviter }: GroupBuyEdition) {
  const { attr, price, is_bind_popups } = goods
  return {
    ...goods,
    price: lowestGroupPrice(attr) ?? price,
    original_price: price,
    is_bind_popups: asksForInviter ? is_bind_popups : 0,
  }
}

interface Entry {
  name: string
  price?: Amount
  /** What has to be confirmed before the order. */
  question?: string
  active_id: number
  /** The group to join; a new one is opened without. */
  open_group_id?: number
}

/** Buying as a member of a group. */
export function groupSale({ key }: GroupBuyEdition, { active_id, open_group_id, ...button }: Entry): Sale {
  return {
    ...button,
    key,
    priceName: 'group_buy_price',
    order: { active_id, ...(open_group_id && { open_group_id }) },
  }
}

/*
 * Turns stored cart lines into what the cart pages receive. A line holds just ids and a count, so
 * names, prices and stock are looked up in the catalogue on each call. storeGroups sends the lines
 * of each store through cartItem and drops stores with none; a missing, zero or non-numeric asked
 * means all stores.
 */
import type { CartItem } from '@/utils/api/records/cart'
import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { catalogue } from '../goods/goods'
import type { CartLine } from './orderParts'

/**
 * The price is for one piece, whatever the count. Goods off sale stay in the list, marked 0.
 */
export function cartItem({ goodsId, attrId, count }: CartLine, visit: Visit): CartItem {
  const goods = visit.of(catalogue).find(goodsId)
  const sku = visit.of(catalogue).sku(goodsId, attrId)
  return {
    goods_id: goodsId,
    attr_id: attrId,
    goods_name: goods.name,
    cover_pic: sku.picture,
    attr: sku.label,
    price: priceText(sku.price),
    num: count,
    stock: sku.stock,
    is_on_sale: goods.state === 'off sale' ? 0 : 1,
  }
}

/** What lies in a cart that keeps the goods of several stores apart, of one of them or of all. */
export const storeGroups = (
  held: readonly CartLine[],
  stores: readonly { id: number; name: string }[],
  asked: number | string | undefined,
  visit: Visit,
) =>
  stores
    .filter(({ id }) => !Number(asked) || id === Number(asked))
    .map(({ id, name }) => ({
      store_id: id,
      store_name: name,
      logo_img: `/static/store/${id}.svg`,
      list: held
        .filter(({ storeId }) => storeId === id)
        .map((line) => ({ ...cartItem(line, visit), store_id: id })),
    }))
    .filter(({ list }) => list.length)

/*
 * Joins the add-on's wines and boxes to the mall's goods and keeps the wine and box that each
 * member has saved. The add-on numbers its products from 1 within a shelf, while the mall uses
 * goods ids, and allOf pairs the two. Lookups by add-on id go through keptIn; a saved choice holds
 * mall ids and is resolved by savedLine. Saved choices live in the configs slice, keyed by user
 * id.
 */
import type { UserCustomConfig, WineChoice, WineGoods, WineSpecs } from '@/routes/customAddons4/CustomPro/api'
import { refuse, slice, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { catalogue, type Goods, type Sku } from '../../../stock/goods/goods'
import { goodsRecord } from '../../../stock/goods/goodsReplies'
import { boxes, firstBox, firstWine, wines, type Bottled } from '../../../stock/goods/wines'
import { demoPeople } from '../../../stock/people/people'

/**
 * The goods ids of a shelf run on from firstGoods in the order of its products, so neither can be
 * reordered alone.
 */
const shelves = {
  wine: { products: wines, firstGoods: firstWine },
  box: { products: boxes, firstGoods: firstBox },
}
type Shelf = keyof typeof shelves

/** A wine or a box, which add-on and mall know by numbers of their own. */
export interface Kept extends Pick<Bottled, 'kind' | 'smell'> {
  id: number
  goods: Goods
}

export function allOf(shelf: Shelf, visit: Visit): Kept[] {
  // The position gives both numbers: the third box has add-on id 3 and goods id firstBox + 2.
  const { products, firstGoods } = shelves[shelf]
  return products.map(({ kind, smell }, index) => ({
    id: index + 1,
    goods: visit.of(catalogue).find(firstGoods + index),
    kind,
    smell,
  }))
}

/**
 * Number() lets an id arrive as text. Callers use the result unchecked and rely on refuse not
 * returning.
 */
export const keptIn = (shelf: Shelf, id: number | string, visit: Visit) =>
  allOf(shelf, visit).find((one) => one.id === Number(id)) ?? refuse('商品不存在')

/** Millilitres of one bottle. */
export const sizeOf = ({ label }: Sku) => Number.parseInt(label)

export function wineGoods(goods: Goods, visit: Visit): WineGoods {
  const { id, goods_name, cover_pic, price, bannar_pic, detail } = goodsRecord(goods, visit)
  return { id, goods_name, cover_pic, price, bannar_pic, detail }
}

export function specsOf({ groups, skus }: Goods): WineSpecs {
  return {
    attr_groups: JSON.stringify(groups),
    attr: skus.map((sku) => ({
      id: sku.id,
      sign_id: sku.signId,
      attr_value: sizeOf(sku),
      price: priceText(sku.price),
      stock: sku.stock,
    })),
  }
}

/** What each member's next order is made of. */
const configs = slice(
  () =>
    new Map<number, UserCustomConfig>([
      [
        demoPeople.shopper.user_id,
        {
          wine_config: { goods_id: firstWine, attr_id: firstWine * 100 + 1, num: 2, attrValue: 1000 },
          wine_box_config: {
            goods_id: firstBox,
            attr_id: firstBox * 100 + 1,
            num: 2,
            attrValue: 1000,
            preview_pic: {
              wine_view: '/static/addons/CustomPro/joy.svg',
              box_view: '/static/addons/CustomPro/crane.svg',
              overview: '/static/addons/CustomPro/scene.svg',
            },
          },
        },
      ],
    ]),
)

/**
 * Two empty halves stand in for a member who has saved nothing, so callers can destructure without
 * a check and savedLine finds no match.
 */
export const configOf = (visit: Visit): UserCustomConfig =>
  visit.of(configs).get(visit.user.user_id) ?? { wine_config: {}, wine_box_config: {} }

/** Takes the place of all that was saved. */
export function saveConfig(config: UserCustomConfig, visit: Visit) {
  // Nothing is merged: a config sent with one half loses the other.
  visit.of(configs).set(visit.user.user_id, config)
  return null
}

/** What somebody has saved of a wine or a box, as it is bought; nothing where none was chosen. */
export function savedLine(shelf: Shelf, { goods_id, attr_id, num }: Partial<WineChoice>, visit: Visit) {
  // Matches the mall's goods id, not the add-on's number. The attr_id must then belong to those
  // same goods, or there is no line.
  const one = allOf(shelf, visit).find(({ goods }) => goods.id === goods_id)
  const sku = one?.goods.skus.find(({ id }) => id === attr_id)
  // A count of 0 or none is taken as 1.
  return one && sku && { one, sku, count: num || 1 }
}
export type SavedLine = NonNullable<ReturnType<typeof savedLine>>

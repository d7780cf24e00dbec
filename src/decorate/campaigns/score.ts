/*
 * Builds the card and page address of goods that are paid for in points. Chosen fields with a
 * place of their own on the card go there; the other chosen ones become notes of name and value.
 */
import type { GoodsCard } from '@/components/goodsCard'
import type { ScoreGoods } from '@/utils/api/records/scoreMall'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'

/** A field of the goods that the mall shows, in its colour. */
interface ShownField {
  field: keyof ScoreGoods
  name?: string
  color?: string
}

/**
 * Serves twice: as the choice when none is given, and as the source of drawnFields.
 */
const usualFields: readonly ShownField[] = [
  { field: 'goods_name', color: '#333333' },
  { field: 'price', color: 'rgb(210, 72, 72)' },
  { field: 'original_price' },
]
/**
 * These have their own place on the card, so the notes skip them.
 */
const drawnFields = usualFields.map(({ field }) => field)

/** It costs what it takes in points, whichever fields the mall has chosen. */
export function scoreCard(goods: ScoreGoods, showContent = usualFields): GoodsCard {
  // Undefined for a field that isn't chosen, which empties its place on the card.
  const shown = (wanted: ShownField['field']) => showContent.find(({ field }) => field === wanted)
  // Compared as numbers, since as text '100' would come before '99'.
  const isReduced = Number(goods.original_price) > Number(goods.price)
  return {
    picture: goods.cover_pic,
    title: shown('goods_name') && goods.goods_name,
    titleColor: shown('goods_name')?.color,
    notes: showContent
      .filter(({ field }) => !drawnFields.includes(field) && goods[field] !== undefined)
      .map(({ field, name = '', color }) => ({ text: `${name} ${goods[field]}`, color })),
    price: goods.exchange_price ?? (shown('price') && goods.price),
    priceColor: shown('price')?.color,
    // Money isn't taken off points.
    listPrice:
      shown('original_price') && isReduced && !goods.exchange_price ? goods.original_price : undefined,
    isSoldOut: goods.status === 0 || goods.stock === 0,
  }
}

export const scoreGoodsPage = ({ id }: Pick<ScoreGoods, 'id'>) =>
  mallGoodsPage(id, { marketing_type: 'ScoreMall' })

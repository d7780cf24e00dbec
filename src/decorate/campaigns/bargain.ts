/*
 * Maps a bargain goods to a card: pickedCard fills it first, then min_price replaces the price and
 * the ordinary price moves into a note.
 */
import type { GoodsCard } from '@/components/goodsCard'
import { moneyText, type Amount } from '@/utils/values/money'
import { pickedCard, type PickedGoods } from '../picked'

/** A goods whose price friends can cut. */
export interface BargainGoods extends PickedGoods {
  min_price?: Amount
}

export function bargainCard(goods: BargainGoods): GoodsCard {
  return {
    ...pickedCard(goods),
    notes: [`原价${moneyText(goods.price)}`],
    priceLabel: '最低',
    price: goods.min_price,
  }
}

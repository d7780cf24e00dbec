/*
 * Turns a group buy goods into a card whose note, caption and wording of the saving depend on the
 * look that the caller passes in.
 */
import type { GoodsCard } from '@/components/goodsCard'
import type { Moment } from '@/utils/values/dates'
import { moneyText, type Amount } from '@/utils/values/money'
import { firstGiven, pickedCard, type PickedGoods } from '../picked'
import { CampaignLook, periodText } from './look'

export interface GroupBuyGoods extends PickedGoods {
  /** People in a group. */
  group_size?: number
  /** Pieces sold in groups so far. */
  total_num?: number
  /** What one saves. */
  sheng?: Amount
  /** Links that were picked like other goods have only their price. */
  group_buy_price?: Amount
  start_at?: Moment
  end_at?: Moment
}

/**
 * Empty when the size is missing or 0; a size of 3 gives 3人团.
 */
export const groupText = ({ group_size }: GroupBuyGoods, word = '人团') =>
  group_size ? `${group_size}${word}` : ''

export function groupBuyCard(goods: GroupBuyGoods, look: CampaignLook): GoodsCard {
  const { total_num = 0, sheng, group_buy_price, price, start_at, end_at } = goods
  const period = periodText(start_at, end_at)
  // All three texts are made and the look picks one; in the grid the period moves to the caption
  // instead.
  const notes = {
    [CampaignLook.rows]: `${groupText(goods)} 已拼${total_num}件`,
    [CampaignLook.strip]: period,
    [CampaignLook.grid]: groupText(goods),
  }
  // The ordinary price is struck as listPrice only beside a group price: 8 and 10 show 8 with 10
  // as list price, 10 alone shows just 10.
  return {
    ...pickedCard(goods),
    price: firstGiven(group_buy_price, price),
    listPrice: firstGiven(group_buy_price) && price,
    notes: [notes[look]],
    gain:
      Number(sheng) > 0 ? `${look === CampaignLook.grid ? '省' : '节省了'}${moneyText(sheng)}` : undefined,
    caption: look === CampaignLook.grid ? period : undefined,
  }
}

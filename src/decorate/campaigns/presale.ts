/*
 * Builds the card of a presale goods from the goods and the block's settings. The settings decide
 * which lines appear and in what colour; the look decides whether the first note tells the buyers
 * or the deposit period.
 */
import type { GoodsCard } from '@/components/goodsCard'
import type { Moment } from '@/utils/values/dates'
import { moneyText, type Amount } from '@/utils/values/money'
import { pickedCard, type PickedGoods } from '../picked'
import { CampaignLook, lookOf, periodText, type CampaignData } from './look'

export interface PresaleGoods extends PickedGoods {
  presale_price?: Amount
  /** Buyers, as the mall counts them. */
  virtual_payment_num?: number
  deposit_start_at?: Moment
  deposit_end_at?: Moment
}

/**
 * The numbers are the labels used in showContent, so they must stay in step with the saved
 * settings.
 */
const Line = { name: 1, price: 3, presalePrice: 4, buyers: 5 } as const

export interface PresaleData extends CampaignData<PresaleGoods> {
  /** The lines that the mall shows, each in its colour; all of them when absent. */
  showContent?: { label: number; color?: string }[]
  isShowHot?: boolean
  hotName?: string
  btnText?: string
  btnStyle?: { isshow?: number }
}

export const buyersText = ({ virtual_payment_num = 0 }: PresaleGoods) => `${virtual_payment_num}人付款`

export function presaleCard(goods: PresaleGoods, data: PresaleData): GoodsCard {
  const { showContent, isShowHot, hotName } = data
  const card = pickedCard(goods)
  // Without showContent the list holds just the line asked for, so it is always found, without
  // colour. An empty list is not absent: it hides every line looked up here.
  const shown = (line: number) =>
    (showContent ?? [{ label: line, color: undefined }]).find(({ label }) => label === line)
  // Gives a list of one note or none, so that spreading it leaves no gap among the notes.
  const note = (line: number, text: string) => {
    const found = shown(line)
    return found ? [{ text, color: found.color }] : []
  }
  // In the strip look the period replaces the buyers whether or not label 5 is chosen.
  return {
    ...card,
    title: shown(Line.name) && card.title,
    titleColor: shown(Line.name)?.color,
    badge: isShowHot ? hotName : undefined,
    notes: [
      ...(lookOf(data) === CampaignLook.strip
        ? [periodText(goods.deposit_start_at, goods.deposit_end_at)]
        : note(Line.buyers, buyersText(goods))),
      ...note(Line.price, `商品售价${moneyText(goods.price)}`),
    ],
    priceLabel: '商品预售价',
    price: shown(Line.presalePrice) && goods.presale_price,
    priceColor: shown(Line.presalePrice)?.color,
  }
}

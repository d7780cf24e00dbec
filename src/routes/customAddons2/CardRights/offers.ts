import type { GoodsCard } from '@/components/goodsCard'
import { openPage } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { moneyText, type Amount } from '@/utils/values/money'
import type { CardServiceRecord, MainCardRecord } from './records'

/** Which of the two things that a merchant sells. */
export const OfferType = { card: '1', service: '2' } as const
export type OfferType = (typeof OfferType)[keyof typeof OfferType]
export type Offer = MainCardRecord | CardServiceRecord

/** The add-on's prices are in yuan, whatever the mall's currency. */
export const yuan = '¥'
export const yuanText = (amount: Amount = 0) => moneyText(amount, yuan)

/** What stands for a main card in lists, orders and shares. */
export const cardCover = () => static_img_url('/addons/cardRights/icon_list_cover_card.png')

export const offerCard = (offer: Offer, type: OfferType): GoodsCard => ({
  picture: type === OfferType.card || !('cover_pic' in offer) ? cardCover() : offer.cover_pic,
  title: offer.name || '-',
  price: offer.price ?? 0,
  symbol: yuan,
})

/** `isQrCode` "1": who opens it has scanned the store's code, and may buy. */
export function openOffer(
  type: OfferType,
  query: { id: number; merchantId: number | string; isQrCode: string },
) {
  const page = type === OfferType.card ? 'cardDetail' : 'serviceDetail'
  openPage(`/customAddons2/CardRights/MerchantList/${page}`, query)
}

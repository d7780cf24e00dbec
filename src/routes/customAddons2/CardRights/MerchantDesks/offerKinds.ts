import type { PageList, PageQuery } from '@/utils/api/records/page'
import { cardRightsApi } from '../api'
import { OfferType, type Offer } from '../offers'

/** Each kind of thing that a merchant sells, with the call that lists it. */
export const offerKinds: Record<
  OfferType,
  { name: string; list: (page: PageQuery) => Promise<PageList<Offer>> }
> = {
  [OfferType.card]: { name: '主卡', list: cardRightsApi.getCardList },
  [OfferType.service]: { name: '服务', list: cardRightsApi.getServiceList },
}

import { CardKind } from '@/modules/cardCoupons/api'
import { defineCardList } from '@/modules/cardCoupons/defineCardList'
import { withTabBar } from './withTabBar'

export default withTabBar(defineCardList('礼包卡', CardKind.pack))

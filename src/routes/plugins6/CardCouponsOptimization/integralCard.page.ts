import { CardKind } from '@/modules/cardCoupons/api'
import { defineCardList } from '@/modules/cardCoupons/defineCardList'
import { withTabBar } from './withTabBar'

export default withTabBar(defineCardList('我的卡券', CardKind.points))

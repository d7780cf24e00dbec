import { CardKind } from '@/editions/cardCoupons/api'
import { defineCardList } from '@/editions/cardCoupons/defineCardList'
import { withTabBar } from './withTabBar'

export default withTabBar(defineCardList('我的卡券', CardKind.points))

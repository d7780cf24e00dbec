import { defineGroupBuyOrders } from '@/modules/groupBuy/defineGroupBuyOrders'
import { groupBuyCopy } from '@/modules/groupBuy/editions'

export default defineGroupBuyOrders(groupBuyCopy)

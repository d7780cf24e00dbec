import { defineGroupBuyOrders } from '@/modules/groupBuy/defineGroupBuyOrders'
import { groupBuy } from '@/modules/groupBuy/editions'

export default defineGroupBuyOrders(groupBuy)

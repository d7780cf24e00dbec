import { defineGroupBuyOrders } from '@/editions/groupBuy/defineGroupBuyOrders'
import { groupBuyCopy } from '@/editions/groupBuy/editions'

export default defineGroupBuyOrders(groupBuyCopy)

import { defineGroupBuyOrders } from '@/editions/groupBuy/defineGroupBuyOrders'
import { groupBuy } from '@/editions/groupBuy/editions'

export default defineGroupBuyOrders(groupBuy)

import { defineGroupBuyList } from '@/modules/groupBuy/defineGroupBuyList'
import { groupBuy } from '@/modules/groupBuy/editions'

export default defineGroupBuyList(groupBuy)

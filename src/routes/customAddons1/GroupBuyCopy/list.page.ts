import { defineGroupBuyList } from '@/modules/groupBuy/defineGroupBuyList'
import { groupBuyCopy } from '@/modules/groupBuy/editions'

export default defineGroupBuyList(groupBuyCopy)

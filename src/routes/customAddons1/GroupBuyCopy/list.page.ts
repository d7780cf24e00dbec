import { defineGroupBuyList } from '@/editions/groupBuy/defineGroupBuyList'
import { groupBuyCopy } from '@/editions/groupBuy/editions'

export default defineGroupBuyList(groupBuyCopy)

import { defineGroupBuyList } from '@/editions/groupBuy/defineGroupBuyList'
import { groupBuy } from '@/editions/groupBuy/editions'

export default defineGroupBuyList(groupBuy)

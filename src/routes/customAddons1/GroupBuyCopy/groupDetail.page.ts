import { defineGroupBuyGroup } from '@/editions/groupBuy/defineGroupBuyGroup'
import { groupBuyCopy } from '@/editions/groupBuy/editions'

export default defineGroupBuyGroup(groupBuyCopy)

import { defineGroupBuyGroup } from '@/modules/groupBuy/defineGroupBuyGroup'
import { groupBuyCopy } from '@/modules/groupBuy/editions'

export default defineGroupBuyGroup(groupBuyCopy)

import { defineGroupBuyGroup } from '@/modules/groupBuy/defineGroupBuyGroup'
import { groupBuy } from '@/modules/groupBuy/editions'

export default defineGroupBuyGroup(groupBuy)

import { defineGroupBuyGroup } from '@/editions/groupBuy/defineGroupBuyGroup'
import { groupBuy } from '@/editions/groupBuy/editions'

export default defineGroupBuyGroup(groupBuy)

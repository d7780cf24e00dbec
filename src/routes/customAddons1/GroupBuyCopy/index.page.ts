import { defineGroupBuyHome } from '@/modules/groupBuy/defineGroupBuyHome'
import { groupBuyCopy } from '@/modules/groupBuy/editions'

export default defineGroupBuyHome(groupBuyCopy)

import { defineGroupBuyHome } from '@/modules/groupBuy/defineGroupBuyHome'
import { groupBuy } from '@/modules/groupBuy/editions'

export default defineGroupBuyHome(groupBuy)

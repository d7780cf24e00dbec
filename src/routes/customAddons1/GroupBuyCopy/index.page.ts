import { defineGroupBuyHome } from '@/editions/groupBuy/defineGroupBuyHome'
import { groupBuyCopy } from '@/editions/groupBuy/editions'

export default defineGroupBuyHome(groupBuyCopy)

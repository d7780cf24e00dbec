import { defineGroupBuyHome } from '@/editions/groupBuy/defineGroupBuyHome'
import { groupBuy } from '@/editions/groupBuy/editions'

export default defineGroupBuyHome(groupBuy)

import { defineGroupBuyGoods } from '@/editions/groupBuy/defineGroupBuyGoods'
import { groupBuy } from '@/editions/groupBuy/editions'

export default defineGroupBuyGoods(groupBuy)

import { defineGroupBuyGoods } from '@/modules/groupBuy/defineGroupBuyGoods'
import { groupBuy } from '@/modules/groupBuy/editions'

export default defineGroupBuyGoods(groupBuy)

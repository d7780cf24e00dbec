import { defineGroupBuyGoods } from '@/modules/groupBuy/defineGroupBuyGoods'
import { groupBuyCopy } from '@/modules/groupBuy/editions'

export default defineGroupBuyGoods(groupBuyCopy)

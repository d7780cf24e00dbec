import { defineGroupBuyGoods } from '@/editions/groupBuy/defineGroupBuyGoods'
import { groupBuyCopy } from '@/editions/groupBuy/editions'

export default defineGroupBuyGoods(groupBuyCopy)

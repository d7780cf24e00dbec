import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import type { EntranceApi } from './calls'

interface Programme {
  title: string
  api: Pick<EntranceApi, 'goods'>
  /** Tells the goods page and the checkout which programme the purchase leads into. */
  entrance: 'doubleCopyFirst' | 'threeCopyFirst'
}

/** Who buys one of these becomes a member. */
export function defineEntranceGoods({ title, api, entrance }: Programme) {
  return defineGoodsList({
    title,
    list: api.goods,
    limit: 10,
    link: ({ id }) => mallGoodsPage(id, { [entrance]: true }),
  })
}

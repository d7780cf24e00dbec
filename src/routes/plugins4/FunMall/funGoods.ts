import { scoreCard } from '@/decorate/campaigns/score'
import type { GoodsRow } from '@/utils/api/records/goods'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { funMallApi } from './api'

/** The goods of the fun mall, on each of its pages. */
export const funGoods = {
  list: funMallApi.goods,
  limit: 20,
  layout: 'grid',
  card: (goods: GoodsRow) => scoreCard(goods),
  link: ({ id }: GoodsRow) => mallGoodsPage(id, { marketing_type: 'FunMall' }),
} as const

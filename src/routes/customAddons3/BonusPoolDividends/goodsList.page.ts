/*
 * Shows the goods that count for taking part in a pool as a grid, each leading to its page in the
 * mall.
 */
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { bonusPoolDividendsApi } from './api'

export default defineGoodsList({
  title: '指定商品',
  list: bonusPoolDividendsApi.getGoodsList,
  limit: 10,
  layout: 'grid',
  card: ({ cover_pic, goods_name, price }) => ({
    picture: cover_pic,
    title: goods_name,
    price,
    symbol: '¥',
  }),
  link: ({ id }) => mallGoodsPage(id),
})

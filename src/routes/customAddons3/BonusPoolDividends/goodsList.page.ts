import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { bonusPoolDividendsApi } from './api'

export default defineGoodsList({
  title: '指定商品',
  list: bonusPoolDividendsApi.getGoodsList,
  limit: 10,
  layout: 'wide',
  card: ({ cover_pic, goods_name, price }) => ({
    picture: cover_pic,
    title: goods_name,
    price,
    symbol: '¥',
  }),
  link: ({ id }) => formatAddress({ route: '/plugins/pages/goods/detail', query: { proId: id } }),
})

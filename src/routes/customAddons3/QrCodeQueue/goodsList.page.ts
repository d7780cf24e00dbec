import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { qrCodeQueueApi } from './api'

export default defineGoodsList({
  title: '助力商品',
  list: qrCodeQueueApi.getGoodsList,
  limit: 10,
  card: ({ cover_pic, goods_name, price }) => ({
    picture: cover_pic,
    title: goods_name,
    price,
    symbol: '¥',
  }),
  link: ({ id }) => mallGoodsPage(id),
  button: ({ id }) => ({ name: '购买', goods: { id } }),
})

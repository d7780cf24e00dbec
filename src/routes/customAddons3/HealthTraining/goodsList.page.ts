import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { trainingApi } from './api'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineGoodsList({
    title: '推荐商品',
    list: trainingApi.goods,
    card: ({ goods_name, cover_pic, price }) => ({ title: goods_name, picture: cover_pic, price }),
    link: ({ id }) => mallGoodsPage(id),
  }),
)

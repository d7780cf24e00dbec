/*
 * Lists the goods whose purchase counts for one draw, 10 to a page. The draw comes from the query
 * as `drawId` and goes to the mall as `draw_id`; a card leads to the goods' page, its button names
 * them for buying.
 */
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { luckDrawApi } from '../api'

export default withQuery({ drawId: '' }, ({ drawId: draw_id }) =>
  defineGoodsList({
    title: '活动商品',
    list: luckDrawApi.getLuckDrawGoods,
    query: { draw_id },
    limit: 10,
    card: ({ cover_pic, goods_name, price }) => ({ picture: cover_pic, title: goods_name, price }),
    link: ({ id }) => mallGoodsPage(id),
    button: ({ id }) => ({ name: '购买', goods: { id } }),
  }),
)

/*
 * Lists the goods that count for one activity, 10 to a page. The activity comes from the page's
 * query as `activityId`, is sent to the mall as `activity_id`, and each card leads to the goods'
 * own page.
 */
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { withQuery } from '@/utils/page/withQuery'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { helpRankApi } from './api'

export default withQuery({ activityId: '' }, ({ activityId: activity_id }) =>
  defineGoodsList({
    title: '活动商品',
    list: helpRankApi.getActivityGoods,
    query: { activity_id },
    limit: 10,
    card: ({ cover_pic, goods_name, price }) => ({
      picture: cover_pic,
      title: goods_name,
      price,
      symbol: '¥',
    }),
    link: ({ id }) => mallGoodsPage(id),
  }),
)

import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import type { PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { redpackAccountApi } from './api'

export default withQuery({ id: 0 }, ({ id: rid }) =>
  defineGoodsList({
    title: '活动商品',
    async list(page: PageQuery) {
      const reply = await redpackAccountApi.activityGoodsList({ ...page, rid })
      return Array.isArray(reply) ? { list: reply } : reply
    },
    limit: 10,
    card: ({ cover_pic, thumb, image, goods_name, name, price }) => ({
      picture: cover_pic || thumb || image,
      title: goods_name || name,
      price,
    }),
    link: ({ id, goods_id }) => (id || goods_id ? mallGoodsPage(id || goods_id, { onlyBuy: 1 }) : ''),
    button: '购买',
  }),
)

import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { withQuery } from '@/utils/page/withQuery'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { groupOrderRebateApi } from './api'

export default withQuery({ ruleId: '' }, ({ ruleId }) =>
  defineGoodsList({
    title: '指定商品',
    list: groupOrderRebateApi.getCapitalOrder,
    query: { rule_id: ruleId },
    limit: 10,
    layout: 'grid',
    card: ({ cover_pic, goods_name, price, sales_num }) => ({
      picture: cover_pic,
      title: goods_name,
      price,
      symbol: '¥',
      notes: [`销量${sales_num || 0}`],
    }),
    link: ({ id }) => mallGoodsPage(id),
  }),
)

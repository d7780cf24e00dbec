import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { leaseMallGoodsApi } from './api'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineGoodsList({
    title: '分期购',
    list: leaseMallGoodsApi.getGoodsList,
    limit: 10,
    card: ({ goods }) =>
      goods && {
        picture: goods.cover_pic,
        title: goods.goods_name ?? '',
        subtitle: goods.subtitle,
        price: goods.price ?? 0,
        notes: [`已售${goods.sales_num ?? 0}件`],
        badge: '分期购',
      },
    link: ({ goods_id }) => `./goodsDetail/goodsDetail?goods_id=${goods_id}`,
  }),
)

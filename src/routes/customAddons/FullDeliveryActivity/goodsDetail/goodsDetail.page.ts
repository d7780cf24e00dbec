import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { activityCart, intoCart, pages } from '../activityCart'
import PosterRow from './PosterRow.vue'

export default withQuery({ goods_id: 0 }, ({ goods_id }) =>
  defineGoodsPage({
    load: () => mallApi.goods.detail({ goods_id }),
    sales: () => [intoCart],
    unchosen: '默认',
    panel: (goods) => h(PosterRow, { goods }),
    comments: { list: mallApi.goods.commentsList, page: pages.comments },
    entries: [{ name: '选购', icons: 'icon-xiazai45', url: pages.shop }],
    cart: { page: pages.cart, list: activityCart.list },
  }),
)

import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import type { Sale } from '@/modules/goods/sale'
import { mallApi } from '@/utils/api'
import { localCartApi, localShopApi } from '@/utils/api/localShops'
import { withQuery } from '@/utils/page/withQuery'
import { capital, nearPlace } from '@/utils/place/nearPlace'
import { useLoad } from '@/utils/server/useLoad'
import { cartPage, orderPage } from './pages'
import { sharer } from './sharer'
import ShopOfGoods from './ShopOfGoods.vue'

/** A goods of the mall as a local shop sells it. */
export default withQuery({ goods_id: 0, store_id: 0, pid: 0 }, ({ goods_id, store_id, pid }) => {
  sharer.keep(pid)
  const shop = useLoad(() => localShopApi.detail({ store_id, ...nearPlace(capital) }), { isPart: true })
  const held = () => localCartApi.list({ store_id })
  return defineGoodsPage({
    load: () => mallApi.goods.detail({ goods_id }),
    sales: (): Sale[] => [
      {
        name: '加入购物车',
        take: { add: (line, options) => localCartApi.add({ ...line, store_id }, options), held },
      },
      { name: '立即购买', order: { store_id }, submitPage: orderPage },
    ],
    panel: () => (shop.data ? h(ShopOfGoods, { shop: shop.data }) : undefined),
    cart: { page: cartPage, list: held },
  })
})

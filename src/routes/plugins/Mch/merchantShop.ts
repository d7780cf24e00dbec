import { mallCart, mallCheckout, mallGoodsPage } from '@/modules/cart/mallCart'
import { merchantHome } from '@/modules/coupons/links'
import type { ShopKind } from '@/modules/shop/shopKind'
import { openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { dollarsSymbol } from '@/utils/values/money'
import { merchantApi } from './api'

/** Where all merchants are found. */
export const merchantsHome = '/plugins/Mch/store/storeindex'

export const merchantOrderPage = '/plugins/Mch/order/index'

/** Merchants sell through the mall: their goods lie in its cart, beside its own. */
export const merchantShop: ShopKind = {
  idKey: 'mch_id',
  symbol: () => dollarsSymbol(),
  home: merchantHome,
  cart: (mchId) => ({
    ...mallCart,
    list: async () => {
      const groups = await mallCart.list()
      return groups.filter(({ mch_id }) => (mchId ? Number(mch_id) === Number(mchId) : Number(mch_id) > 0))
    },
  }),
  cartPage: '/plugins/Mch/cart/index',
  checkout: (lines) => mallCheckout(lines, merchantOrderPage),
  list: (mch_id, query) => merchantApi.goods({ mch_id, ...query }),
  open: (_, { id }) => openPage(mallGoodsPage(id)),
  goods: (_, goods_id) => mallApi.goods.detail({ goods_id }),
  goodsPage: ({ goods_id }) => mallGoodsPage(goods_id),
}

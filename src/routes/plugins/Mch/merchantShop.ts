import { mallCart, mallCheckout } from '@/modules/cart/mallCart'
import { merchantHome } from '@/utils/shops/shopHomes'
import type { ShopKind } from '@/modules/shop/shopKind'
import { openPage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { CartGroup } from '@/utils/api/records/cart'
import { listed } from '@/utils/server/failure'
import { dollarsSymbol } from '@/utils/values/money'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { merchantApi } from './api'

/** Where all merchants are found. */
export const merchantsHome = '/plugins/Mch/store/storeindex'

export const merchantOrderPage = '/plugins/Mch/order/index'

/** Whether a merchant sells it, or any of them does; yes where the server doesn't say who. */
function isSoldBy({ mch_id }: CartGroup, mchId: number | string | undefined) {
  if (mch_id === undefined) return true
  return mchId ? Number(mch_id) === Number(mchId) : Number(mch_id) > 0
}

/** Merchants sell through the mall: their goods lie in its cart, beside its own. */
export const merchantShop: ShopKind = {
  idKey: 'mch_id',
  symbol: () => dollarsSymbol(),
  home: merchantHome,
  cart: (mchId) => ({
    ...mallCart,
    list: async () => (await listed(mallCart.list())).filter((group) => isSoldBy(group, mchId)),
    // Whatever the goods are, merchants' orders have one page.
    forOrder: undefined,
  }),
  cartPage: '/plugins/Mch/cart/index',
  checkout: (lines) => mallCheckout(lines, merchantOrderPage),
  list: (mch_id, query) => merchantApi.goods({ mch_id, ...query }),
  open: (_, { id }) => openPage(mallGoodsPage(id)),
  goods: (_, goods_id) => mallApi.goods.detail({ goods_id }),
  goodsPage: ({ goods_id }) => mallGoodsPage(goods_id),
}

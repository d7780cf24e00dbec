import { openStoreGoods } from '@/utils/shops/storeGoods'
import type { CartApi } from '@/modules/cart/useCart'
import type { GoodsCart } from '@/components/goodsAttr/krGoodsAttr.vue'
import { storeHome } from '@/utils/shops/shopHomes'
import { formatAddress } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { storeCartApi } from '@/utils/api/cart'
import type { CartItem } from '@/utils/api/records/cart'
import { GoodsType, type GoodsRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { ShopGoods } from '@/utils/api/records/store'
import { submitAddress } from '@/utils/mall/submitAddress'
import { dollarsSymbol } from '@/utils/values/money'

type Id = number | string

interface ShopGoodsQuery extends PageQuery {
  /** 0: all. */
  cate_id: number
  keyword: string
}

/** What sets one kind of shop apart from another: the mall's physical stores, its merchants. */
export interface ShopKind {
  /** The name of a shop's id in queries and calls. */
  idKey: 'store_id' | 'mch_id'
  symbol: () => string
  home: (shopId: Id) => string
  /** Of one shop, or of all. */
  cart: (shopId?: Id) => CartApi
  /** Address of the call that puts goods into that cart, when it isn't the mall's own. */
  addCart?: string
  cartPage: string
  checkout: (lines: readonly CartItem[]) => string
  /** What one shop sells: all of it, a category, or what has a word in its name. */
  list: (shopId: Id, query: ShopGoodsQuery) => Promise<PageList<ShopGoods>>
  open: (shopId: Id, goods: Pick<ShopGoods, 'id' | 'goods_type' | 'show_style'>) => void
  /** A goods with what can be chosen of it. */
  goods: (shopId: Id, goodsId: number) => Promise<GoodsRecord>
  goodsPage: (line: CartItem) => string
}

/** How the choice of a goods puts it into the cart of its shop. */
export const goodsCart = (kind: ShopKind, shopId: Id): GoodsCart => ({
  load: ({ id }) => kind.goods(shopId, id),
  url: kind.addCart,
  held: kind.cart(shopId).list,
  isStore: kind.idKey === 'store_id',
  [kind.idKey]: shopId,
})

/** A line that a server sends without its store belongs to none. */
const lineOf = ({ attr_id, store_id = 0 }: CartItem) => ({ attr_id, store_id })

export const storeShop: ShopKind = {
  idKey: 'store_id',
  symbol: () => dollarsSymbol('store'),
  home: storeHome,
  cart: (store_id) => ({
    list: () => storeCartApi.list({ store_id }),
    setCount: (line) => storeCartApi.update({ ...lineOf(line), goods_id: line.goods_id, num: line.num }),
    remove: (lines) => storeCartApi.remove({ list: lines.map(lineOf) }, { showLoading: true }),
  }),
  addCart: addonCalls.Store.addCart.url,
  cartPage: '/plugins2/Store/cart/index',
  checkout: (lines) =>
    submitAddress(
      {
        type: 'cart',
        key: 'Store',
        order: {
          attr_ids: lines.map(({ attr_id }) => attr_id),
          store_id: lines.map((line) => lineOf(line).store_id),
        },
        goodsIds: lines.map(({ goods_id }) => goods_id),
      },
      '/plugins2/Store/order/index',
    ),
  list: (store_id, query) => addonCalls.Store.cateGoodsList({ store_id, ...query }, { showLoading: true }),
  open: (store_id, { id, goods_type, show_style }) =>
    // A service is booked, however its store shows what it sells.
    openStoreGoods({
      id,
      store_id,
      ...(goods_type === GoodsType.reservation ? { goods_type } : { show_type: show_style }),
    }),
  goods: async (store_id, goods_id) => (await addonCalls.Store.storeDetail({ store_id, goods_id })).goods,
  goodsPage: ({ store_id, goods_id }) =>
    formatAddress({ route: '/plugins2/Store/store/storeDetail', query: { store_id, goods_id } }),
}

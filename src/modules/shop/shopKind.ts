import type { CartApi } from '@/modules/cart/useCart'
import { formatAddress } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import type { CartItem } from '@/utils/api/records/cart'
import type { GoodsRecord } from '@/utils/api/records/goods'
import { submitAddress } from '@/utils/mall/submitAddress'
import { dollarsSymbol } from '@/utils/values/money'
import { storeCartApi } from './storeApi'

type Id = number | string

/** What sets one kind of shop apart from another: the mall's physical stores, its merchants. */
export interface ShopKind {
  /** The name of a shop's id in queries and calls. */
  idKey: 'store_id' | 'mch_id'
  symbol: () => string
  /** Of one shop, or of all. */
  cart: (shopId?: Id) => CartApi
  /** Address of the call that puts goods into that cart. */
  addCart: string
  cartPage: string
  checkout: (lines: readonly CartItem[]) => string
  /** A goods with what can be chosen of it. */
  goods: (shopId: Id, goodsId: number) => Promise<GoodsRecord>
  goodsPage: (line: CartItem) => string
}

/** A line that a server sends without its store belongs to none. */
const lineOf = ({ attr_id, store_id = 0 }: CartItem) => ({ attr_id, store_id })

export const storeShop: ShopKind = {
  idKey: 'store_id',
  symbol: () => dollarsSymbol('store'),
  cart: (store_id) => ({
    list: () => storeCartApi.list({ store_id }),
    setCount: (line) => storeCartApi.update({ ...lineOf(line), goods_id: line.goods_id, num: line.num }),
    remove: (lines) => storeCartApi.remove({ list: lines.map(lineOf) }, { showLoading: true }),
  }),
  addCart: mallApi.Store.addCart.url,
  cartPage: '/plugins2/Store/cart/index',
  checkout: (lines) =>
    submitAddress(
      {
        type: 'cart',
        key: 'Store',
        order: {
          attr_ids: lines.map(({ attr_id }) => attr_id),
          store_id: [...new Set(lines.map((line) => lineOf(line).store_id))],
        },
        goodsIds: lines.map(({ goods_id }) => goods_id),
      },
      '/plugins2/Store/order/index',
    ),
  goods: async (store_id, goods_id) => (await mallApi.Store.storeDetail({ store_id, goods_id })).goods,
  goodsPage: ({ store_id, goods_id }) =>
    formatAddress({ route: '/plugins2/Store/store/storeDetail', query: { store_id, goods_id } }),
}

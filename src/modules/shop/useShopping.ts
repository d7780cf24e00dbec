import { reactive, ref, shallowRef } from 'vue'
import { useCart } from '@/modules/cart/useCart'
import { toast } from '@/platform/toast'
import type { CartItem } from '@/utils/api/records/cart'
import { GoodsType } from '@/utils/api/records/goods'
import type { ShopGoods } from '@/utils/api/records/store'
import { requireLogin } from '@/utils/session/session'
import type { ShopKind } from './shopKind'

/**
 * What a shop's pages sell through: the shopper's cart there, and the goods that is about to join it. Pages with goods of
 * many shops name none. `ShopCart` draws it.
 */
export function useShopping(kind: ShopKind, shopId?: number | string) {
  const cart = useCart(kind.cart(shopId), { choosesNew: true })
  const isOpen = ref(false)
  const added = shallowRef<ShopGoods>()
  const isAdding = ref(false)

  const shopOf = (goods: ShopGoods | undefined) => shopId ?? goods?.[kind.idKey] ?? ''

  /** What the list says, until the cart is known. */
  function heldOf(goods: ShopGoods) {
    if (!cart.cart.data) return goods.num ?? 0
    const isSame = (line: CartItem) =>
      line.goods_id === goods.id &&
      Number(line.store_id ?? 0) === Number(goods.store_id ?? line.store_id ?? 0)
    return cart.lines.filter(isSame).reduce((sum, line) => sum + cart.countOf(line), 0)
  }

  return reactive({
    kind,
    cart,
    /** The cart lies open over the page. */
    isOpen,
    added,
    isAdding,
    shopOf,
    add(goods: ShopGoods) {
      if (goods.goods_type === GoodsType.reservation) return toast('预约商品无法加入购物车')
      if (!requireLogin()) return
      added.value = goods
      isAdding.value = true
    },
    async afterAdding() {
      await cart.cart.load()
      const { value: goods } = added
      if (goods?.every_num && heldOf(goods) > goods.every_num) toast('超出限购数量')
    },
    /** How many of a goods the shopper has taken, at most as many as one person may buy. */
    countOf: (goods: ShopGoods) => Math.min(heldOf(goods), goods.every_num || Infinity),
  })
}

export type Shopping = ReturnType<typeof useShopping>

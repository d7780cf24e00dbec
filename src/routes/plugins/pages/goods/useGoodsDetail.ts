import { computed, reactive } from 'vue'
import type { AttrType } from '@/components/goodsAttr/krGoodsAttr.vue'
import { mayBuy } from '@/components/referralCode'
import { useCartCount } from '@/modules/cart/useCartCount'
import { onPageShowAgain } from '@/platform/pages'
import { isInstallAddons } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import { useAppEvent } from '@/utils/page/eventHub'
import { useLoad } from '@/utils/server/useLoad'
import { bottomBar, type GoodsAction } from '@/modules/goods/bottomBar'
import type { GoodsVisit } from '@/modules/goods/goodsVisit'
import { useGoodsVisit } from '@/modules/goods/useGoodsVisit'
import { useVisitedGoods } from '@/modules/goods/useVisitedGoods'

/** A goods, the cart beside it, and the way from its buttons to the specification popup. */
export function useGoodsDetail(opened: GoodsVisit) {
  const sale = useGoodsVisit(opened, useVisitedGoods(opened.goodsId))
  const { visit } = sale
  const goods = useLoad(sale.load)

  const ownCart = computed(() => sale.rules.cart?.(visit.order))
  const cartList = () => (ownCart.value?.list ?? mallApi.cart.list)()
  const { cartCount, count: countCart } = useCartCount(cartList)

  onPageShowAgain(() => {
    if (sale.rules.isLive) void goods.load()
  })
  // Members have prices of their own.
  useAppEvent('loginSuccess', () => void goods.load())

  const popup = reactive({ isOpen: false, type: '' as AttrType | '', chosen: '' })
  /** Opens the popup for one of the foot's buttons or, without one, to look around. */
  function choose(type: AttrType | '' = '') {
    popup.type = type
    popup.isOpen = true
  }
  async function press(type: GoodsAction) {
    if (!goods.data || type === 'is_on_sale') return
    if (await mayBuy(goods.data, { asksForCode: type === 'buy', afterLogin: () => press(type) })) choose(type)
  }

  return reactive({
    visit,
    goods,
    cartCount,
    /** Puts the goods into a cart, when it isn't the mall's. */
    addCart: computed(() => ownCart.value?.add),
    cartList,
    popup,
    choose,
    press,
    bar: computed(() => bottomBar(goods.data, visit, isInstallAddons)),
    orderKind: computed(() => goods.data && sale.orderKind(goods.data)),
    submitPage: computed(() => goods.data && sale.submitPage(goods.data)),
    sharedPage: sale.sharedPage,
    countCart,
  })
}

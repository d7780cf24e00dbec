import { reactive, ref } from 'vue'
import { openDialog } from '@/platform/dialogs'
import GoodsOptions from './GoodsOptions.vue'
import { opensOptions, type BrandGoods } from './menuGoods'
import { useBrandCart, type BrandCartEntry } from './useBrandCart'
import { useBrandOrder } from './useBrandOrder'
import type { BrandPlace } from './useBrandPlace'

/** What a chain's store sells through, on its menu and in its search: `BrandGoodsList` and `BrandCart` draw it. */
export function useBrandShop(place: () => BrandPlace) {
  const cart = useBrandCart(place)
  const isCartOpen = ref(false)

  async function choose(goods: BrandGoods) {
    const { brand, storeCode } = place()
    const line = await openDialog<BrandCartEntry>(GoodsOptions, { goods, brand, storeCode })
    if (line) cart.add(line)
  }

  return reactive({
    cart,
    isCartOpen,
    order: useBrandOrder(cart, place),
    /** Its options, or straight into the cart. */
    async open(goods: BrandGoods) {
      if (opensOptions(place().brand, goods)) return choose(goods)
      const { id, name, image, price } = goods
      cart.add({ id, name, image, price, count: 1, specText: '默认规格', selectedSpec: {} })
    },
    /** The stepper of a goods that lies in the cart. Which of several lines is meant only the person knows. */
    async setCount(goods: BrandGoods, count: number) {
      const lines = cart.linesOf(goods)
      const [line] = lines
      const isMore = count > lines.reduce((sum, one) => sum + one.count, 0)
      if (isMore && (lines.length > 1 || goods.have_sku === 1)) await choose(goods)
      else if (lines.length > 1) isCartOpen.value = true
      else if (line) await cart.setCount(line, count)
    },
  })
}

export type BrandShop = ReturnType<typeof useBrandShop>

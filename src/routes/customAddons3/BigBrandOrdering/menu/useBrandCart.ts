import { computed, reactive, shallowRef } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageShow } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { exactAdd, exactMultiply } from '@/utils/values/exact'
import { keepDecimal } from '@/utils/values/money'
import { cartEntry, emptyCart, type BrandCart, type BrandCartLine } from '../storage'
import type { BrandGoods } from './menuGoods'
import type { BrandPlace } from './useBrandPlace'

/** What joins the cart. */
export type BrandCartEntry = Omit<BrandCartLine, 'deliveryAvailable' | 'pickupAvailable'>

const isSame = (one: BrandCartEntry, other: BrandCartEntry) =>
  one.id === other.id &&
  one.specText === other.specText &&
  JSON.stringify(one.selectedSpec) === JSON.stringify(other.selectedSpec)

/** What is about to be ordered at a chain's store. Menu and search share it through the phone's storage. */
export function useBrandCart(place: () => BrandPlace) {
  const stored = shallowRef(emptyCart())
  onPageShow(() => (stored.value = cartEntry.get()))
  /** The menu of another store may have been open above this one, whose own code comes with its menu. */
  const cart = computed(() => {
    const { brand, storeCode } = place()
    const { brand: chain = brand, storeCode: store = storeCode } = stored.value
    const isOurs = chain === brand && (!storeCode || store === storeCode)
    return { ...emptyCart(), ...(isOurs && stored.value) }
  })
  function store(changed: BrandCart) {
    stored.value = changed
    cartEntry.set(changed)
  }

  function hold(items: BrandCartLine[]) {
    const total = items.reduce((sum, { price, count }) => exactAdd(sum, exactMultiply(price, count)), 0)
    const { brand, storeCode } = place()
    store({
      brand,
      storeCode,
      items,
      totalCount: items.reduce((sum, { count }) => sum + count, 0),
      totalPrice: keepDecimal(total),
    })
  }

  return reactive({
    lines: computed(() => cart.value.items),
    count: computed(() => cart.value.totalCount),
    total: computed(() => cart.value.totalPrice),
    isSent: computed(() => cart.value.isSent),
    linesOf: ({ id }: BrandGoods) => cart.value.items.filter((line) => line.id === id),
    add(added: BrandCartEntry) {
      const { items } = cart.value
      const more = (line: BrandCartLine) => ({ ...line, count: line.count + added.count })
      hold(
        items.some((line) => isSame(line, added))
          ? items.map((line) => (isSame(line, added) ? more(line) : line))
          : [...items, { ...added, deliveryAvailable: true, pickupAvailable: true }],
      )
      toast('已加入购物车')
    },
    async setCount(line: BrandCartLine, count: number) {
      if (count > 0) return hold(cart.value.items.map((one) => (one === line ? { ...line, count } : one)))
      if (!(await askModal({ content: '确定要从购物车移除该商品吗？' }))) return
      hold(cart.value.items.filter((one) => one !== line))
      toast('已移除')
    },
    async clear() {
      if (await askModal({ content: '确定要清空购物车吗？' })) hold([])
    },
    /** Its order exists. */
    empty: () => hold([]),
    markSent: (isSent: boolean) => store({ ...cart.value, isSent }),
  })
}

export type BrandCartState = ReturnType<typeof useBrandCart>

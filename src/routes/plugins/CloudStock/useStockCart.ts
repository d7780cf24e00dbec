import { computed, reactive, ref, shallowRef } from 'vue'
import { reportFailure } from '@/utils/server/failure'

interface CartCalls<Cart> {
  load(): Promise<Cart>
  set(line: { goods_id: number; num: number }): Promise<unknown>
  /** What the mall says of the whole cart changes with each line. */
  isPriced?: boolean
}

/** A cart that the mall keeps, filled from the rows of a list. */
export function useStockCart<Cart extends { cart_list?: { goods_id: number; num: number }[] }>({
  load,
  set,
  isPriced,
}: CartCalls<Cart>) {
  const cart = shallowRef<Cart>()
  const counts = ref<ReadonlyMap<number, number>>(new Map())
  const isLoaded = ref(false)
  const unsent = new Map<number, number>()
  let sending: Promise<boolean> | undefined

  async function refresh() {
    try {
      cart.value = await load()
      const held = (cart.value.cart_list ?? []).map(({ goods_id, num }) => [goods_id, num] as const)
      counts.value = new Map([...held, ...unsent])
      return true
    } catch (failure) {
      reportFailure(failure)
      return false
    }
  }

  /** Once the last changes have got to the mall; answers whether the cart has come. */
  async function open() {
    isLoaded.value = false
    await sending
    return (isLoaded.value = await refresh())
  }

  /** Taps come faster than replies: one call at a time, each with the last count of its goods. */
  async function send() {
    let isAccepted = true
    while (unsent.size) {
      for (let [line] = unsent; line; [line] = unsent) {
        const [goods_id, num] = line
        unsent.delete(goods_id)
        try {
          await set({ goods_id, num })
        } catch (failure) {
          isAccepted = false
          reportFailure(failure)
        }
      }
      if (isPriced && isAccepted) await refresh()
    }
    sending = undefined
    return isAccepted
  }

  return reactive({
    cart,
    counts: computed(() => counts.value),
    /** What is changed before would take the place of counts that nobody has seen. */
    isLoaded: computed(() => isLoaded.value),
    open,
    change(goods_id: number, num: number) {
      counts.value = new Map(counts.value).set(goods_id, num)
      unsent.set(goods_id, num)
      sending ??= send()
    },
    /** Waits for what is on its way to the mall; false when it was refused. */
    settled: async () => (await sending) ?? true,
  })
}

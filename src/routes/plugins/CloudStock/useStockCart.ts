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
  /** What the cart hasn't taken of what is shown: still to be sent, or refused. */
  const unsent = new Map<number, number>()
  const refused = new Map<number, number>()
  let sending: Promise<void> | undefined

  async function refresh() {
    try {
      cart.value = await load()
      const held = (cart.value.cart_list ?? []).map(({ goods_id, num }) => [goods_id, num] as const)
      counts.value = new Map([...held, ...refused, ...unsent])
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
    refused.clear()
    return (isLoaded.value = await refresh())
  }

  /** Taps come faster than replies: one call at a time, each with the last count of its goods. */
  async function send() {
    while (unsent.size) {
      let isChanged = false
      for (let [line] = unsent; line; [line] = unsent) {
        const [goods_id, num] = line
        unsent.delete(goods_id)
        try {
          await set({ goods_id, num })
          isChanged = true
        } catch (failure) {
          if (!unsent.has(goods_id)) refused.set(goods_id, num)
          reportFailure(failure)
        }
      }
      if (isPriced && isChanged) await refresh()
    }
    sending = undefined
  }

  return reactive({
    cart,
    counts: computed(() => counts.value),
    /** What is changed before would take the place of counts that nobody has seen. */
    isLoaded: computed(() => isLoaded.value),
    open,
    change(goods_id: number, num: number) {
      counts.value = new Map(counts.value).set(goods_id, num)
      refused.delete(goods_id)
      unsent.set(goods_id, num)
      sending ??= send()
    },
    /** Whether the cart has taken what is shown. What was refused is sent again, for the mall to say why it isn't. */
    async settled() {
      await sending
      if (!refused.size) return true
      for (const [goods_id, num] of refused) unsent.set(goods_id, num)
      refused.clear()
      await (sending = send())
      return !refused.size
    },
  })
}

import { computed, reactive, ref, watch } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageShow, onPullDown } from '@/platform/pages'
import type { CartGroup, CartItem } from '@/utils/api/records/cart'
import { listed, reportFailure } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { isChoosable, keyOf, sortLines, totalOf, withCount, type LineKey } from './cartLines'

/** The calls of one cart: the mall's, a merchant's, a store's. */
export interface CartApi {
  list: () => Promise<CartGroup[]>
  setCount: (line: CartItem) => Promise<unknown>
  remove: (lines: readonly CartItem[]) => Promise<unknown>
  /** The lines with what the cart needn't say of them, but their order hangs on. */
  forOrder?: (lines: readonly CartItem[]) => Promise<readonly CartItem[]>
}

/** What somebody has put into a cart to order it at once, by specification. */
let chosenBefore: readonly number[] = []
/** The next cart that shows these goods has them chosen, and nothing else. */
export function chooseInCart(lines: readonly Pick<CartItem, 'attr_id'>[]) {
  chosenBefore = lines.map(({ attr_id }) => attr_id)
}

interface CartOptions {
  /** What comes into the cart is chosen, until the shopper says otherwise. */
  choosesNew?: boolean
}

/** A cart with what is chosen in it. It is asked for on each showing; choices stay, and so does what the server holds. */
export function useCart(api: CartApi, { choosesNew }: CartOptions = {}) {
  const cart = useLoad(async () => (getToken() ? listed(api.list()) : []), { immediate: false })
  onPageShow(() => void cart.load())
  onPullDown(cart.load)

  const sorted = computed(() => sortLines(cart.data ?? []))
  const lines = computed(() => sorted.value.shops.flatMap((shop) => shop.lines))

  // --- quantities ---

  /** What the shopper sees while the server doesn't know it yet. */
  const wanted = reactive(new Map<LineKey, number>())
  const sending = new Map<LineKey, Promise<boolean>>()
  const countOf = (line: CartItem) => wanted.get(keyOf(line)) ?? line.num

  /** Taps come faster than replies: one call at a time, until the server holds the last count. */
  async function send(line: CartItem) {
    const key = keyOf(line)
    let held = line.num
    try {
      for (let num = wanted.get(key); num !== undefined && num !== held; num = wanted.get(key)) {
        await api.setCount({ ...line, num })
        held = num
      }
      return true
    } catch (failure) {
      reportFailure(failure)
      return false
    } finally {
      cart.data = withCount(cart.data ?? [], key, held)
      // A list that was asked for before may still tell the former count.
      if (cart.loading) void cart.load()
      wanted.delete(key)
      sending.delete(key)
    }
  }
  function setCount(line: CartItem, count: number) {
    const key = keyOf(line)
    wanted.set(key, count)
    if (!sending.has(key)) sending.set(key, send(line))
  }

  // --- choices ---

  const chosen = ref<ReadonlySet<LineKey>>(new Set())
  watch(lines, (present, before) => {
    const known = new Set(before.map(keyOf))
    const isNew = (key: LineKey) => choosesNew && !known.has(key)
    const choosable = present.filter(isChoosable)
    const atOnce = choosable.filter(({ attr_id }) => chosenBefore.includes(attr_id))
    if (atOnce.length) {
      chosenBefore = []
      chosen.value = new Set(atOnce.map(keyOf))
      return
    }
    const keys = choosable.map(keyOf)
    chosen.value = new Set(keys.filter((key) => chosen.value.has(key) || isNew(key)))
  })
  const areChosen = (some: readonly CartItem[]) => {
    const choosable = some.filter(isChoosable)
    return choosable.length > 0 && choosable.every((line) => chosen.value.has(keyOf(line)))
  }
  /** Chooses them all or, when they are, none of them. */
  function toggle(some: readonly CartItem[]) {
    const keys = some.filter(isChoosable).map(keyOf)
    const others = [...chosen.value].filter((key) => !keys.includes(key))
    chosen.value = new Set(areChosen(some) ? others : [...others, ...keys])
  }
  const chosenLines = computed(() =>
    lines.value
      .filter((line) => chosen.value.has(keyOf(line)))
      .map((line) => ({ ...line, num: countOf(line) })),
  )

  const { submit: remove } = useSubmit(
    async (some: readonly CartItem[], question: string, confirmText?: string) => {
      if (!(await askModal({ content: question, confirmText }))) return
      // A count that is still on its way would put its line back.
      await Promise.all(some.map((line) => sending.get(keyOf(line))))
      // Also where no reply has come: they may be gone.
      await api.remove(some).finally(cart.load)
    },
  )

  return reactive({
    cart,
    shops: computed(() => sorted.value.shops),
    gone: computed(() => sorted.value.gone),
    lines,
    /** Of all goods together. */
    count: computed(() => lines.value.reduce((sum, line) => sum + (countOf(line) || 0), 0)),
    countOf,
    setCount,
    /** Waits for quantities that are on their way; false when one was refused. */
    settled: async () => (await Promise.all(sending.values())).every(Boolean),
    areChosen,
    toggle,
    chosenLines,
    /** None while nobody knows what lies in it. */
    total: computed(() => (cart.data ? totalOf(chosenLines.value) : '')),
    remove,
  })
}

export type CartState = ReturnType<typeof useCart>

import { computed, reactive, ref, watch } from 'vue'
import { onPageShow } from '@/platform/pages'
import { useLoad } from '@/utils/server/useLoad'
import { cloudStockThreeApi } from '../../api'

/** Several goods to be sent out at once; the mall learns what was chosen with the order. */
export function useBatch() {
  /** In the order in which they were ticked. */
  const ticked = ref<number[]>([])
  const counts = reactive(new Map<number, number>())
  let changes = 0
  /** Those that the mall has heard of. */
  let toldChanges = 0
  watch([ticked, counts], () => (changes += 1), { deep: true, flush: 'sync' })

  const cart = useLoad(
    async () => {
      const list = (await cloudStockThreeApi.cart())?.list ?? []
      // What was chosen since stays, as far as there is stock.
      const stays = changes !== toldChanges
      for (const { goods_id, num, stock_num } of list) {
        const count = (stays && counts.get(goods_id)) || num
        counts.set(goods_id, Math.min(Math.max(count, 1), stock_num))
      }
      ticked.value = stays
        ? ticked.value.filter((id) => list.some(({ goods_id }) => goods_id === id))
        : list.filter(({ is_sel }) => is_sel).map(({ goods_id }) => goods_id)
      if (!stays) toldChanges = changes
      return list
    },
    { immediate: false },
  )
  // An order may have been made of it meanwhile.
  onPageShow(cart.load)

  const allIds = computed(() => (cart.data ?? []).map(({ goods_id }) => goods_id))
  const isTicked = (id: number) => ticked.value.includes(id)
  const areAllTicked = computed(() => allIds.value.every(isTicked))

  const lines = computed(() => ticked.value.map((goods_id) => ({ goods_id, num: counts.get(goods_id) ?? 1 })))

  return reactive({
    cart,
    counts,
    isTicked,
    areAllTicked,
    toggle(id: number) {
      ticked.value = isTicked(id) ? ticked.value.filter((one) => one !== id) : [...ticked.value, id]
    },
    toggleAll() {
      ticked.value = areAllTicked.value ? [] : [...new Set([...ticked.value, ...allIds.value])]
    },
    lines,
    async tell() {
      const sent = changes
      await cloudStockThreeApi.setCart({ list: lines.value })
      toldChanges = sent
    },
  })
}

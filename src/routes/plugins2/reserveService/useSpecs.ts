import { computed, shallowRef, watch } from 'vue'
import { chosenSku, readSpecs, type Choice } from '@/components/goodsAttr/choice'
import type { ReserveGoods } from './api'

/** What is chosen of a service: the cheapest until somebody takes another. */
export function useSpecs(goods: () => ReserveGoods) {
  const skus = computed(() =>
    [...(goods().reserve?.skus ?? [])].sort((one, other) => Number(one.price) - Number(other.price)),
  )
  const specs = computed(() => {
    const attr = skus.value.map((sku) => ({ ...sku, stock: sku.stock ?? 1 }))
    return readSpecs({ ...goods(), attr })
  })
  const values = shallowRef<Choice>([])
  const sku = computed(() => {
    const chosen = chosenSku(specs.value, values.value)
    return skus.value.find(({ id }) => id === chosen?.id)
  })
  watch(
    specs,
    ({ skus: sold }) => {
      // What was chosen outlives another look at the same service.
      if (sku.value) return
      const cheapest = sold.find(({ stock }) => stock > 0) ?? sold[0]
      values.value = cheapest ? String(cheapest.sign_id).split(':').map(Number) : []
    },
    { immediate: true },
  )
  return { specs, values, sku }
}

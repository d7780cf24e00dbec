import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { GoodsRecord } from '@/utils/api/records/goods'
import {
  choiceText,
  chosenSku,
  firstChoice,
  missingText,
  mostOf,
  priceOf,
  readSpecs,
  type Choice,
} from './choice'

interface ChoiceOptions {
  /** Field of a specification that holds the price to pay. */
  priceField: () => string | undefined
  /** The specification that was chosen before, in words. */
  chosenBefore: () => string | undefined
  /** It is sold here although it is off public sale. */
  evenOffSale: () => boolean
  /** So many are taken: there is no number to choose. */
  settledCount: () => number | undefined
}

/** What somebody chooses of a goods: price, stock, limit and picture follow. Another goods begins anew. */
export function useChoice(
  goods: () => GoodsRecord | undefined,
  { priceField, chosenBefore, evenOffSale, settledCount }: ChoiceOptions,
) {
  const specs = computed(() => {
    const record = goods()
    return record ? readSpecs(record) : { groups: [], skus: [] }
  })
  const values = shallowRef<Choice>([])
  const chosenCount = ref(1)
  const count = computed({
    get: () => settledCount() ?? chosenCount.value,
    set: (number) => (chosenCount.value = number),
  })
  watch(
    () => goods()?.id,
    () => {
      values.value = firstChoice(specs.value, chosenBefore())
      count.value = 1
    },
    { immediate: true },
  )

  const sku = computed(() => chosenSku(specs.value, values.value))
  const stock = computed(() => sku.value?.stock ?? goods()?.stock ?? 0)
  const most = computed(() => mostOf(stock.value, goods()?.every_num))
  watch(most, (limit) => (count.value = Math.max(1, Math.min(count.value, limit))))

  return reactive({
    specs,
    values,
    count,
    sku,
    stock,
    most,
    text: computed(() => choiceText(specs.value, values.value)),
    missing: computed(() => missingText(specs.value, values.value)),
    picture: computed(() => sku.value?.pic_url || goods()?.cover_pic || ''),
    price: computed(() => priceOf(specs.value, values.value, priceField())),
    memberPrice: computed(() => priceOf(specs.value, values.value, 'member_price').price),
    /** Why nothing of it can be bought. */
    refusal: computed(() => {
      if (goods()?.is_on_sale === 0 && !evenOffSale()) return '已下架'
      return stock.value >= (settledCount() ?? 1) ? '' : '已售罄'
    }),
  })
}

import { computed, reactive, ref, watch } from 'vue'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { isNoAmount } from '@/utils/values/money'
import { cloudStockApi } from './api'
import { quantityProblem, reductionHint, replenishTotal } from './replenishment'

/** Buying more of one goods item: the quantity that is typed, and what it costs. */
export function useReplenishment(goods_id: number) {
  const goods = useLoad(() => cloudStockApi.goods({ goods_id }))
  const quantity = ref('')
  const total = computed(() => (goods.data ? replenishTotal(goods.data, Number(quantity.value)) : '0.00'))

  let isTellingLimit = false
  async function keepLimit() {
    const { is_allow_fill, pick_number_limit } = goods.data ?? {}
    const hasLimit = is_allow_fill === 0 && !isNoAmount(pick_number_limit)
    const isOver = hasLimit && Number(quantity.value) > Number(pick_number_limit)
    if (!isOver || isTellingLimit) return
    isTellingLimit = true
    await askModal({ content: `该商品的补货数量最多为${pick_number_limit}件`, showCancel: false })
    isTellingLimit = false
    quantity.value = String(pick_number_limit)
  }
  watch(quantity, keepLimit)

  /** Whether so many can be bought; the person is told why not. */
  function isReady() {
    const isPriced = !isNoAmount(total.value)
    const problem =
      goods.data && (quantityProblem(goods.data, quantity.value) ?? (isPriced ? undefined : '暂无补货价'))
    toast(problem)
    return Boolean(goods.data) && !problem
  }

  async function create(order: Parameters<typeof cloudStockApi.create>[0]) {
    try {
      return await cloudStockApi.create(order, { showLoading: true })
    } catch (failure) {
      // What it says no to may be the price.
      if (failure instanceof Refusal) void goods.load()
      throw failure
    }
  }

  return reactive({
    goods,
    create,
    quantity,
    total,
    hint: computed(() => (goods.data ? reductionHint(goods.data, total.value) : '')),
    isReady,
    order: computed(() => ({ goods_id, number: Number(quantity.value), pay_money: total.value })),
  })
}

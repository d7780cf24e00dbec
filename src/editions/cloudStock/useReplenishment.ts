import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import type { StockTrade } from '@/utils/api/records/cloudStock'
import { useLoad } from '@/utils/server/useLoad'
import { cloudStockApi } from './api'
import { quantityProblem, reductionHint, replenishTotal } from './replenishment'

/** Buying more of one goods item: what the typed quantity costs, and one order for it, however often it is paid. */
export function useReplenishment(goods_id: number) {
  const goods = useLoad(() => cloudStockApi.goods({ goods_id }))
  const quantity = ref('')
  const made = shallowRef<StockTrade>()
  const total = computed(() => (goods.data ? replenishTotal(goods.data, Number(quantity.value)) : '0.00'))

  let isTellingLimit = false
  async function keepLimit() {
    const { is_allow_fill, pick_number_limit } = goods.data ?? {}
    const isOver = is_allow_fill === 0 && pick_number_limit && Number(quantity.value) > pick_number_limit
    if (!isOver || isTellingLimit) return
    isTellingLimit = true
    await askModal({ content: `该商品的补货数量最多为${pick_number_limit}件`, showCancel: false })
    isTellingLimit = false
    quantity.value = String(pick_number_limit)
  }
  watch(quantity, () => {
    made.value = undefined
    void keepLimit()
  })

  /** The order to pay; nothing when the quantity won't do, which the person is told, or while they can't pay. */
  async function order(canPay = () => true) {
    if (!goods.data) return undefined
    const problem = quantityProblem(goods.data, quantity.value)
    if (problem) {
      toast(problem)
      return undefined
    }
    if (!canPay()) return undefined
    if (made.value) return made.value
    const { value: asked } = quantity
    const wanted = { goods_id, number: Number(asked), pay_money: total.value }
    const trade = await cloudStockApi.create(wanted, { showLoading: true })
    // What has been typed meanwhile isn't what would be charged.
    if (quantity.value !== asked) return undefined
    made.value = trade
    return trade
  }

  return reactive({
    goods,
    quantity,
    total,
    hint: computed(() => (goods.data ? reductionHint(goods.data, total.value) : '')),
    made,
    order,
  })
}

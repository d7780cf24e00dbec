import { computed, reactive, ref, shallowReactive } from 'vue'
import { cloudStockApi } from '@/editions/cloudStock/api'
import { askForm } from '@/modules/form/askForm'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { StockRow } from '@/utils/api/records/cloudStock'
import { useSubmit } from '@/utils/session/useSubmit'
import { pickUpProblem, replenishProblem } from './batchRules'
import { useStockCart } from './useStockCart'

export type BatchMode = 'fill' | 'pickUp'

/** Buying, or having sent, several goods at once: one of the two at a time, each with a cart that the mall keeps. */
export function useBatches() {
  const page = usePage()
  const mode = ref<BatchMode>()
  const remark = ref('')
  const fill = useStockCart({ load: cloudStockApi.fillCart, set: cloudStockApi.setFillCart, isPriced: true })
  const pickUp = useStockCart({ load: cloudStockApi.pickUpCart, set: cloudStockApi.setPickUpCart })
  const cart = computed(() => (mode.value === 'pickUp' ? pickUp : fill))

  /** The goods that the list has shown; a cart names its lines by their id alone. */
  const goods = shallowReactive(new Map<number, StockRow>())
  const lines = computed(() =>
    [...goods.values()].map((row) => ({ goods: row, num: cart.value.counts.get(row.goods_id) ?? 0 })),
  )

  const end = () => (mode.value = undefined)

  const checkouts = {
    fill: { problem: () => replenishProblem(lines.value), route: '/plugins/CloudStock/repairUpGoodsPay' },
    pickUp: {
      problem: () => pickUpProblem(lines.value, pickUp.cart?.cart_count),
      route: '/plugins/CloudStock/pickUpGoodsPay',
    },
  }
  const { submit: checkOut, busy } = useSubmit(async () => {
    const { value: batch } = mode
    if (!batch || !(await cart.value.settled())) return
    // The person may have left the batch, or begun the other one.
    if (mode.value !== batch) return
    const { problem, route } = checkouts[batch]
    const isEmpty = ![...cart.value.counts.values()].some(Boolean)
    const text = isEmpty ? '请先选择商品' : problem()
    if (text) return toast(text)
    end()
    page.open(route, { type: 'batch', remark: remark.value })
  })

  return reactive({
    mode,
    remark,
    fill,
    pickUp,
    cart,
    lines,
    busy,
    end,
    keep: (rows: readonly StockRow[]) => rows.forEach((row) => goods.set(row.goods_id, row)),
    async toggle(wanted: BatchMode) {
      mode.value = mode.value === wanted ? undefined : wanted
      if (mode.value && !(await cart.value.open()) && mode.value === wanted) end()
    },
    editRemark: () =>
      askForm({
        title: '备注',
        values: { remark: remark.value },
        fields: [{ name: 'remark', kind: 'textarea', maxlength: 200, placeholder: '请输入备注内容' }],
        send: async (typed) => void (remark.value = typed.remark),
      }),
    checkOut,
  })
}

export type Batches = ReturnType<typeof useBatches>

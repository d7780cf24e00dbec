import { computed, reactive } from 'vue'
import { useTrade } from '@/modules/cashier/useTrade'
import { keepInput, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { exactAdd, exactMultiply } from '@/utils/values/exact'
import { cloudStockThreeApi } from '../api'

const inventoryPage = '/customAddons2/CloudStockThree/MyInventory/inventory'

/** Other goods in place of those that a member holds: an order that is paid at once, or given up. */
export function useExchange(goods_id: number) {
  const page = usePage()
  const counts = reactive(new Map<number, number>())
  keepInput(counts)

  const offer = useLoad(async () => {
    const { goods, list = [] } = await cloudStockThreeApi.exchangeOffer({ goods_id })
    counts.clear()
    return { goods, list }
  })
  const countOf = (id: number) => counts.get(id) ?? 0
  const left = computed(() =>
    [...counts.values()].reduce((rest, num) => rest - num, offer.data?.goods?.num ?? 0),
  )
  const total = computed(() =>
    (offer.data?.list ?? []).reduce(
      (sum, { id, price }) => exactAdd(sum, exactMultiply(Number(price) || 0, countOf(id))),
      0,
    ),
  )

  /** The mall hasn't given the pieces back: the page says why, and stays. */
  let isHeld = false
  const trade = useTrade(
    ({ list }: { list: { goods_id: number; num: number }[]; cost: number }) =>
      cloudStockThreeApi.exchange({ goods_id, list }),
    {
      payment: (_, { cost }) => ({ total: cost, successPage: inventoryPage }),
      async close({ order_ids }) {
        isHeld = true
        await cloudStockThreeApi.cancelExchange({ id: order_ids })
        isHeld = false
      },
    },
  )
  const { submit: pay, busy } = useSubmit(async () => {
    const list = [...counts].flatMap(([id, num]) => (num ? [{ goods_id: id, num }] : []))
    if (!list.length) return toast('请选择置换商品')
    if (!(await trade.pay({ list, cost: total.value })) && !isHeld)
      page.open('/customAddons2/CloudStockThree/payment-status', { title: '置换', type: 'replenish_f' })
  })

  return reactive({
    offer,
    countOf,
    setCount: (id: number, num: number) => void counts.set(id, num),
    mostOf: (id: number) => left.value + countOf(id),
    total,
    pay,
    busy,
  })
}

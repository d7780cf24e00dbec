import { computed, reactive } from 'vue'
import { askPayment } from '@/modules/cashier/askPayment'
import { sendAmount } from '@/modules/transfer/sendAmount'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { paymentApi } from '@/utils/phone/pay'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/server/useSubmit'
import { exactAdd, exactMultiply } from '@/utils/values/exact'
import { cloudStockThreeApi } from '../api'
import type { ExchangeOrder } from '../api'

const inventoryPage = '/customAddons2/CloudStockThree/MyInventory/inventory'

/** Other goods in place of those that a member holds: an order that is paid at once, or given up. */
export function useExchange(goods_id: number) {
  const page = usePage()
  const counts = reactive(new Map<number, number>())
  let made: ExchangeOrder | undefined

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

  /** An order may have been paid in another app: then it stays. */
  async function goesOnPaid({ trade_id }: ExchangeOrder) {
    const isPaid = (await paymentApi.verify.reply({ trade_id })).code === 0
    if (isPaid) page.redirect(inventoryPage)
    return isPaid
  }

  async function giveUp(order: ExchangeOrder) {
    if (await goesOnPaid(order)) return
    await cloudStockThreeApi.cancelExchange({ id: order.order_ids })
    made = undefined
    page.open('/customAddons2/CloudStockThree/payment-status', { title: '置换', type: 'replenish_f' })
  }

  const { submit: pay, busy } = useSubmit(async () => {
    const list = [...counts].flatMap(([id, num]) => (num ? [{ goods_id: id, num }] : []))
    if (!list.length) return toast('请选择置换商品')
    // More may be chosen while the order is made.
    const cost = total.value
    if (made) {
      // It couldn't be given up before, and still holds its pieces.
      if (await goesOnPaid(made)) return
      await cloudStockThreeApi.cancelExchange.reply({ id: made.order_ids })
    }
    const reply = await sendAmount(cloudStockThreeApi.exchange.reply({ goods_id, list }), offer.load)
    made = reply?.data
    if (!made) return
    const outcome = await askPayment({ ...made }, { page, total: cost, successPage: inventoryPage })
    if (outcome === 'left') await giveUp(made)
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

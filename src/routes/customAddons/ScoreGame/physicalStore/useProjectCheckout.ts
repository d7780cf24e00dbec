import { computed, reactive, ref, shallowRef, watch, type Ref } from 'vue'
import { scoreOrderApi, ScoreOrderStatus } from '@/editions/scoreGame/orderApi'
import { pickedCard } from '@/editions/scoreGame/pickedCard'
import type krPayment from '@/modules/cashier/krPayment.vue'
import { useTradeOnPage } from '@/modules/cashier/useTrade'
import { onPageShow, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { static_img_url } from '@/utils/mall/mall'
import { given, Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { hasLooked } from '@/utils/server/unanswered'
import { useSubmit } from '@/utils/session/useSubmit'
import { requireLogin } from '@/utils/session/session'
import { projectOrderApi, type OfferedCard, type ScoreOrderRequest } from './api'

export const orderList = '/customAddons/ScoreGame/physicalStore/orderList'

/** A card that was picked on its own page, as the server's previews name one. */
function readPicked(): OfferedCard | undefined {
  const picked = pickedCard.get()
  if (!picked) return undefined
  const { name = '', background = '', background_type = 0 } = picked.card ?? {}
  const pic_url = background && Number(background_type) === 0 ? static_img_url(background) : background
  return { id: picked.id, card_name: name, pic_url, num: picked.num }
}

/**
 * The order of a project, whose price depends on how it is paid: one use of a service card, or what the cashier on the
 * page takes. Either is chosen before the order is made, never both.
 */
export function useProjectCheckout(
  { type, data: params }: ScoreOrderRequest,
  payment: Readonly<Ref<InstanceType<typeof krPayment> | null>>,
) {
  const page = usePage()
  const payType = ref<number | number[]>()
  const usesCard = ref(false)
  const picked = shallowRef<OfferedCard>()
  pickedCard.remove()

  // --- the price ---
  const choice = () => JSON.stringify(usesCard.value ? 'card' : payType.value)
  const preview = useLoad(
    async () => {
      const asked = choice()
      const data = { ...params, ...(payType.value && { pay_type: payType.value }) }
      const shown = await given(projectOrderApi.preview({ type, data }))
      // Where there is none, servers also write an empty list.
      return { ...shown, asked, secondary_card: shown.secondary_card?.id ? shown.secondary_card : undefined }
    },
    { immediate: false },
  )
  /** The last preview has failed: what is shown isn't what would be charged. */
  const isOutdated = () => preview.data?.asked !== choice()
  onPageShow(() => {
    picked.value = readPicked()
    void preview.load()
  })
  const group = computed(() => preview.data?.group_order_goods?.[0])
  watch(
    () => preview.data,
    (shown) => (usesCard.value &&= Boolean(shown?.secondary_card)),
  )
  const card = computed(() =>
    preview.data?.secondary_card ? (picked.value ?? preview.data.secondary_card) : undefined,
  )

  function chooseCard() {
    if (usesCard.value) return
    usesCard.value = true
    payType.value = undefined
    payment.value?.clear()
    void preview.load()
  }
  function choosePayType(chosen?: number | number[]) {
    usesCard.value = false
    payType.value = chosen
    void preview.load()
  }

  // --- the order ---
  /** No reply came to the last order: it may exist. */
  let isUncertain = false

  const newestOrder = async () =>
    (await scoreOrderApi.list({ page: 1, limit: 1 }, { showLoading: false }))?.list?.[0]
  /** Of the newest order from before; nothing where the mall doesn't tell. */
  let idBefore: Promise<number | undefined> | undefined
  function lookBefore() {
    idBefore = newestOrder().then(
      (order) => order?.id ?? 0,
      () => undefined,
    )
  }
  onPageShow(() => {
    if (!isUncertain) lookBefore()
  })

  /** The newest order, where it is for the same. */
  async function newestOfSame() {
    const order = await newestOrder()
    const wanted = group.value?.goods[0]?.goods_details[0]
    const line = order?.order_detail[0]
    const isSame =
      line?.project_name === wanted?.project_name && line?.project_source_name === wanted?.project_source_name
    return isSame ? order : undefined
  }
  /** What that call has made. */
  async function findLost() {
    const [order, before] = [await newestOfSame(), await idBefore]
    return order?.id === before ? undefined : order
  }
  /** Its payment can be begun here alone: without its trade it is of no use. */
  async function cancelUnpaid(order: Awaited<ReturnType<typeof newestOfSame>>) {
    if (order?.order_status === ScoreOrderStatus.unpaid) await scoreOrderApi.cancel({ id: order.id })
  }

  async function create(payment: Pick<ScoreOrderRequest['data'], 'pay_type' | 'card_id'>) {
    // The list has told what came of the last one.
    if (isUncertain) hasLooked()
    try {
      const trade = await projectOrderApi.create({ type, data: { ...params, ...payment } })
      isUncertain = false
      lookBefore()
      pickedCard.remove()
      return trade
    } catch (failure) {
      isUncertain = !(failure instanceof Refusal)
      throw failure
    }
  }

  async function payByCard({ id: card_id }: OfferedCard) {
    await create({ pay_type: 0, card_id })
    if (page.hasLeft()) toast('支付成功')
    const amounts = group.value?.mch_order_info
    page.redirect('./paySuccess', { params: amounts ? { shop_id: params.shop_id, ...amounts } : {} })
  }

  const atCashier = useTradeOnPage(payment, {
    wish: () => `${choice()} ${preview.data?.total_pay_money}`,
    close: async () => cancelUnpaid(await newestOfSame()),
    async create() {
      const trade = await create({ pay_type: payType.value })
      page.reloadAs(orderList)
      return trade
    },
  })

  const { submit, busy } = useSubmit(async () => {
    if (!requireLogin()) return
    if (preview.loading) return toast('正在更新价格，请稍候')
    if (!preview.data || isOutdated()) {
      await preview.load()
      return isOutdated() || toast('价格已更新，请确认后再支付')
    }
    // A payment in another app may have arrived before something else was chosen.
    if (await atCashier.settle()) return
    const lost = isUncertain ? await findLost() : undefined
    if (lost?.order_status === ScoreOrderStatus.waiting) return page.redirect(orderList)
    await cancelUnpaid(lost)
    if (usesCard.value && card.value) await payByCard(card.value)
    else if (payType.value) await atCashier.pay()
  })

  return reactive({
    preview,
    group,
    card,
    usesCard,
    chooseCard,
    choosePayType,
    total: computed(() => (usesCard.value ? 0 : preview.data?.total_pay_money)),
    isReady: computed(() => Boolean(usesCard.value || payType.value)),
    trade: atCashier.trade,
    submit,
    busy,
  })
}

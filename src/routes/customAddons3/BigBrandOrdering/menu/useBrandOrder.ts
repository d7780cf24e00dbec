import { computed, reactive, readonly, ref, shallowRef } from 'vue'
import { askPayment, type Trade } from '@/modules/cashier/askPayment'
import { goOnPaid } from '@/modules/cashier/resultAddress'
import { useCheckoutTrade } from '@/modules/cashier/useCheckoutTrade'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { recordOf, Refusal, reportFailure } from '@/utils/server/failure'
import { newestOnly } from '@/utils/server/useLoad'
import { hasLooked } from '@/utils/server/unanswered'
import { useSubmit } from '@/utils/session/useSubmit'
import { chainAnswer } from '../chainAnswer'
import { brandMenuApi, type BrandOrderPreview, type BrandOrderQuery, type CreatedBrandOrder } from './api'
import { orderOptions } from './chains'
import { findLostOrder } from './lostOrder'
import type { BrandCartState } from './useBrandCart'
import type { BrandPlace } from './useBrandPlace'

const orderList = '/customAddons3/BigBrandOrdering/orderList'

/** Prices what lies in the cart, orders it, and takes the money for it. */
export function useBrandOrder(cart: BrandCartState, place: () => BrandPlace) {
  const page = usePage()
  const isOpen = ref(false)
  const usesCard = ref(true)
  const remark = ref('')
  const former = useCheckoutTrade<Trade & { successPage: string }>()

  function query(): BrandOrderQuery {
    const { brand, storeCode, cityId, address_id, shopping_type, latitude, longitude } = place()
    return {
      shopping_type,
      cityId: cityId || 4,
      address_id: address_id || 0,
      brand: brand || 'cot',
      storeCode,
      is_use_buying_card: usesCard.value ? 1 : 0,
      remark: remark.value,
      goods: cart.lines.map((line) => ({
        goods_id: line.goods_id ?? String(line.id),
        skuNo: line.skuCode || line.skuName || '',
        num: line.count,
        extra: orderOptions(brand, line),
      })),
      longitude,
      latitude,
    }
  }

  const priced = shallowRef<{ preview: BrandOrderPreview; asked: BrandOrderQuery }>()
  /** A remark costs nothing. */
  const priceOf = (asked?: BrandOrderQuery) => JSON.stringify({ ...asked, remark: '' })
  const isOutdated = () => priceOf(priced.value?.asked) !== priceOf(query())

  const ask = newestOnly(async () => {
    const asked = query()
    const call = brandMenuApi.preview.reply(asked, { showLoading: true })
    return { asked, preview: await chainAnswer(call, '获取订单信息失败') }
  })
  async function price() {
    const answer = await ask()
    if (answer) priced.value = answer.result
  }

  async function create(shown: BrandOrderPreview): Promise<CreatedBrandOrder> {
    const sent = query()
    if (cart.isSent) {
      const found = await findLostOrder(sent, shown)
      if (found) return found
      hasLooked()
    }
    cart.markSent(true)
    try {
      const call = brandMenuApi.create.reply(sent, { showLoading: '创建订单中...' })
      return await recordOf(chainAnswer(call, '创建订单失败'))
    } catch (failure) {
      if (failure instanceof Refusal) cart.markSent(false)
      throw failure
    }
  }

  const { submit: checkout } = useSubmit(async () => {
    await price()
    isOpen.value = true
  })

  const { submit: confirm, busy } = useSubmit(async () => {
    const { preview } = priced.value ?? {}
    if (!preview?.goods?.length) return toast('订单数据不完整，请重新下单')
    if (isOutdated()) {
      await price()
      return toast('价格已更新，请确认后再提交')
    }
    const paid = await former.paid()
    if (paid) return goOnPaid(page, paid.successPage, paid)
    const { transaction, surplus_second, pay_success_page } = await create(preview)
    cart.empty()
    remark.value = ''
    isOpen.value = false
    // The cart is empty: a reload leads to where the order is.
    page.reloadAs(orderList)
    const successPage = resultRoute(pay_success_page) || orderList
    former.keep({ ...transaction, successPage })
    const outcome = await askPayment(transaction, {
      page,
      total: preview.total_pay_price,
      secondsLeft: surplus_second || 600,
      successPage,
      confirmsLeaving: true,
    })
    page.reloadAs()
    // There it can still be paid, or one sees that it is closed.
    if (outcome !== 'paid') page.open(orderList)
  })

  return reactive({
    isOpen,
    remark,
    usesCard: readonly(usesCard),
    switchCard() {
      usesCard.value = !usesCard.value
      price().catch(reportFailure)
    },
    preview: computed(() => priced.value?.preview),
    checkout,
    confirm,
    busy,
  })
}

export type BrandOrder = ReturnType<typeof useBrandOrder>

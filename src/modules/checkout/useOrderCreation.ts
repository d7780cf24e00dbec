import { computed, reactive, ref, shallowRef } from 'vue'
import { askModal } from '@/platform/modal'
import { formatAddress, onBackPress, redirectTo, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { isInstallAddons } from '@/utils/addons'
import { mallApi } from '@/utils/api'
import { prescriptionOnly } from '@/utils/api/records/goods'
import type { CreatedOrder, OrderPreview } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import { accepted, reportFailure } from '@/utils/failure'
import { scoreName } from '@/utils/money'
import { getPlatform } from '@/utils/platformCode'
import { requireLogin } from '@/utils/session'
import { NoReply } from '@/utils/transport'
import { useSubmit } from '@/utils/useSubmit'
import type { CheckoutRules } from '../orderKinds'
import { findLostOrder } from './lostOrder'
import { prescriptionApi } from './orderChecks'
import { resultRoute } from './resultRoute'
import type { CheckoutStart } from './submitQuery'
import type { OrderPrice } from './useOrderPrice'

/** Refuses the order with a text while something is missing. */
export type CheckoutGuard = () => string | undefined

const paidOrders = '/plugins/pages/order/list?tabIndex=2'
const unpaidOrders = '/plugins/pages/order/list?tabIndex=1'

/** Makes the order once and hands its trade to the cashier, as often as that is opened. */
export function useOrderCreation(start: CheckoutStart, rules: CheckoutRules, price: OrderPrice) {
  const page = usePage()
  const remarks = reactive<Record<number, string>>({})
  const guards = new Set<CheckoutGuard>()
  const needsRealName = ref(false)
  const created = shallowRef<CreatedOrder>()
  const payOrder = shallowRef<PayOrder>()
  const pages = shallowRef({ success: '', fail: unpaidOrders })
  const payShow = ref(false)
  const isPaid = ref(false)
  /** No reply came to the last create call: the order may exist. */
  let isUncertain = false

  function remark() {
    const typed = price.shops.value.map(({ mchId }) => [String(mchId), remarks[mchId]?.trim() ?? ''] as const)
    const written = typed.filter(([, text]) => text)
    return rules.remark === 'joined'
      ? written.map(([, text]) => text).join('；')
      : Object.fromEntries(written)
  }

  function missing() {
    if (price.preview.value?.is_address === 1 && !price.order.address_id) return '请先添加地址'
    return [...guards].map((guard) => guard()).find(Boolean)
  }

  /** Goods on prescription: once paid, a doctor asks the questions. */
  async function nameConsultationPage([orderId]: number[]) {
    const isOnPrescription = price.firstGoods.value?.goods_details[0]?.goods_subtype === prescriptionOnly
    if (!isOnPrescription || !orderId || !isInstallAddons('CloudPrescription')) return
    const { url } = await accepted(prescriptionApi.link({ order_id: orderId, device_type: getPlatform() }))
    const success = formatAddress({
      route: '/customAddons2/DunmerePharmacy/Telemedicine/index',
      query: { url },
    })
    pages.value = { ...pages.value, success }
  }

  /** Tells the template's owner; nothing waits for it. */
  function tagTemplate(template: number | undefined, orderIds: number[]) {
    if (!rules.tagsTemplates || !template || template <= 0) return
    mallApi.EightOutTwo.order_source({ order_id: orderIds })
      .then((reply) => reply.code !== 0 && toast(reply.msg))
      .catch(reportFailure)
  }

  function keep(
    made: CreatedOrder,
    { success = '', fail = unpaidOrders }: { success?: string; fail?: string } = {},
  ) {
    isUncertain = false
    created.value = made
    price.isFixed.value = true
    pages.value = { success: start.successPage || success, fail: start.failPage ?? fail }
    // The goods have left the cart, and a second order of them isn't wanted.
    page.reloadAs(pages.value.fail)
  }

  async function send(shown: OrderPreview) {
    const { type, data } = price.request()
    const sent = { type, data: { ...data, remark: remark() } }
    try {
      return await rules.create(data)(rules.body?.(sent, shown) ?? { ...sent }, { showLoading: true })
    } catch (failure) {
      isUncertain ||= failure instanceof NoReply
      throw failure
    }
  }

  async function create(shown: OrderPreview) {
    const lost = isUncertain && (await findLostOrder(shown))
    if (lost) return keep(lost)
    const question = rules.confirm?.text(shown, scoreName())
    if (rules.confirm && question && !(await askModal({ content: question })))
      return redirectTo(rules.confirm.declined)

    const reply = await send(shown)
    isUncertain = false
    const made = (await accepted(reply, rules.accepted)) ?? {}
    const { success, fail } = rules.results?.(made, price.order) ?? {}
    const hasTrade = Boolean(rules.trade ?? made.transaction?.trade_no)
    // With a code in place of a trade the mall wants the person's real name first.
    if (!hasTrade && reply.code !== 0) needsRealName.value = true
    else if (!hasTrade || shown.is_need_pay === 0) redirectTo(success || paidOrders)
    else {
      keep(made, { success: success || resultRoute(made.pay_success_page), fail })
      const orderIds = made.transaction?.order_ids ?? []
      tagTemplate(price.order.eight_template_id, orderIds)
      if (!pages.value.success) nameConsultationPage(orderIds).catch(reportFailure)
    }
  }

  async function openCashier(made: CreatedOrder) {
    if (!payOrder.value) {
      const trade = rules.trade ? await rules.trade(made) : made.transaction
      if (!trade) return
      const { trade_no, trade_id, order_ids } = trade
      payOrder.value = { trade_no, trade_id, order_ids, ...(rules.paySource && { source: rules.paySource }) }
    }
    payShow.value = true
  }

  const { submit, busy } = useSubmit(async () => {
    if (!created.value) {
      if (!requireLogin()) return
      if (price.isPricing.value || !price.preview.value) return toast('正在更新价格，请稍候')
      if (price.isOutdated.value) {
        await price.refresh()
        return price.isOutdated.value || toast('价格已更新，请确认后再提交')
      }
      const text = missing()
      if (text) return toast(text)
      await create(price.preview.value)
    }
    if (created.value) await openCashier(created.value)
  })

  // An order that exists and isn't paid waits in the order list, not in the cart that was left.
  onBackPress(() => {
    if (!created.value || isPaid.value || payShow.value) return false
    page.later(0, () => redirectTo(pages.value.fail))
    return true
  })

  return {
    remarks,
    needsRealName,
    submit,
    busy,
    created: computed(() => created.value),
    payOrder,
    payShow,
    successPage: computed(() => pages.value.success),
    paid: () => void (isPaid.value = true),
    /** The trade has lapsed: the next press makes the order anew. */
    recreate() {
      page.reloadAs()
      created.value = undefined
      price.isFixed.value = false
      payOrder.value = undefined
      payShow.value = false
      void price.refresh()
    },
    /** A panel names what it still needs before the order can be made; returns the function that takes it back. */
    guard(check: CheckoutGuard) {
      guards.add(check)
      return () => guards.delete(check)
    },
  }
}

import { computed, reactive, ref, shallowRef } from 'vue'
import { askModal } from '@/platform/modal'
import { formatAddress, onBackPress, redirectTo, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { isInstallAddons } from '@/utils/addons'
import { mallApi } from '@/utils/api'
import type { CreatedOrder } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import { accepted, reportFailure } from '@/utils/failure'
import { getPlatform } from '@/utils/platformCode'
import { requireLogin } from '@/utils/session'
import { useSubmit } from '@/utils/useSubmit'
import type { CheckoutRules } from '../orderKinds'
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
  const root = useRootStore()
  const remarks = reactive<Record<number, string>>({})
  const guards = new Set<CheckoutGuard>()
  const needsRealName = ref(false)
  const created = shallowRef<CreatedOrder>()
  const payOrder = shallowRef<PayOrder>()
  const pages = shallowRef({ success: '', fail: unpaidOrders })
  const payShow = ref(false)
  const isPaid = ref(false)

  function remark() {
    const typed = price.shops.value.map(({ mchId }) => [String(mchId), remarks[mchId]?.trim() ?? ''] as const)
    const written = typed.filter(([, text]) => text)
    return rules.remark === 'joined' ? written.map(([, text]) => text).join('；') : Object.fromEntries(written)
  }

  function missing() {
    if (price.preview.value?.is_address === 1 && !price.order.address_id) return '请先添加地址'
    return [...guards].map((guard) => guard()).find(Boolean)
  }

  /** Goods on prescription: once paid, a doctor asks the questions. */
  async function consultationPage([orderId]: number[]) {
    const isOnPrescription = price.firstGoods.value?.goods_details[0]?.goods_subtype === 1
    if (!isOnPrescription || !orderId || !isInstallAddons('CloudPrescription')) return ''
    const { code, data } = await prescriptionApi.link({ order_id: orderId, device_type: getPlatform() })
    const route = '/customAddons2/DunmerePharmacy/Telemedicine/index'
    return code === 0 ? formatAddress({ route, query: { url: data.url } }) : ''
  }

  /** Tells the template's owner; nothing waits for it. */
  function tagTemplate(template: number | undefined, orderIds: number[]) {
    if (!rules.tagsTemplates || !template || template <= 0) return
    mallApi.EightOutTwo.order_source({ order_id: orderIds })
      .then((reply) => reply.code !== 0 && toast(reply.msg))
      .catch(reportFailure)
  }

  async function create() {
    const shown = price.preview.value
    if (!shown) return
    const question = rules.confirm?.(shown, root.mallConfig.global_text?.score_name || '积分')
    if (question && !(await askModal({ content: question }))) return
    const { type, data } = price.request()
    const sent = { type, data: { ...data, remark: remark() } }
    const reply = await rules.create(data)(rules.body?.(sent, shown) ?? { ...sent }, { showLoading: true })
    const result = await accepted(reply, rules.accepted)
    const { success = '', fail } = rules.results?.(result ?? {}, data) ?? {}
    if (!result?.transaction?.trade_no) {
      // Without a trade and with a code the mall wants the person's real name first; without either it costs nothing.
      if (reply.code !== 0) needsRealName.value = true
      else redirectTo(success || paidOrders)
      return
    }
    const { trade_no, trade_id, order_ids } = result.transaction
    created.value = result
    price.isFixed.value = true
    pages.value = {
      success: success || resultRoute(result.pay_success_page) || (await consultationPage(order_ids)),
      fail: start.failPage ?? fail ?? unpaidOrders,
    }
    payOrder.value = { trade_no, trade_id, order_ids, ...(rules.paySource && { source: rules.paySource }) }
    payShow.value = true
    tagTemplate(data.eight_template_id, order_ids)
  }

  const { submit, busy } = useSubmit(async () => {
    if (created.value) {
      payShow.value = true
      return
    }
    if (!requireLogin()) return
    if (price.isPricing.value) return toast('正在更新价格，请稍候')
    const text = missing()
    if (text) return toast(text)
    await create()
  })

  // An order that exists and isn't paid waits in the order list, not in the cart that was left.
  onBackPress(() => {
    if (!created.value || isPaid.value) return false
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

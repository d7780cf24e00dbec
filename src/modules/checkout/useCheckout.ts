import { computed, reactive, ref, shallowRef } from 'vue'
import { onBackPress, onPageShow, openPage, redirectTo, usePage } from '@/platform/pages'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { isInstallAddons } from '@/utils/addons'
import { mallApi } from '@/utils/api'
import { CouponType } from '@/utils/api/records/coupon'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { CreatedOrder, OrderPreview, SubmitRequest } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import { accepted, failureText, Refusal, reportFailure } from '@/utils/failure'
import { isLogin, loginModel } from '@/utils/session'
import { useSubmit } from '@/utils/useSubmit'
import type { CheckoutRules } from '../orderKinds'
import { addressOf, shopRows } from './previewRows'
import { resultRoute } from './resultRoute'
import type { CheckoutStart } from './submitQuery'

/** Refuses the order with a text while something is missing. */
export type CheckoutGuard = () => string | undefined

const unpaidOrders = '/plugins/pages/order/list?tabIndex=1'
const needsInvitation = '绑定邀请码'

/**
 * One order from its first preview to the cashier. Every amount is the server's: each choice previews anew, the newest
 * preview wins, and no order is created while one is on its way. What was created once is paid, never created again.
 */
export function useCheckout(start: CheckoutStart, rules: CheckoutRules) {
  const page = usePage()
  const root = useRootStore()
  const order = reactive(start.order)
  const preview = shallowRef<OrderPreview>()
  const failure = ref('')
  const remarks = reactive<Record<number, string>>({})
  const invites = ref(false)
  const needsRealName = ref(false)
  const previewing = ref(false)
  /** What the shopper ordered before coupons raised it. */
  let ownQuantity: number | undefined
  const guards = new Set<CheckoutGuard>()
  let round = 0
  let triedDefaultAddress = false

  const isCommunityOrder = () => isInstallAddons('Community') && start.key !== 'Store'
  if (isCommunityOrder()) order.location_style = 3

  const address = computed(() => addressOf(preview.value))
  const deduct = computed(() => preview.value?.marketing?.deduct)
  const shops = computed(() => shopRows(preview.value))
  /** The first goods item of the order, whose kind decides which panels show. */
  const firstGoods = computed(() => {
    const goods = preview.value?.group_order_goods[0]?.goods
    return goods?.[start.goodsIds[0] ?? ''] ?? Object.values(goods ?? {})[0]
  })

  function request(): SubmitRequest {
    const place = isCommunityOrder() && ['mall', 'Rebate'].includes(start.key) ? root.location : null
    return {
      type: start.type,
      data: { ...order, ...(place && { latitude: place.latitude, longitude: place.longitude }) },
    }
  }

  /** Fills in what the shopper would choose anyway; true when the order has changed by it and is priced once more. */
  async function fillDefaults(shown: OrderPreview) {
    const found = addressOf(shown)
    order.address_id = found?.id ?? 0
    order.contact_name = found?.name ?? ''
    order.contact_phone = found?.mobile ?? ''
    if (found) triedDefaultAddress = false
    else if (shown.is_address === 1 && !triedDefaultAddress) {
      triedDefaultAddress = true
      const book = await mallApi.user.address()
      const list = book.code === 0 ? book.data.list : []
      const chosen = list.find((entry) => entry.is_default === 1) ?? list[0]
      if (chosen) {
        order.address_id = chosen.id
        return true
      }
    }
    const [card] = shown.marketing?.deduct?.member_card?.list ?? []
    if (isInstallAddons('MembersCard') && card && !order.user_card_ids?.length) {
      order.user_card_ids = [card.id]
      return true
    }
    const [shipping] = shown.shipping_type_list ?? shown.option_list?.map(({ key, name }) => ({ id: key, name })) ?? []
    order.shipping_type ||= shown.shipping_type || shipping?.id
    return false
  }

  async function price(mine: number): Promise<void> {
    const shown = await accepted(rules.preview(request(), { showLoading: !preview.value }))
    if (mine !== round) return
    const changed = await fillDefaults(shown)
    if (mine !== round) return
    if (changed) return price(mine)
    preview.value = shown
    failure.value = ''
  }

  /** Asks the server for the price of what is chosen now. Without a first price there is nothing to stay for. */
  async function refresh() {
    const mine = ++round
    previewing.value = true
    try {
      await price(mine)
    } catch (error) {
      if (mine !== round) return
      if (error instanceof Refusal && error.reply.code === 1 && error.message.includes(needsInvitation)) {
        invites.value = true
        return
      }
      reportFailure(error)
      failure.value = failureText(error) ?? '加载失败'
      if (error instanceof Refusal && !preview.value) page.backLater(2000)
    } finally {
      if (mine === round) previewing.value = false
    }
  }

  // --- choices ---

  function takeAddress(id: number) {
    order.address_id = id
    triedDefaultAddress = false
    if (rules.previews === 'once') void refresh()
  }

  async function goAddress() {
    const book = address.value ? undefined : await mallApi.user.address({}, { showLoading: true })
    if (address.value || (book?.code === 0 && book.data.list.length)) {
      openPage('/plugins/pages/settings/address', { type: 'address' }, { on: { setAddressId: ({ id }) => takeAddress(id) } })
    } else {
      openPage('/plugins/pages/settings/edit-address', { id: 0 }, { on: { getAddressInfo: ({ id }) => takeAddress(id) } })
    }
  }

  /** Points, credit and the server's other deductions exclude coupons. */
  function switchDeduction(field: `is_use_${string}`, on: boolean) {
    order[field] = on
    if (on) order.user_coupon_ids = []
    return refresh()
  }

  /** One exchange coupon pays for one unit: the quantity follows the coupons and returns to the shopper's own. */
  async function matchQuantity(coupons: number) {
    const wanted = Math.max(ownQuantity ?? 1, coupons)
    if (start.type !== 'cart') {
      order.num = wanted
      return
    }
    const held = firstGoods.value?.num ?? 0
    const goods_id = start.goodsIds[0] ?? 0
    const attr_id = order.attr_ids?.[0] ?? 0
    if (wanted === held) return
    if (!order.marketing_type) {
      await accepted(mallApi.cart.updateCart({ goods_id, attr_id, num: wanted }, { showLoading: true }))
      order.num = wanted
    } else if (wanted > held) {
      const store_id = [order.store_id ?? 0].flat()[0] ?? 0
      await accepted(mallApi.Store.addCart({ goods_id, attr_id, store_id, num: wanted - held }, { showLoading: true }))
    }
  }

  const { submit: takeCoupons } = useSubmit(async ({ ids, type }: { ids: number[]; type: number }) => {
    ownQuantity ??= firstGoods.value?.num
    await matchQuantity(type === CouponType.exchange ? ids.length : 0)
    order.user_coupon_ids = ids
    await refresh()
  })

  // --- create and pay ---

  const created = shallowRef<CreatedOrder>()
  const payOrder = shallowRef<PayOrder>()
  const successPage = ref('')
  const failPage = ref('')
  const payShow = ref(false)

  function remark() {
    const typed = shops.value.map(({ mchId }) => [String(mchId), remarks[mchId]?.trim() ?? ''] as const)
    const written = typed.filter(([, text]) => text)
    return rules.remark === 'joined' ? written.map(([, text]) => text).join('；') : Object.fromEntries(written)
  }

  function missing() {
    if (preview.value?.is_address === 1 && !order.address_id) return '请先添加地址'
    for (const guard of guards) {
      const text = guard()
      if (text) return text
    }
    return undefined
  }

  async function create() {
    const shown = preview.value
    if (!shown) return
    const question = rules.confirm?.(shown, root.mallConfig.global_text?.score_name || '积分')
    if (question && !(await askModal({ content: question }))) return
    const { type, data } = request()
    const sent = { type, data: { ...data, remark: remark() } }
    const reply = await rules.create(data)(rules.body?.(sent, shown) ?? { ...sent }, { showLoading: true })
    const result = await accepted(reply, rules.accepted)
    if (!result?.transaction?.trade_no) {
      // Created means that there is something to pay; this reply asks for the person's real name first.
      if (reply.code !== 0) needsRealName.value = true
      else finishUnpaid(result)
      return
    }
    const results = rules.results?.(result, data) ?? {}
    created.value = result
    successPage.value = results.success || resultRoute(result.pay_success_page)
    failPage.value = start.failPage ?? results.fail ?? unpaidOrders
    const { trade_no, trade_id, order_ids } = result.transaction
    payOrder.value = { trade_no, trade_id, order_ids, ...(rules.paySource && { source: rules.paySource }) }
    payShow.value = true
    tagEightTemplate(data.eight_template_id, order_ids)
  }

  /** An order that costs nothing has no trade: it is done. */
  function finishUnpaid(result: CreatedOrder | null) {
    toast('下单成功')
    redirectTo(rules.results?.(result ?? {}, order).success || '/plugins/pages/order/list?tabIndex=2')
  }

  function tagEightTemplate(template: number | undefined, orderIds: number[]) {
    if (!template || template <= 0) return
    mallApi.EightOutTwo.order_source({ order_id: orderIds })
      .then((reply) => reply.code !== 0 && toast(reply.msg))
      .catch(reportFailure)
  }

  const { submit, busy } = useSubmit(async () => {
    if (created.value) {
      payShow.value = true
      return
    }
    if (isLogin() !== 'login') return loginModel()
    if (previewing.value) return toast('正在更新价格，请稍候')
    const text = missing()
    if (text) return toast(text)
    await create()
  })

  /** The trade has lapsed: the next press makes the order anew. */
  function recreate() {
    created.value = undefined
    payOrder.value = undefined
    payShow.value = false
    void refresh()
  }

  let isPaid = false
  // An order that exists and isn't paid waits in the order list, not in the cart that was left.
  onBackPress(() => {
    if (!created.value || isPaid) return false
    page.later(0, () => redirectTo(failPage.value))
    return true
  })

  let isFirstShow = true
  onPageShow(() => {
    const isDue = isFirstShow || (rules.previews !== 'once' && !created.value)
    isFirstShow = false
    if (isDue) void refresh()
  })

  return reactive({
    order,
    preview: computed(() => preview.value),
    failure: computed(() => failure.value),
    previewing: computed(() => previewing.value),
    shops,
    deduct,
    address,
    firstGoods,
    coupons: computed<CouponRecord[]>(() => deduct.value?.coupon?.list ?? []),
    remarks,
    /** The referral code has to be bound first. */
    invites,
    needsRealName,
    refresh,
    goAddress,
    switchDeduction,
    takeCoupons,
    submit,
    busy,
    recreate,
    created: computed(() => created.value),
    payOrder,
    payShow,
    successPage,
    paid: () => void (isPaid = true),
    /** A panel names what it still needs before the order can be made; returns the function that takes it back. */
    guard(check: CheckoutGuard) {
      guards.add(check)
      return () => guards.delete(check)
    },
  })
}

export type Checkout = ReturnType<typeof useCheckout>

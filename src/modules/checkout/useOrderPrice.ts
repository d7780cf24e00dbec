import { computed, reactive, ref, shallowRef } from 'vue'
import { askReferralCode } from '@/components/referralCode'
import { onPageShow, usePage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { isInstallAddons } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import type { OrderAddressInfo, OrderData, PricePreview, SubmitRequest } from '@/utils/api/records/checkout'
import { prescriptionOnly } from '@/utils/api/records/goods'
import {
  answered,
  failureText,
  given,
  isLoginMissing,
  listed,
  Refusal,
  reportFailure,
} from '@/utils/server/failure'
import { isLogin, loginModel } from '@/utils/session/session'
import { checkoutOf, type CheckoutRules } from '../orderKinds'
import { addressOf, deliveryTypes, shopRows } from './previewRows'
import type { CheckoutStart } from './submitQuery'

const needsInvitation = '绑定邀请码'

/** What is ordered and what the server asks for it. The newest preview wins. */
export function useOrderPrice(start: CheckoutStart, rules: CheckoutRules) {
  const page = usePage()
  const root = useRootStore()
  const order = reactive(start.order)
  const preview = shallowRef<PricePreview>()
  const failure = ref('')
  const isPricing = ref(false)
  /** The last price could not be had: what is shown is not what the order would cost. */
  const isOutdated = ref(false)
  /** The address that was chosen since the last price, and to which the server refuses one. */
  const refusedAddress = shallowRef<OrderAddressInfo>()
  /** The order exists: its price is no longer asked for. */
  const isFixed = ref(false)
  let round = 0
  let lastPrice = 0
  /** Ends with the last change that itself takes time, and the price of it. */
  let changes: Promise<unknown> = Promise.resolve()
  let triedDefaultAddress = false
  /** The usual address can't be had: the shopper may well have some to choose from. */
  const isAddressUnknown = ref(false)
  let askedForLogin = false
  let dropCoupons = async () => {
    order.user_coupon_ids = []
  }
  /** Where orders are priced once: the person is among their addresses, and may edit the chosen one. */
  let isAmongAddresses = false

  const noAddress = rules.sendsAddress ? undefined : 0
  const community = start.key ? checkoutOf(start.key).community : 'nothing'
  const isCommunityOrder = () => isInstallAddons('Community') && community !== 'nothing'
  if (isCommunityOrder()) order.location_style = 3
  /** Before anything was chosen. */
  const opened: OrderData = { ...order, user_coupon_ids: [] }

  /** The first goods item of the order, whose kind decides which panels show. */
  const firstGoods = computed(() => {
    const goods = preview.value?.group_order_goods?.[0]?.goods
    return goods?.[start.goodsIds[0] ?? ''] ?? Object.values(goods ?? {})[0]
  })

  /** What a doctor has to prescribe, wherever it stands: other goods may have lain above it in the cart. */
  const medicine = computed(() =>
    (preview.value?.group_order_goods ?? [])
      .flatMap(({ goods }) => Object.values(goods ?? {}))
      .find(({ goods_details: [line] = [] }) => line?.goods_subtype === prescriptionOnly),
  )

  function request(asked: OrderData = order): SubmitRequest {
    const { latitude = 0, longitude = 0 } = root.location ?? {}
    const isPlaced = isCommunityOrder() && community === 'place'
    return { type: start.type, data: { ...asked, ...(isPlaced && { latitude, longitude }) } }
  }

  async function defaultAddress() {
    try {
      const list = await listed(mallApi.user.address({}, { showLoading: !preview.value }))
      isAddressUnknown.value = false
      return list.find((entry) => entry.is_default === 1) ?? list[0]
    } catch (error) {
      isAddressUnknown.value = true
      if (!page.isLeaving()) reportFailure(error)
      return undefined
    }
  }

  /** The server's choice, or the first way, until the shopper chooses; true when what they chose is no longer offered. */
  function chooseDelivery(shown: PricePreview) {
    const chosen = order.shipping_type
    const ways = deliveryTypes(shown).map(({ id }) => id)
    const isOffered = (way: OrderData['shipping_type']) =>
      Boolean(way) && (!ways.length || ways.includes(way || 0))
    if (isOffered(chosen)) return false
    order.shipping_type = [shown.shipping_type, ...ways].find(isOffered) ?? chosen
    return Boolean(chosen)
  }

  /** Fills in what the shopper would choose anyway; true when the order has changed by it and is priced once more. */
  async function fillDefaults(shown: PricePreview) {
    const found = addressOf(shown)
    order.address_id = found?.id ?? noAddress
    order.contact_name = found?.name ?? ''
    order.contact_phone = found?.mobile ?? ''
    if (found) triedDefaultAddress = false
    else if ((shown.is_address === 1 || rules.sendsAddress) && !triedDefaultAddress) {
      const address = await defaultAddress()
      triedDefaultAddress = !isAddressUnknown.value
      order.address_id = address?.id ?? noAddress
      if (address) return true
    }
    const [card] = shown.marketing?.deduct?.member_card?.list ?? []
    if (isInstallAddons('MembersCard') && card && !order.user_card_ids?.length) {
      order.user_card_ids = [card.id]
      return true
    }
    return chooseDelivery(shown)
  }

  async function price(mine = ++lastPrice): Promise<void> {
    const asked = round
    const shown = await given(rules.preview(request(), { showLoading: !preview.value }))
    if (mine !== lastPrice) return
    // What was chosen since then stays, and is priced next.
    const hasChanged = asked === round && (await fillDefaults(shown))
    if (mine !== lastPrice) return
    if (hasChanged) return price(mine)
    preview.value = shown
    refusedAddress.value = undefined
    failure.value = ''
    isOutdated.value = false
  }

  /** Shows the refusal beside the address that it is about, not beside the former one. */
  async function showRefusedAddress(mine: number) {
    const { address_id: id = 0 } = order
    if (!preview.value || !id || id === addressOf(preview.value)?.id) return
    const { code, data } = await mallApi.user.addressDetail.reply({ id })
    // Servers answer one that has been deleted with success.
    if (code === 0 && data?.id && mine === round) refusedAddress.value = data
  }

  const isPriced = async (asked: OrderData) => (await answered(rules.preview(request(asked)))).code === 0

  /** After the mall has refused an order that it had a price for. */
  async function findRefused(mine: number) {
    if (order.user_coupon_ids?.length && (await isPriced({ ...order, user_coupon_ids: [] }))) {
      // Used up meanwhile, on another phone.
      if (mine === round) await refresh(dropCoupons)
      return
    }
    await showRefusedAddress(mine)
    // Bought meanwhile: the cart has them no more.
    if (start.type === 'cart' && !(await isPriced(opened)) && mine === round) page.backLater(2000)
  }

  async function changeAndPrice(change: () => Promise<void>) {
    // A former change whose reply got lost may have arrived: this one counts from what lies in the cart now.
    if (isOutdated.value) await price().catch(() => undefined)
    await change().finally(() => (isOutdated.value = true))
    await price()
  }

  /**
   * Asks the server for the price of what is chosen now, after a change that itself takes time. Such changes run one
   * after another, and whatever is chosen meanwhile is priced after them.
   * Without a first price there is nothing to stay for.
   */
  async function refresh(change?: () => Promise<void>): Promise<void> {
    const mine = ++round
    isPricing.value = true
    try {
      const priced = changes.then(() => (change ? changeAndPrice(change) : price()))
      if (change) changes = priced.catch(() => undefined)
      await priced
    } catch (error) {
      if (mine !== round) {
        if (change) reportFailure(error)
        return
      }
      isOutdated.value = true
      failure.value = failureText(error) ?? '加载失败'
      // Nobody sees the order: it is priced anew when they come back to it.
      if (page.isLeaving()) return
      if (error instanceof Refusal && error.reply.code === 1 && error.message.includes(needsInvitation)) {
        if (await askReferralCode()) await refresh()
        return
      }
      reportFailure(error)
      if (!(error instanceof Refusal)) return
      if (preview.value) {
        if (!isLoginMissing(error)) void findRefused(mine).catch(reportFailure)
      } else if (order.user_coupon_ids?.length) {
        // Goods' pages hand on the coupon that led to them, also when it is used up by now.
        order.user_coupon_ids = []
        await refresh()
      } else page.backLater(2000)
    } finally {
      if (mine === round) isPricing.value = false
    }
  }

  /** A visitor is asked to log in once by itself, then when they tap. */
  function priceOrLogin() {
    if (isLogin() !== 'no-login') return refresh()
    failure.value = '登录后即可下单'
    if (!askedForLogin) loginModel()
    askedForLogin = true
  }
  onPageShow(() => {
    const mayHaveChanged = !preview.value || isAmongAddresses || rules.previews !== 'once'
    isAmongAddresses = false
    if (!isFixed.value && mayHaveChanged) void priceOrLogin()
  })

  return {
    order,
    request,
    refresh,
    retry() {
      askedForLogin = false
      return priceOrLogin()
    },
    preview,
    failure,
    isPricing,
    isOutdated,
    isFixed,
    firstGoods,
    medicine,
    address: computed(() => refusedAddress.value ?? addressOf(preview.value)),
    /** What an order without an address needs. */
    missingAddress: computed(() => (isAddressUnknown.value ? '请选择收货地址' : '请先添加地址')),
    /** Why the address can't be delivered to. */
    addressRefusal: computed(() => refusedAddress.value && failure.value),
    deduct: computed(() => preview.value?.marketing?.deduct),
    shops: computed(() => shopRows(preview.value)),
    /** How coupons are taken out that the mall refuses, where more than the order hangs on them. */
    dropsCoupons(drop: () => Promise<void>) {
      dropCoupons = drop
    },
    addressesOpened() {
      isAmongAddresses = true
    },
    addressChosen(id: number) {
      order.address_id = id
      // The former receiver's; the next price brings the new one's.
      order.contact_name = ''
      order.contact_phone = ''
      triedDefaultAddress = false
      // The others are priced anew when the page shows again.
      if (rules.previews !== 'once') return
      isAmongAddresses = false
      void refresh()
    },
  }
}

export type OrderPrice = ReturnType<typeof useOrderPrice>

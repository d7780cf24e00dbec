import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { goOnPaid, storeSource } from '@/modules/cashier/resultAddress'
import { useTrade } from '@/modules/cashier/useTrade'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import { onPageShow, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { PickedLine, QuickPayOrder, QuickPayPreview, QuickPayTrade } from '@/utils/api/records/quickPay'
import { isInstallAddons } from '@/utils/mall/addons'
import { useAppEvent } from '@/utils/page/eventHub'
import { EmptyReply, given, NotSentAgain, Refusal, reportFailure } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/session/useSubmit'
import { isLogin, loginModel, requireLogin } from '@/utils/session/session'
import { exactAdd } from '@/utils/values/exact'
import { dollarsSymbol, moneyText } from '@/utils/values/money'
import type { QuickPay } from './defineQuickPay'

/** An amount that somebody pays in a shop: its price as the server sees it, and the trade that pays it. */
export function useQuickPay(pay: QuickPay, picked: () => readonly PickedLine[]) {
  const page = usePage()

  // --- the shop ---
  const shop = useLoad(async () => pay.shop?.(), { immediate: false })
  let hasAsked = false
  async function showShop() {
    await shop.load()
    if (!shop.data) toast(shop.failure)
    return Boolean(shop.data)
  }
  function loadShop() {
    if (isLogin() === 'login') return void showShop()
    // Who has left the login can still look around.
    if (!hasAsked) loginModel()
    hasAsked = true
  }
  if (pay.shop) onPageShow(loadShop)
  /** Members' cards count for one part of the amount only. */
  const isSplit = computed(() => isInstallAddons('MembersCard') && shop.data?.cashier_is_open_discount === 1)

  /** Until then nobody types an amount: it may want two fields in place of one. */
  const isShopKnown = computed(() => !isInstallAddons('MembersCard') || Boolean(shop.data) || !shop.loading)

  // --- the price ---
  /** The part for which cards count, and all else. */
  const typed = reactive({ discounted: '', other: pay.start.money })
  const money = computed(() =>
    // "12." on the way to "12.5" is no number to every server.
    typed.discounted ? exactAdd(typed.discounted, typed.other || 0) : typed.other.replace(/\.$/, ''),
  )
  const isTyped = computed(() => Number(money.value) > 0)
  const remark = ref(pay.start.remark)
  /** Copies that the person owns. */
  const coupons = ref<number[]>([])
  /** Points, credit and whatever else the mall takes off. */
  const switches = reactive<Record<`is_use_${string}`, boolean>>({})
  /** 0: none, by choice. */
  const cardId = ref<number>()
  const preview = shallowRef<QuickPayPreview>()
  const isPricing = ref(false)
  /** The last price could not be had: what is shown is not what would be charged. */
  const isOutdated = ref(false)
  let round = 0

  const order = (): QuickPayOrder => ({
    ...switches,
    is_use_credit: switches.is_use_credit ? 1 : 0,
    user_coupon_id: coupons.value,
    ...(isSplit.value && { user_card_money: Number(typed.discounted) }),
    user_card_id: cardId.value || undefined,
    money: money.value,
    remark: remark.value,
  })

  /** The newest preview wins; the first card counts until the person has chosen. */
  async function refresh(): Promise<void> {
    const mine = ++round
    if (!isTyped.value) {
      preview.value = undefined
      coupons.value = []
      isPricing.value = isOutdated.value = false
      return
    }
    isPricing.value = true
    try {
      const shown = await given(pay.preview(order()))
      if (mine !== round) return
      const [card] = shown.marketing?.deduct?.member_card?.list ?? []
      // One without a number can't be asked for, however often.
      if (isSplit.value && card?.id && cardId.value === undefined) {
        cardId.value = card.id
        return await refresh()
      }
      preview.value = shown
      isOutdated.value = false
    } catch (failure) {
      if (mine !== round) return
      // Coupons may have been used up, or be too good for a lower amount.
      if (failure instanceof Refusal && coupons.value.length) {
        coupons.value = []
        toast(`${failure.message}，已按不使用优惠券计价`)
        return await refresh()
      }
      isOutdated.value = true
      reportFailure(failure)
    }
    isPricing.value = false
  }
  watch([money, () => typed.discounted, isSplit], refresh, { immediate: true })
  useAppEvent('loginSuccess', refresh)

  function takeCoupons(ids: number[]) {
    coupons.value = ids
    return refresh()
  }
  function turn(field: `is_use_${string}`, on: boolean) {
    switches[field] = on
    return refresh()
  }
  function takeCard(id: number) {
    cardId.value = id
    return refresh()
  }

  // --- the payment ---
  async function create(order: QuickPayOrder) {
    const isDue = Number(preview.value?.pay_money) > 0
    // A trade costs nothing until it is paid.
    if (isDue) hasLooked()
    try {
      const made = await pay.create(order)
      if (isDue && !made?.transaction?.trade_no) throw new EmptyReply('the payment came without its trade')
      return made ?? {}
    } catch (failure) {
      // It may have taken coupons and points, whose price is another then.
      if (!(failure instanceof NotSentAgain)) await refresh()
      throw failure
    }
  }
  const successPageOf = ({ pay_success_page }: QuickPayTrade) =>
    resultRoute(pay_success_page) || pay.resultPage

  const trade = useTrade(create, {
    tradeOf: ({ transaction }) => transaction && { ...transaction, source: storeSource },
    isFree: ({ transaction }) => !transaction,
    close: async ({ transaction }) => {
      if (transaction?.trade_id) await pay.close({ trade_id: transaction.trade_id })
    },
    payment: (made) => ({
      total: moneyText(preview.value?.pay_money, dollarsSymbol(pay.isStore ? 'store' : undefined)),
      source: storeSource,
      successPage: successPageOf(made),
      confirmsLeaving: true,
    }),
  })

  const { submit, busy } = useSubmit(async () => {
    if (!isTyped.value) return toast('请输入价格')
    if (!requireLogin()) return
    // Nobody pays a shop that can't be shown.
    if (pay.shop && !shop.data && !(await showShop())) return
    if (isPricing.value) return toast('正在更新价格，请稍候')
    // Its coupons and points are free again once it is closed.
    if (await trade.settle()) return
    if (isOutdated.value) {
      await refresh()
      return isOutdated.value || toast('价格已更新，请确认后再支付')
    }
    const attr_ids = shop.data?.cashier_goods_complete_direct === 1 ? [...picked()] : undefined
    const paid = await trade.pay({ ...order(), attr_ids })
    if (paid && !paid.trade) await goOnPaid(page, successPageOf(paid.order), { source: storeSource })
  })

  return reactive({
    shop,
    isShopKnown,
    isSplit,
    typed,
    isTyped,
    remark,
    coupons,
    switches,
    cardId,
    preview,
    takeCoupons,
    turn,
    takeCard,
    submit,
    busy,
  })
}

export type QuickPayState = ReturnType<typeof useQuickPay>

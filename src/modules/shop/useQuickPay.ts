import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { askPayment } from '@/modules/cashier/askPayment'
import { resultAddress, storeSource } from '@/modules/cashier/resultAddress'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import { onPageShow, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { PickedLine, QuickPayOrder, QuickPayPreview } from '@/utils/api/records/quickPay'
import { isInstallAddons } from '@/utils/mall/addons'
import { useAppEvent } from '@/utils/page/eventHub'
import { paymentApi } from '@/utils/phone/pay'
import { orLost, reportFailure } from '@/utils/server/failure'
import { NoReply } from '@/utils/server/transport'
import { useLoad } from '@/utils/server/useLoad'
import { useSubmit } from '@/utils/server/useSubmit'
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

  // --- the price ---
  /** The part for which cards count, and all else. */
  const typed = reactive({ discounted: '', other: pay.start.money })
  const money = computed(() =>
    typed.discounted ? exactAdd(typed.discounted, typed.other || 0) : typed.other,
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
      const shown = await pay.preview(order())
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
  /** Left unpaid, or so it seems: a payment in another app may have arrived meanwhile. */
  async function leave(trade_id: number, successPage: string) {
    const { code } = await paymentApi.verify.reply({ trade_id })
    if (code === 0) {
      page.redirect(resultAddress(successPage, 1, { source: storeSource, trade_id }))
    } else await pay.close({ trade_id })
  }

  async function send(sent: QuickPayOrder) {
    const isDue = Number(preview.value?.pay_money) > 0
    const call = pay.create(sent)
    try {
      // A trade costs nothing until it is paid.
      return await (isDue ? call : orLost(call, '没有收到回复，请先向商家核对，以免重复付款'))
    } catch (failure) {
      // It may have taken coupons and points, whose price is another then.
      if (failure instanceof NoReply) await refresh()
      throw failure
    }
  }

  const { submit, busy } = useSubmit(async () => {
    if (!isTyped.value) return toast('请输入价格')
    if (!requireLogin()) return
    // Nobody pays a shop that can't be shown.
    if (pay.shop && !shop.data && !(await showShop())) return
    if (isPricing.value) return toast('正在更新价格，请稍候')
    if (isOutdated.value) {
      await refresh()
      return isOutdated.value || toast('价格已更新，请确认后再支付')
    }
    const attr_ids = shop.data?.cashier_goods_complete_direct === 1 ? [...picked()] : undefined
    const { transaction, pay_success_page } = await send({ ...order(), attr_ids })
    const successPage = resultRoute(pay_success_page) || pay.resultPage
    // Nothing is left to pay.
    if (!transaction) return page.redirect(resultAddress(successPage, 1, { source: storeSource }))
    const total = moneyText(preview.value?.pay_money, dollarsSymbol(pay.isStore ? 'store' : undefined))
    const outcome = await askPayment(
      { ...transaction, source: storeSource },
      { page, total, source: storeSource, successPage, confirmsLeaving: true },
    )
    if (outcome === 'left' && transaction.trade_id) await leave(transaction.trade_id, successPage)
  })

  return reactive({
    shop,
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

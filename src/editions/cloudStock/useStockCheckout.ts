import { reactive, ref, shallowRef } from 'vue'
import { askPayment } from '@/modules/cashier/askPayment'
import { goOnPaid } from '@/modules/cashier/resultAddress'
import { useCheckoutTrade } from '@/modules/cashier/useCheckoutTrade'
import { askPayPassword } from '@/modules/payPassword/askPayPassword'
import { onPageShow, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { openTrades } from '@/utils/phone/openTrades'
import { PickUpStatus, type StockTrade } from '@/utils/api/records/cloudStock'
import { EmptyReply, given, isLoginMissing, Refusal } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { hasLooked } from '@/utils/server/unanswered'
import { useSubmit } from '@/utils/session/useSubmit'
import { isSameAmount, moneyText, type Amount } from '@/utils/values/money'
import type { AnyStockCheckout } from './defineStockCheckout'
import { chooseAddress, deliveryAddress } from './deliveryAddress'
import { isPickUpPaid } from './pickUpPaid'

interface KeptTrade extends StockTrade {
  /** The newest order before it, where the mall's list tells. */
  before?: number
}
interface MadeOrder {
  trade: KeptTrade
  password: string
  isFree?: boolean
}

/** Some totals begin with the currency's sign, which the page writes itself. */
const unsigned = (amount: Amount) => String(amount).replace(/^\D+/, '')

/** The price for the present address, and the order that is made of it once and can be paid until it is. */
export function useStockCheckout(checkout: AnyStockCheckout) {
  const page = usePage()
  const chosenId = ref(checkout.sendsTo ?? 0)
  const made = shallowRef<MadeOrder>()
  /** The newest order before the one whose reply got lost: a newer one has come of it. */
  let newestBefore: number | undefined

  const known = shallowRef<Awaited<ReturnType<typeof deliveryAddress>>>()
  /** The one that is shown stays where only the price for it is refused, and goes once it is deleted. */
  async function readAddress() {
    try {
      return (known.value = await deliveryAddress(chosenId.value))
    } catch (failure) {
      if (failure instanceof Refusal) known.value = undefined
      throw failure
    }
  }

  const price = useLoad(
    async () => {
      const address = checkout.sendsTo === undefined ? undefined : await readAddress()
      const preview = await given(checkout.preview(address?.id ?? 0))
      const shown = checkout.shown(preview)
      const total = unsigned(shown.total)
      return { address, preview, shown: { ...shown, total, due: unsigned(shown.due ?? total) } }
    },
    { immediate: false },
  )
  // An order that exists costs what it costs, and the cart that it came from may be empty.
  onPageShow(() => {
    if (!made.value) void price.load()
  })

  async function askPassword(total: string) {
    const isAsked = useRootStore().mallConfig.balance_pay_setting?.pay_password_status === 1
    return isAsked ? askPayPassword({ label: total }) : ''
  }

  function tellRefusal(failure: unknown) {
    if (!checkout.refusedPage || !(failure instanceof Refusal) || isLoginMissing(failure)) throw failure
    page.redirect(checkout.refusedPage(failure.message))
  }

  /** The newest last. */
  async function orders() {
    const { list = [] } = (await checkout.placed?.list()) ?? {}
    return [...list].sort((one, other) => one.id - other.id)
  }
  const newestOrder = async () => (await orders()).at(-1) ?? { id: 0, send_status: 0 }
  /** The list may not have the order yet, or have newer ones: only the first after `before` is meant. */
  const paidAfter = (before: number) => async () => {
    const order = (await orders()).find(({ id }) => id > before)
    return order !== undefined && isPickUpPaid(order)
  }
  const payable = ({ before, ...trade }: KeptTrade) => ({
    ...trade,
    isPaid: before === undefined ? undefined : paidAfter(before),
  })
  const openedAt = Date.now()
  const former = useCheckoutTrade<KeptTrade>({
    // What nobody has tried to pay here is paid in the list of orders, where people read it.
    tradeOf: (trade) => (openTrades.find(trade, openedAt)?.state ? payable(trade) : trade),
  })
  function keep(order: MadeOrder) {
    made.value = order
    if (!order.isFree) former.keep(order.trade)
  }

  /** Also where it has arrived and only its reply got lost: then it is the one to pay. */
  async function isMade() {
    if (made.value) return true
    if (newestBefore === undefined || !checkout.placed) return false
    const { id, send_status } = await newestOrder()
    if (id <= newestBefore || send_status === PickUpStatus.cancelled) return false
    const isUnpaid = send_status === PickUpStatus.unpaid
    const trade = isUnpaid ? await checkout.placed.payAgain({ order_id: id }) : { trade_no: '' }
    keep({ trade: { ...trade, before: newestBefore }, password: '', isFree: !isUnpaid })
    // The lost reply's own words don't come, and who hears nothing would order again.
    toast('订单已提交')
    return true
  }

  async function create() {
    const paid = await former.paid()
    if (paid) return goOnPaid(page, checkout.paidPage(paid), paid)
    const obstacle = checkout.missing?.()
    if (obstacle) return toast(obstacle)
    if (price.loading) return toast('正在更新价格，请稍候')
    const due = price.failure ? undefined : price.data?.shown.due
    await price.load()
    if (price.failure || !price.data || page.isLeaving()) return
    const { address, preview, shown } = price.data
    // Of most of these trades the mall can't be asked what they come to.
    if (!isSameAmount(due, shown.due)) return toast('价格已更新，请确认后再提交')
    const { isFree } = shown
    const password = await askPassword(moneyText(shown.due))
    if (password === undefined) return
    // Without the list there is only the warning.
    const before = checkout.placed && (newestBefore ?? (await newestOrder().catch(() => undefined))?.id)
    // The goods leave the stock with the order: after a reload it waits there, and isn't made again.
    page.reloadAs(checkout.placed?.page)
    try {
      const trade = { ...(await checkout.create({ preview, addressId: address?.id ?? 0, password })), before }
      if (!isFree && !trade.trade_no) throw new EmptyReply('the order came without its trade')
      keep({ trade, password, isFree })
    } catch (failure) {
      if (failure instanceof Refusal) {
        page.reloadAs()
        return tellRefusal(failure)
      }
      newestBefore = before
      if (!(await isMade().catch(() => false))) throw failure
      hasLooked()
    }
  }

  const { submit, busy } = useSubmit(async () => {
    if (newestBefore !== undefined) hasLooked()
    if (!(await isMade())) await create()
    if (!made.value) return
    const { isFree, trade, password } = made.value
    const successPage = checkout.paidPage(trade)
    if (isFree) return page.moveOnLater(1000, () => page.redirect(successPage))
    const outcome = await askPayment(
      { ...payable(trade), transaction_password: password },
      { page, total: price.data?.shown.due, successPage, failPage: checkout.failPage },
    )
    if (outcome !== 'closed') return
    page.reloadAs()
    made.value = undefined
    newestBefore = undefined
    await price.load()
  })

  const { submit: changeAddress } = useSubmit(async () => {
    if ((await isMade()) || busy.value) toast('订单已提交，不能再修改')
    else chooseAddress((id) => (chosenId.value = id))
  })

  return reactive({
    price,
    address: known,
    chooseAddress: changeAddress,
    submit,
    busy,
  })
}

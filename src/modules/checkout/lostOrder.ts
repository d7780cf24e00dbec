import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { storedRecord } from '@/platform/storage'
import { Refusal } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus, type OrderRecord } from '@/utils/api/records/order'
import type { OrderData, PreviewLine, PricePreview } from '@/utils/api/records/checkout'
import { exactAdd } from '@/utils/values/exact'
import { isSameAmount, moneyText } from '@/utils/values/money'
import { mallTrade } from '../cashier/trades'
import { symbolOf, type CheckoutRules, type MadeOrder } from '../orderKinds'
import { addressOf, sortedLines } from './previewRows'
import type { CheckoutStart } from './submitQuery'

export const paidOrders = '/plugins/pages/order/list?tabIndex=2'

type Line = Pick<PreviewLine, 'goods_id' | 'attr_id' | 'goods_name' | 'num'>

const textOf = (lines: readonly Line[], nameOf: (line: Line) => string) =>
  lines
    .map((line) => `${nameOf(line)}x${line.num}`)
    .sort()
    .join()

function isSame({ detail }: OrderRecord, wanted: readonly Line[]) {
  // Add-ons may tell only what their goods are called.
  const isNumbered = wanted.every(({ goods_id }) => goods_id)
  const nameOf = ({ goods_id, attr_id, goods_name }: Line) =>
    isNumbered ? `${goods_id}-${attr_id}` : goods_name
  const ordered = detail.map((line) => ({ ...line, attr_id: line.goods_attr_id }))
  return textOf(ordered, nameOf) === textOf(wanted, nameOf)
}

/** The newest orders whose replies arrived. Times wouldn't tell them apart: phones have clocks and zones of their own. */
const repliedOrders = storedRecord<number[]>('replied_orders', () => [], { personal: true })

export function rememberReplied(orderIds: number[]) {
  repliedOrders.set([...orderIds, ...repliedOrders.get()].slice(0, 20))
}

/** What only changes the price, which tells it, or comes with the address: all else says which order it is. */
const accountedFields = /^(is_use_|user_|contact_)|itude$/

/** Where to look for an order that can't be paid here, and what the person is told of it. */
interface Elsewhere {
  told: string
  leads: string
}

interface FoundOrder extends MadeOrder {
  /** What it comes to, where that isn't what the page has shown. */
  otherPrice?: string
}

interface Ordering {
  start: Pick<CheckoutStart, 'type'>
  rules: CheckoutRules
  /** What the person has chosen by now. */
  order: () => Partial<OrderData>
  /** Where unpaid orders wait. */
  failPage: string
}

/** The price may have changed just as the order was made: whether it is one that was found, people know. */
const isAnother = (amount: string) =>
  askModal({
    content: `已有一笔相同商品的待付款订单，金额为${amount}，可能就是刚才提交的。确定要再下一单吗？`,
    confirmText: '再下一单',
    cancelText: '先去查看',
  })

/** An order whose create call stayed without a reply: it may exist, and isn't made a second time. */
export function useLostOrder({ start, rules, order, failPage }: Ordering) {
  const page = usePage()
  let lost: { sent: Partial<OrderData>; choice: string; isFree: boolean } | undefined

  function choice() {
    const chosen = Object.entries(order()).filter(([field]) => !accountedFields.test(field))
    return JSON.stringify([rules.chosen?.(), Object.fromEntries(chosen)])
  }

  return {
    /** `isFree`: points or coupons pay for all of it. */
    async send<Reply>(sent: Partial<OrderData>, isFree: boolean, call: () => Promise<Reply>) {
      lost = { sent, choice: choice(), isFree }
      try {
        const reply = await call()
        lost = undefined
        return reply
      } catch (failure) {
        if (failure instanceof Refusal) lost = undefined
        throw failure
      }
    },
    /** What has come of it; nothing when the next press is to make the order. */
    async find(shown: PricePreview): Promise<MadeOrder | Elsewhere | undefined> {
      if (!lost) return undefined
      // An order that stands in no list, or of goods that aren't known, can't be found: the person is asked whether to
      // send it again.
      if (failPage && (rules.findLost || shown.group_order_goods?.length)) hasLooked()
      // It is in no list of unpaid orders by which to tell whether it was made.
      if (lost.isFree && !rules.findLost)
        return {
          told: '网络异常，订单可能已提交，请先查看订单，以免重复下单',
          leads: rules.successPage || paidOrders,
        }
      const isOther = lost.choice !== choice()
      // What came from a cart has left it with the lost order, so that no other one can be made of it.
      // Nor of what is placed without a payment, which would hold both.
      if (isOther && start.type !== 'cart' && !lost.isFree) return undefined
      const found: FoundOrder | 'waiting' | undefined = await (rules.findLost
        ? rules.findLost(shown)
        : findLostOrder(shown, lost.sent, rules))
      if (found === 'waiting') return { told: '订单已提交', leads: failPage }
      if (found && isOther) return { told: '订单已提交，之后的修改不在其中，请核对', leads: failPage }
      if (found?.otherPrice === undefined) return found
      if (page.isLeaving() || !(await isAnother(found.otherPrice)))
        return { told: '请核对订单金额后支付', leads: failPage }
      rememberReplied(found.order_ids)
      return undefined
    },
  }
}

/**
 * What a create call has made whose reply was lost: unpaid orders of the same goods, receiver and remark, one for each
 * merchant, that this phone doesn't know yet. Nothing when the call never arrived.
 */
async function findLostOrder(
  preview: PricePreview,
  { remark, contact_phone }: Pick<OrderData, 'remark' | 'contact_phone'>,
  { trade: ownTrade, orderList = orderApi.list }: Pick<CheckoutRules, 'trade' | 'orderList'>,
): Promise<FoundOrder | undefined> {
  // Whoever takes the goods may be somebody else than the address says.
  const phones = [addressOf(preview)?.mobile, contact_phone].filter(Boolean)
  const replied = repliedOrders.get()
  const { list } = await orderList(
    { page: 1, limit: 10, order_status: OrderStatus.unpaid },
    { showLoading: true },
  )
  const candidates = list.filter(
    ({ id, mobile, marketing_type }) =>
      !replied.includes(id) &&
      (!mobile || !phones.length || phones.includes(mobile)) &&
      (!ownTrade || marketing_type === ownTrade.marketing),
  )
  const found = (preview.group_order_goods ?? []).map((group) => {
    const wanted = sortedLines(group)
    const words = typeof remark === 'string' ? remark : remark?.[group.mch_order_info?.mch_id ?? 0]
    return candidates.find((order) => isSame(order, wanted) && (order.remark ?? '') === (words ?? ''))
  })
  const orders = found.filter((order) => order !== undefined)
  if (!orders.length || orders.length < found.length) return undefined
  const price = orders.reduce((sum, { pay_money }) => exactAdd(sum, pay_money), 0)
  const isAsShown = ownTrade || isSameAmount(price, preview.pay_money ?? preview.total_pay_money)
  const order_ids = orders.map(({ id }) => id)
  const [firstId = 0] = order_ids
  return {
    order_ids,
    otherPrice: isAsShown ? undefined : moneyText(price, symbolOf(orders[0])),
    surplus_second: orders[0]?.payment_remaining_seconds,
    trade: () => (ownTrade ? ownTrade.get(firstId) : mallTrade(order_ids)),
  }
}

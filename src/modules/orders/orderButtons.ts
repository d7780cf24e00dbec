import { OrderStatus, ShippingType, type OrderRecord } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import type { ApiReply } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import { awaitsDoctor } from '../orderKinds/consultation'
import { offers, type HasAddon, type OrderAction } from '../orderKinds'

interface ButtonWords {
  name: string
  /**
   * The one thing that the order waits for stands out, "own" has the mall's colour; "later" is greyed: it can't be done
   * yet, or ends the order.
   */
  look?: 'main' | 'own' | 'later'
  /** Stands in the menu "更多". */
  inMenu?: boolean
}

/** What the handler of an order's action may use besides the order. */
export interface OrderDesk {
  /** The order isn't what it was: shows it anew, and every list of orders. */
  changed(): unknown
  /** Waits for the server's word, tells it and shows the order anew. */
  settle(call: Promise<ApiReply>): Promise<void>
  /**
   * Opens the cashier for a total, which may bring its currency symbol. A payment leads to `paidPage`; without one the
   * page stays and shows the order anew. `failPage` tells of a payment that the mall has no money for.
   */
  openCashier(trade: PayOrder, total: Amount, paidPage?: string, failPage?: string): Promise<void>
}

/** One of the actions that the mall's orders share, or one of an add-on's own, which brings its handler. */
export type OrderButton<Order = OrderRecord> = ButtonWords &
  (
    | { key: string; act(order: Order, desk: OrderDesk): unknown }
    | (Order extends OrderRecord ? { key: OrderAction; act?: undefined } : never)
  )

const names = {
  cancel: '取消订单',
  pay: '去支付',
  remind: '提醒发货',
  wuliu: '查看物流',
  confrim: '确认收货',
  comment: '去评论',
  buy_again: '再次购买',
  edit_address: '修改地址',
  verificationCode: '核销码',
  confrim_exchange: '放弃退换货',
  delete: '删除订单',
  creditpay: '立即还款',
  inspect: '查看核销码',
  consult: '去问诊',
} as const

const byStatus: Record<number, OrderAction[]> = {
  [OrderStatus.unpaid]: ['cancel', 'pay'],
  [OrderStatus.paid]: ['remind'],
  [OrderStatus.shipped]: ['wuliu'],
  [OrderStatus.received]: ['wuliu', 'buy_again', 'comment'],
  [OrderStatus.completed]: ['wuliu', 'buy_again'],
  [OrderStatus.awaitingComment]: ['comment'],
  [OrderStatus.awaitingConsultationFee]: ['cancel', 'pay'],
}

const mainActions: OrderAction[] = ['pay', 'confrim', 'comment', 'creditpay', 'consult']

/** Only such an order goes out in parts. */
export function awaitsParcel({ order_status, shipping_type }: OrderRecord) {
  return order_status === OrderStatus.paid && shipping_type === ShippingType.express
}

export const isPartlyShipped = (order: OrderRecord) => awaitsParcel(order) && order.partial_shipment === 1

/** Its buyer comes for it. */
export const isFetched = ({ is_virtual, shipping_type }: OrderRecord) =>
  !is_virtual && shipping_type === ShippingType.pickup

const changeable: number[] = [OrderStatus.unpaid, OrderStatus.paid]
const changeableInList = [...changeable, OrderStatus.awaitingConsultationFee]

function canChangeAddress(order: OrderRecord, inList: boolean) {
  return (
    (inList ? changeableInList : changeable).includes(order.order_status) &&
    !order.is_community_pickup &&
    !isPartlyShipped(order) &&
    order.is_show_update_address !== 1
  )
}

/** Goods that wait at a pick-up point: the code is no use before they are there. */
export function isAwaitingGoods({ order_status, community_config }: OrderRecord) {
  const isDelivered =
    community_config?.is_enable_write_off === 1 && community_config.is_platform_distribution === 1
  return isDelivered && order_status === OrderStatus.paid
}

interface Place {
  has: HasAddon
  /** The list offers some things that the order's own page doesn't. */
  inList?: boolean
  /** The list shows what was bought on credit. */
  onCredit?: boolean
  /** The mall writes invoices. */
  hasInvoices?: boolean
  /** The mall lets nobody change an address from the list. */
  keepsAddresses?: boolean
}

function lookOf(action: OrderAction, order: OrderRecord) {
  if (action === 'cancel' || (action === 'verificationCode' && isAwaitingGoods(order))) return 'later'
  return mainActions.includes(action) ? 'main' : 'own'
}

/** The mall's own actions as buttons, as far as the kind of an order and its supplier leave them to it. */
export function actionButtons(
  actions: readonly (OrderAction | false)[],
  order: OrderRecord,
  has: HasAddon,
): OrderButton[] {
  const shown = actions.filter((action) => action !== false && offers(action, order, has)) as Exclude<
    OrderAction,
    'invoice'
  >[]
  return shown.map((key) => ({
    key,
    name: key === 'pay' && order.order_status === OrderStatus.awaitingConsultationFee ? '去问诊' : names[key],
    look: lookOf(key, order),
  }))
}

/** What an order offers, in the order in which it stands there. */
export function orderButtons(
  order: OrderRecord,
  { has, inList = false, onCredit = false, hasInvoices = false, keepsAddresses = false }: Place,
): OrderButton[] {
  const status = order.order_status
  const isPickup =
    has('Community') && order.shipping_type === ShippingType.pickup && Boolean(order.pickup_info)
  const showsCode = isPickup && order.pickup_info?.is_enable_write_off === 1
  const ownActions = byStatus[status] ?? []
  const changesAddress = !keepsAddresses && canChangeAddress(order, inList) && 'edit_address'

  const actions: (OrderAction | false)[] = [
    !inList && changesAddress,
    order.is_show_return_btn === 1 && 'confrim_exchange',
    ...ownActions,
    isPartlyShipped(order) && 'wuliu',
    inList && status === OrderStatus.closed && 'delete',
    inList && onCredit && 'creditpay',
    inList && order.VerifyVoucher?.is_show === 1 && 'inspect',
    showsCode && ownActions.length > 0 && 'verificationCode',
    status === OrderStatus.shipped && !showsCode && 'confrim',
    inList && changesAddress,
    // For who has left the doctor's page too early.
    status === OrderStatus.paid && has('CloudPrescription') && awaitsDoctor(order) && 'consult',
  ]
  // Only a neighbour who keeps parcels gets one.
  const hasParcel = !order.is_virtual && (!isFetched(order) || Boolean(order.pickup_info))
  const buttons = actionButtons(
    actions.filter((action) => action !== 'wuliu' || hasParcel),
    order,
    has,
  )
  // Only a nought says that it may be asked for.
  const invoice = { 0: '申请开票', 1: '开票详情' }[order.is_bill ?? -1]
  if (inList && hasInvoices && status === OrderStatus.completed && invoice)
    buttons.push({ key: 'invoice', name: invoice, look: 'own' })
  return buttons
}

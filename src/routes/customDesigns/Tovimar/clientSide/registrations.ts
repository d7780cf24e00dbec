import type { OrderButton } from '@/modules/orders/orderButtons'
import { OrderStatus } from '@/utils/api/records/order'
import { safeParseJSON } from '@/utils/values/data'
import { registrationStates, type ClinicOrder } from '../records/orders'
import { orderAction } from './orderActions'

const { unpaid, paid, shipped, received, completed, cancelled, awaitingPickup, awaitingComment, closed } =
  OrderStatus
const underReview = 9

const cancel = orderAction('cancel', '取消订单')
const giveUp = orderAction('payCancel', '取消订单')
const showCode = orderAction('verificationCode', '报到核销码', 'main')
const registerAgain = orderAction('reRegister', '再次挂号')
const addReport = orderAction('updateReport', '上传其他医疗机构数据')
const comment = orderAction('comment', '去评价', 'main')

const inList: [button: OrderButton<ClinicOrder>, states: number[]][] = [
  [cancel, [unpaid]],
  [giveUp, [awaitingPickup]],
  [orderAction('pay', '立即支付', 'main'), [unpaid]],
  [showCode, [awaitingPickup]],
  [registerAgain, [completed]],
  [addReport, [unpaid, paid, shipped, received, completed, awaitingPickup, awaitingComment, underReview]],
]

/** What a registration offers in the list. */
export function rowButtons({ order_status, is_comment }: ClinicOrder) {
  const buttons = inList.filter(([, states]) => states.includes(order_status)).map(([button]) => button)
  return order_status === awaitingComment && !is_comment ? [...buttons, comment] : buttons
}

interface StateView {
  icon?: string
  tips: string
  buttons?: OrderButton<ClinicOrder>[]
}

/** What its own page says of each state, and offers there. */
const states: Record<number, StateView | undefined> = {
  [unpaid]: {
    icon: 'clock-o',
    tips: '30分钟后订单自动关闭',
    buttons: [cancel, orderAction('pay', '去支付', 'main'), addReport],
  },
  [paid]: { icon: 'gift-o', tips: '买家已付款', buttons: [addReport] },
  [shipped]: { icon: 'logistics', tips: '14天后自动收货', buttons: [addReport] },
  [received]: { icon: 'comment-o', tips: '交易完成', buttons: [comment, addReport] },
  [completed]: { icon: 'passed', tips: '交易完成', buttons: [registerAgain, addReport] },
  [cancelled]: { tips: '订单已取消' },
  [awaitingPickup]: {
    icon: 'underway-o',
    tips: '请在约定时间前往就诊',
    buttons: [giveUp, showCode, addReport],
  },
  [awaitingComment]: { icon: 'comment-o', tips: '交易完成', buttons: [comment, addReport] },
  [closed]: { tips: '已关闭交易' },
}

/** Booked through another build of the mall, which alone may cancel it. */
function isBoundElsewhere({ order_source, extra_info = '' }: ClinicOrder) {
  const { zentaro_rp_order_rp_id: bound } = safeParseJSON<{ zentaro_rp_order_rp_id?: unknown }>(
    extra_info,
    {},
  )
  return order_source === 'Zentaro' && Boolean(bound)
}

export function pageButtons(order: ClinicOrder) {
  const buttons = states[order.order_status]?.buttons ?? []
  return isBoundElsewhere(order) ? buttons.filter((button) => button !== cancel) : buttons
}

function tipsOf({ order_status, payment_expire_time, auto_receiving_time }: ClinicOrder) {
  if (order_status === unpaid && payment_expire_time) return `${payment_expire_time}分钟后订单自动关闭`
  if (order_status === shipped && auto_receiving_time) return `${auto_receiving_time}天后自动收货`
  return states[order_status]?.tips ?? '-'
}

/** How it stands; the server's own words go before the usual ones. */
export function stateOf(order: ClinicOrder & { order_status_text?: Record<string, string> }) {
  const { order_status, status_text, order_status_text = registrationStates } = order
  return {
    icon: states[order_status]?.icon,
    title: order_status_text[order_status],
    text: status_text?.title ?? order_status_text[order_status],
    tips: status_text?.title ? status_text.desc || '-' : tipsOf(order),
  }
}

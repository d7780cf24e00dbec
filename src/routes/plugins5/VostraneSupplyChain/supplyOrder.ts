import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import type { OrderButton } from '@/modules/orders/orderButtons'
import type { OrderContent } from '@/modules/orders/types'
import { pageInFront } from '@/platform/pages'
import type { PayOrder } from '@/utils/api/records/payment'
import { listed } from '@/utils/server/failure'
import { exactPriceMultiply } from '@/utils/values/exact'
import { moneyText } from '@/utils/values/money'
import { cardOrder, supplyApi, SupplyStatus, type SupplyOrder, type SupplyTrade } from './api'
import CardSecrets from './CardSecrets.vue'

type Priced = Pick<SupplyOrder, 'price' | 'num' | 'pay_money'>

export const totalOf = ({ price, num, pay_money }: Priced) => pay_money ?? exactPriceMultiply(price, num)

const open: number[] = [SupplyStatus.unpaid, SupplyStatus.closed]

/** An order's trade, for which the order itself tells what it costs by now and whether it is paid. */
export function supplyTrade(order_id: number, trade: SupplyTrade): PayOrder {
  const order = () => supplyApi.order({ order_id })
  return {
    ...trade,
    orderKey: `VostraneSupplyChain ${order_id}`,
    amount: async () => totalOf(await order()),
    isPaid: async () => !open.includes((await order()).order_status),
  }
}

type Button = OrderButton<SupplyOrder>

const cancel: Button = {
  key: 'cancel',
  name: '取消订单',
  async act({ id }, { settle }) {
    if (await askModal({ content: '您确定要取消该订单吗？' }))
      await settle(supplyApi.cancel.reply({ order_id: id }))
  },
}
const pay: Button = {
  key: 'pay',
  name: '去支付',
  look: 'main',
  async act(order, { openCashier }) {
    const trade = await supplyApi.trade({ order_id: order.id })
    await openCashier(supplyTrade(order.id, trade), totalOf(order))
  },
}
const showCards: Button = {
  key: 'cards',
  name: '查看卡密',
  async act({ id }) {
    const page = pageInFront()
    const cards = await listed(supplyApi.cards({ order_id: id }))
    if (!page.isLeaving()) await openDialog(CardSecrets, { cards })
  },
}

interface OrderStateView {
  text: string
  icon: string
  tips: string
  buttons?: Button[]
}

/** What the pages say of a state; the server's own words go before them. */
export const states: Partial<Record<number, OrderStateView>> = {
  [SupplyStatus.unpaid]: {
    text: '待付款',
    icon: 'clock-o',
    tips: '请尽快完成支付',
    buttons: [cancel, pay],
  },
  [SupplyStatus.delivering]: { text: '处理中', icon: 'underway-o', tips: '正在为您充值或发卡，请稍候' },
  [SupplyStatus.completed]: { text: '已完成', icon: 'passed', tips: '交易完成' },
  [SupplyStatus.closed]: { text: '已关闭', icon: 'close', tips: '订单已关闭' },
}

export const stateButtons = ({ order_status }: SupplyOrder) => states[order_status]?.buttons ?? []

/** Cards can be looked at whatever the order's state. */
export const orderPageButtons = (order: SupplyOrder) =>
  order.order_type === cardOrder ? [...stateButtons(order), showCards] : stateButtons(order)

/** What was bought, with its face value. */
export function supplyLine({ title, image_url, display_price, attr, price, num }: SupplyOrder) {
  const faceValue = display_price === undefined ? '' : `面值：${display_price}`
  return {
    goods_name: title,
    pic_url: image_url,
    attr: [faceValue, attr].filter(Boolean).join(' '),
    price,
    num,
  }
}

/** What an order's own page tells of it. */
export function orderContent(order: SupplyOrder): OrderContent {
  const { order_status, status_txt, status_tips } = order
  const state = states[order_status]
  return {
    status: {
      text: status_txt ?? '',
      icon: state?.icon,
      tips: status_tips || state?.tips || '-',
    },
    goods: [supplyLine(order)],
    lines: {
      充值账号: order.recharge_account || undefined,
      订单编号: { text: order.order_no, copy: true },
      创建时间: order.created_at || undefined,
      支付时间: order.pay_time || undefined,
      完成时间: order.finish_time || undefined,
      买家留言: order.remark || undefined,
    },
    amounts: { 商品单价: moneyText(order.price), 实付款: moneyText(totalOf(order)) },
  }
}

import { openPage } from '@/platform/pages'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { OrderButton } from '@/modules/orders/orderButtons'
import type { OrderState, OrderTotal } from '@/modules/orders/types'
import type { RecordLines } from '@/modules/records/types'
import { moneyText } from '@/utils/values/money'
import { ScoreOrderStatus, type ScoreOrderLine, type ScoreShopOrder } from './orderApi'
import { serviceTime } from './serviceTime'

const icons: Record<number, string> = {
  [ScoreOrderStatus.unpaid]: 'pending-payment',
  [ScoreOrderStatus.waiting]: 'clock-o',
  [ScoreOrderStatus.returning]: 'clock-o',
  [ScoreOrderStatus.inService]: 'underway-o',
  [ScoreOrderStatus.returned]: 'completed-o',
  [ScoreOrderStatus.done]: 'completed-o',
}

/** How an order stands, on its own page. */
export const scoreOrderState = ({ order_status, order_status_text }: ScoreShopOrder): OrderState => ({
  text: order_status_text,
  icon: icons[order_status],
  tips: order_status === ScoreOrderStatus.done ? '交易完成' : undefined,
})

/** A project in a list of orders; `notes` stand below its name. */
export const projectInList = (line: ScoreOrderLine, ...notes: string[]): OrderLine => ({
  goods_name: line.project_name,
  pic_url: line.cover_pic,
  num: line.num,
  price: line.original_price ?? '',
  attr: [serviceTime(line), ...notes].filter(Boolean).join('\n'),
})

export const scoreOrderTotal = ({ goods_num = 0, pay_money = 0 }: ScoreShopOrder): OrderTotal => ({
  words: `共${goods_num}件 合计：`,
  amount: moneyText(pay_money),
})

/** What an order came to; its last line is what is paid. */
export const scoreOrderAmounts = ({
  original_goods_price,
  discount_price,
  pay_money,
}: Partial<ScoreShopOrder>): RecordLines => ({
  项目总计: moneyText(original_goods_price),
  消费卡折扣: discount_price === undefined ? undefined : `-${moneyText(discount_price)}`,
  合计: moneyText(pay_money),
})

/** Leads to what is said of an order, where the server lets that be said. */
export function ratingButtons<Order extends ScoreShopOrder>(
  { can_evaluate }: Order,
  name: string,
): OrderButton<Order>[] {
  if (!can_evaluate) return []
  const open = ({ id }: Order) => openPage('/customAddons/ScoreGame/physicalStore/orderComment', { id })
  return [{ key: 'comment', name, look: 'main', act: open }]
}

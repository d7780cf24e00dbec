import { GroupStatus, type GroupOrder } from '@/utils/api/records/groupOrder'
import { OrderStatus } from '@/utils/api/records/order'
import { slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { kindOrders } from './kindOrders'
import { orderById } from './orderBook'
import { orders, sendWithGroup, type Order } from './orders'
import { demoPeople } from '../people/people'

const statusTexts = {
  [GroupStatus.unpaid]: '待参团',
  [GroupStatus.joining]: '参团中',
  [GroupStatus.succeeded]: '拼团成功',
  [GroupStatus.failed]: '拼团失败',
}

class QueuedOrders {
  constructor(
    private readonly mall: Mall,
    private readonly kind: string,
  ) {}

  private get paid() {
    return this.mall
      .of(orders)
      .all.filter(({ marketingType, paidAt }) => marketingType === this.kind && paidAt)
  }

  /** A group is full once a second person buys the same goods, and after a day at the latest; 0 until then. */
  fullAt({ userId, paidAt, price: { lines } }: Order) {
    const others = this.paid.filter(
      (other) => other.userId !== userId && other.price.lines[0]?.goodsId === lines[0]?.goodsId,
    )
    const fullAt = Math.min(paidAt + dayMs, ...others.map((other) => Math.max(paidAt, other.paidAt)))
    return fullAt <= this.mall.now() ? fullAt : 0
  }

  statusOf(order: Order) {
    if (this.mall.of(orders).statusOf(order) === OrderStatus.closed) return GroupStatus.failed
    if (!order.paidAt) return GroupStatus.unpaid
    return this.fullAt(order) ? GroupStatus.succeeded : GroupStatus.joining
  }

  /** With some who aren't of the demo. */
  get waiting() {
    return 6 + this.paid.filter((order) => this.statusOf(order) === GroupStatus.joining).length
  }

  secondsLeft({ paidAt, createdAt }: Order) {
    return Math.max(0, Math.round(((paidAt || createdAt) + dayMs - this.mall.now()) / 1000))
  }

  ofUser(userId: number) {
    return this.mall
      .of(orders)
      .ofUser(userId)
      .filter(({ marketingType }) => marketingType === this.kind)
  }

  own({ user }: Visit, id: number | string) {
    return orderById(this.ofUser(user.user_id), id)
  }

  reply(order: Order): GroupOrder {
    const { price, remark, paidAt } = order
    const [line] = price.lines
    const status = this.statusOf(order)
    return {
      id: order.id,
      group_status: status,
      group_status_text: statusTexts[status],
      status_text: '快速拼团',
      order_no: order.no,
      created_at: timeText(order.createdAt),
      pay_at: paidAt && timeText(paidAt),
      updated_at: timeText(Math.min(this.mall.now(), (paidAt || order.createdAt) + dayMs)),
      goods: line && { cover_pic: line.picture, goods_name: line.name, price: priceText(line.price) },
      goodsAttr: line && { name: line.attr },
      total_pay_price: priceText(price.total),
      shipping_money: priceText(price.shipping),
      orderMarketing: { coupon_discount_money: priceText(price.couponOff), member_price_deduct: '0.00' },
      payment_type_status: paidAt ? '余额支付' : '未支付',
      remark,
    }
  }
}

/** The orders of an add-on that sends goods once a group is full, with one in each state. */
export function queuedOrders(kind: string, firstId: number, goodsIds: readonly number[]) {
  const seeds = kindOrders(kind, firstId, goodsIds)
  const book = slice((mall) => {
    // A group that fails gets its money back: its orders were paid, and are closed.
    const failed = mall
      .of(seeds)
      .ofUser(demoPeople.shopper.user_id)
      .find(({ cancelledAt }) => cancelledAt)
    if (failed) failed.paidAt = failed.createdAt
    return new QueuedOrders(mall, kind)
  })
  sendWithGroup(kind, (order, mall) => mall.of(book).fullAt(order))
  return book
}

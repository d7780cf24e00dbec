import type { ClerkLogRecord } from '@/modules/writeOff/api'
import { OrderStatus } from '@/utils/api/records/order'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { orders, type Order } from './orders'
import { demoPeople, people, type Person } from '../people/people'
import { staffedStore } from '../shops/stores'
import { couponOf, couponUse, takeUse } from './writeCoupons'
import { perCent } from '../people/teamOrders'

export interface WriteOff {
  id: number
  order: Order
  clerk: Person
  /** Where it was collected. */
  storeId: number
  at: number
}

/** As the logs of clerks show it. */
export const clerkRecord = ({ id, at, clerk, order }: WriteOff): ClerkLogRecord => ({
  id,
  created_at: timeText(at),
  clerkUser: { id: clerk.user_id, nickname: clerk.nickname },
  detail: order.price.lines.map(({ name, picture, count }) => ({
    goods_name: name,
    cover_pic: picture,
    num: count,
  })),
  order: { goods_price: priceText(order.price.goods) },
})

/** What is bought in a store begins with 21; of other codes the mall's own clerks have a share. */
const codeOf = ({ id, storeId, code = `${storeId ? 21 : 30}${String(id).padStart(6, '0')}` }: Order) => code

/** Codes by which orders are collected in stores, and who has written them off. */
export class WriteOffs {
  readonly all: WriteOff[]

  constructor(private readonly mall: Mall) {
    const clerk = this.clerk
    this.all = mall
      .of(orders)
      // Merchants hand over what they sell themselves.
      .all.filter(({ receivedAt, isPickup }) => receivedAt && !isPickup)
      .map((order) => ({ id: order.id, order, clerk, storeId: staffedStore, at: order.receivedAt }))
      .sort((a, b) => b.at - a.at)
  }

  private get clerk() {
    return this.mall.of(people).byId(demoPeople.shopper.user_id) ?? refuse('您还不是核销员')
  }

  isClerk(person: Person) {
    return person === this.clerk
  }

  /** The clerk who calls; everybody else is turned away. */
  caller({ user }: Visit) {
    return this.isClerk(user) ? user : refuse('您还不是核销员')
  }

  codeOf(order: Order) {
    if (!order.isPickup) refuse('该订单无需自提')
    return codeOf(order)
  }

  /** The order that still waits behind a code. */
  waiting(code: string, storeId: number) {
    const coupon = couponOf(code, this.mall)
    const order = coupon
      ? couponUse(coupon, this.mall)
      : this.mall.of(orders).all.find((one) => one.isPickup && !one.isService && codeOf(one) === code)
    if (!order || ![0, storeId].includes(order.storeId)) refuse('抱歉，没有找到待自提的订单')
    const status = this.mall.of(orders).statusOf(order)
    if (status === OrderStatus.received || status === OrderStatus.completed) refuse('该核销码已使用')
    if (status !== OrderStatus.paid) refuse('该订单尚未付款或已关闭')
    return order
  }

  write(code: string, storeId: number) {
    const order = this.waiting(code, storeId)
    order.receivedAt = this.mall.now()
    const coupon = couponOf(code, this.mall)
    if (coupon) takeUse(coupon, order.receivedAt)
    this.all.unshift({ id: order.id, order, clerk: this.clerk, storeId, at: order.receivedAt })
  }

  ofStore(storeId: number) {
    return this.all.filter((one) => one.storeId === storeId)
  }

  find(id: number | string, storeId: number) {
    const found = this.all.find((one) => one.id === Number(id) && one.storeId === storeId)
    return found ?? refuse('核销记录不存在')
  }

  /** What the clerk gets for it, in cents, and whether that has been paid. */
  rewardFor({ order, at }: WriteOff) {
    return { cents: perCent(order.price.total, 3), isSettled: this.mall.now() - at > 7 * dayMs }
  }
}

export const writeOffs = slice((mall) => new WriteOffs(mall))

/*
 * Runs pickup points: each keeps its neighbours' orders, the goods it hands out and its settings.
 * An order stores moments instead of a status, and `statusOf` works the status out whenever it is
 * needed. Signing an order for its buyer stamps it and pays the owner's commission into the side
 * wallet. A point comes from an application that was opened or, for the demo shopper, from a
 * seeded one with a past; `pointOf` picks between them.
 */
import type { PointSettings } from '@/routes/plugins2/CommunityUser/api'
import { OrderStatus, ShippingType, type OrderRecord } from '@/utils/api/records/order'
import type { ShopApplication } from '@/utils/api/records/recruitment'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { catalogue, type Goods } from '../goods/goods'
import { Applications } from '../people/applications'
import { demoPeople, type Person } from '../people/people'
import { sideWallet } from '../money/sideAccounts'
import { orderById } from '../orders/orderBook'

/** What a neighbour has ordered through the point. */
export interface CommunityOrder {
  id: number
  no: string
  goods: Goods
  num: number
  buyer: { name: string; mobile: string; address: string }
  shipping: number
  /**
   * This and the moments below are in milliseconds; 0 in one of them means that it hasn't
   * happened.
   */
  createdAt: number
  paidAt: number
  sentAt: number
  /** When it was handed over. */
  signedAt: number
  cancelledAt: number
}

const neighbours = [
  { name: '陈静怡', mobile: '13900000011', address: '青禾花园3幢201室' },
  { name: '王建国', mobile: '13900000012', address: '青禾花园5幢802室' },
  { name: '李桂芳', mobile: '13900000013', address: '青禾花园1幢104室' },
] as const

/**
 * Seeded orders have ids from 901 to 924, and the part above 900 chooses their number, amount and
 * buyer.
 */
const firstId = 900
/**
 * Half an hour. It just feeds the countdown in `record`; `statusOf` doesn't close an order when it
 * runs out.
 */
const payWithinMs = 1_800_000
/** For the owner, of each order that was handed over. */
const ownerPercent = 5

/** The pickup point of a neighbourhood: its orders, what it hands out, and what its owner earns. */
export class CommunityPoint {
  orders: CommunityOrder[] = []
  /**
   * By the id of the goods.
   */
  readonly joined = new Map<number, { attrId: number; num: number }>()

  constructor(
    private readonly mall: Mall,
    public settings: PointSettings,
  ) {}

  /**
   * Builds an order that is paid and sent at its creation, unless `rest` says otherwise. Id 924
   * gives index 24: a number ending in 0024, one piece, and the first neighbour as buyer.
   */
  private order(
    id: number,
    goods: Goods,
    createdAt: number,
    rest: Partial<CommunityOrder> = {},
  ): CommunityOrder {
    const index = id - firstId
    return {
      id,
      no: `TG20270101${String(index).padStart(4, '0')}`,
      goods,
      num: (index % 3) + 1,
      buyer: neighbours[index % neighbours.length] ?? neighbours[0],
      shipping: ShippingType.pickup,
      createdAt,
      paidAt: createdAt,
      sentAt: createdAt,
      signedAt: 0,
      cancelledAt: 0,
      ...rest,
    }
  }

  /** Hands out a goods; a neighbour has waited for it. */
  join(goodsId: number, choice: { attrId: number; num: number }) {
    // Only the first time does a goods bring an order, paid but not yet sent; joining again just
    // replaces the choice.
    if (!this.joined.has(goodsId)) {
      const goods = this.mall.of(catalogue).find(goodsId)
      this.orders.unshift(this.order(this.mall.nextId(), goods, this.mall.now(), { sentAt: 0 }))
    }
    this.joined.set(goodsId, choice)
  }

  /** Some of the past. */
  seed() {
    const { mall } = this
    this.joined.set(3, { attrId: 0, num: 30 }).set(5, { attrId: 0, num: 12 })
    const shelf = mall.of(catalogue).search({})
    const order = (index: number, ago: number, rest?: Partial<CommunityOrder>) => {
      // Adding the length keeps the remainder from going negative for indexes above 18: with 20
      // goods, index 24 takes position 14. An empty shelf gives NaN, and goods 1 steps in.
      const goods = shelf[(18 - index + shelf.length) % shelf.length] ?? mall.of(catalogue).find(1)
      return this.order(firstId + index, goods, mall.now() - ago * dayMs, rest)
    }
    // Ids run from 915 down to 901. The orders were handed over between 2.1 and 11.9 days ago,
    // each a day after it was made.
    const collected = Array.from({ length: 15 }, (_, index) => {
      const ago = (index + 3) * 0.7
      return order(15 - index, ago + 1, { signedAt: mall.now() - ago * dayMs })
    })
    // Newest first, with each status present: 924 is unpaid with about a quarter of an hour left,
    // 923 and 922 wait to be sent, 919 is closed, and 921, 920 and 918 to 916 can be signed. The
    // collected ones were stamped directly, so they have paid no commission.
    this.orders = [
      order(24, 0.01, { paidAt: 0, sentAt: 0 }),
      order(23, 0.1, { sentAt: 0 }),
      order(22, 0.2, { sentAt: 0, shipping: ShippingType.local }),
      order(21, 0.4, { shipping: ShippingType.local }),
      order(20, 0.5, { shipping: ShippingType.local }),
      order(19, 0.6, { paidAt: 0, sentAt: 0, cancelledAt: mall.now() - 0.5 * dayMs }),
      ...[18, 17, 16].map((index) => order(index, 1 + (18 - index) / 4)),
      ...collected,
    ]
  }

  /**
   * The order of the checks matters: 919 is both cancelled and unpaid and has to count as closed,
   * and a signed order still has its `sentAt`, so signing is asked about before sending.
   */
  statusOf({ cancelledAt, paidAt, sentAt, signedAt }: CommunityOrder) {
    if (cancelledAt) return OrderStatus.closed
    if (!paidAt) return OrderStatus.unpaid
    if (signedAt) return OrderStatus.completed
    return sentAt ? OrderStatus.shipped : OrderStatus.paid
  }

  find(id: number | string) {
    return orderById(this.orders, id)
  }

  costs = ({ goods, num }: CommunityOrder) => goods.price * num
  /**
   * In cents, rounded to a whole one: two pieces at 1 990 cost 3 980 and earn 199.
   */
  earns = (order: CommunityOrder) => Math.round((this.costs(order) * ownerPercent) / 100)

  /** Its buyer has it, and its owner is paid for that. */
  sign(order: CommunityOrder, owner: Person) {
    // This also stops a second signing: once `signedAt` is set the order is completed, so the
    // commission is paid once.
    if (this.statusOf(order) !== OrderStatus.shipped) refuse('该订单不能核销')
    order.signedAt = this.mall.now()
    this.mall
      .of(sideWallet)
      .credit(owner.user_id, 'income', this.earns(order), '自提服务佣金', { kind: 'commission' })
  }

  record(order: CommunityOrder): OrderRecord {
    const { id, no, goods, num, buyer, shipping } = order
    const order_status = this.statusOf(order)
    // A moment that hasn't come is the text `0`, not an empty one.
    const time = (at: number) => (at ? timeText(at) : '0')
    return {
      id,
      order_no: no,
      order_status,
      shipping_type: shipping,
      marketing_type: 'Community',
      detail: [
        {
          id: id * 10,
          goods_id: goods.id,
          goods_attr_id: 0,
          goods_name: goods.name,
          pic_url: goods.gallery[0],
          goods_attr_name: '标准装',
          num,
          price: priceText(goods.price),
          order_status,
          is_feedback: 0,
        },
      ],
      created_at: timeText(order.createdAt),
      pay_time: time(order.paidAt),
      consign_time: time(order.sentAt),
      sign_time: time(order.signedAt),
      payment_remaining_seconds: Math.max(
        0,
        Math.floor((order.createdAt + payWithinMs - this.mall.now()) / 1000),
      ),
      pay_money: priceText(this.costs(order)),
      original_goods_price: priceText(this.costs(order)),
      receiver_name: buyer.name,
      mobile: buyer.mobile,
      address: buyer.address,
    }
  }
}

/** Who wants to take in their neighbours' parcels, and the points that have come of it. */
export const leaderApplications = slice(
  (mall) =>
    new Applications(
      ({ logo_img, store_name, shop_mobile, address, detail_address }: ShopApplication) =>
        new CommunityPoint(mall, {
          logo_img,
          store_name,
          shop_mobile,
          business_time: '09:00~18:00',
          detail_address: address + detail_address,
          notice: '',
        }),
      mall,
    ),
)

/** The shopper has run it for long. */
const seededPoint = slice((mall) => {
  const point = new CommunityPoint(mall, {
    logo_img: '/static/store/青禾社区自提点.svg',
    store_name: '青禾社区自提点',
    shop_mobile: demoPeople.shopper.mobile,
    business_time: '09:00~20:30',
    detail_address: '青禾花园南门便利店',
    notice: '包裹到了会在群里通知，请带上核销码来取。',
  })
  point.seed()
  return point
})

/** The pickup point of who calls, where they have one. */
export function pointOf({ mall, user }: Visit) {
  // A point opened through an application goes before the seeded one, even for the shopper.
  // Anybody else without one gets undefined, which callers have to expect.
  const { opened } = mall.of(leaderApplications).of(user.user_id)
  return opened ?? (user.user_id === demoPeople.shopper.user_id ? mall.of(seededPoint) : undefined)
}

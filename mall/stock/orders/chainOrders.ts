/*
 * Keeps orders placed at chain stores and works out their price, their progress and their refund.
 * Once an order is paid, its card part is spent and goOn moves it forward one status at a time
 * until it is done. Cancelling gives money back only while the status is still paid, before the
 * first of these steps.
 */
import { ChainOrderStatus, ShoppingType } from '@/routes/customAddons3/BigBrandOrdering/api'
import { refuse, type Mall, type Visit } from '../../engine'
import { shoppingCards } from '../money/shoppingCards'
import { wallet } from '../money/wallet'
import { addresses, type OrderAddress } from '../people/addresses'
import { demoPeople } from '../people/people'
import { orderBook, type Booked } from './orderBook'

export interface ChainOrderLine {
  name: string
  /** What was chosen of it, in words. */
  spec: string
  picture: string
  /** Of one piece. */
  cents: number
  num: number
}

/** What somebody orders at a store of a chain. */
export interface ChainOrdered {
  /**
   * Lines carry their own name, picture and price, so an order's total needs no lookup in a
   * catalogue.
   */
  storeCode: string
  shoppingType: number
  /** As it was then. */
  address?: OrderAddress
  remark: string
  lines: ChainOrderLine[]
  /** What the shopping card pays of it, in cents. */
  onCard: number
  /** Why the money was given back. */
  refundReason?: string
}

const deliveryCents = 600

export function chainPrice({
  lines,
  shoppingType,
  onCard,
}: Pick<ChainOrdered, 'lines' | 'shoppingType' | 'onCard'>) {
  const goods = lines.reduce((sum, { cents, num }) => sum + cents * num, 0)
  const delivery = shoppingType === ShoppingType.delivery ? deliveryCents : 0
  // One latte delivered with 360 on the card comes to 1800 + 600 - 360 = 2040.
  return { goods, delivery, total: goods + delivery - onCard }
}

/** A fifth of the goods can be paid by shopping card. */
export function payableOnCard(lines: ChainOrderLine[], { mall, user }: Visit) {
  // Pickup and nothing on the card, as only the goods count towards the fifth, not the delivery.
  const { goods } = chainPrice({ lines, shoppingType: ShoppingType.pickup, onCard: 0 })
  // Rounded down and capped by what the cards hold: a tea of 1600 allows 320.
  return Math.min(Math.floor(goods / 5), mall.of(shoppingCards).total(user.user_id))
}

/** The chain makes it, and a minute later hands it over. */
function goOn(order: Booked<ChainOrdered>, mall: Mall) {
  mall.review(() => {
    // Looked at when the step runs, not when it was planned, since the order may have been
    // cancelled in between.
    if (order.status < ChainOrderStatus.paid || order.status >= ChainOrderStatus.done) return
    // Relies on the statuses from paid to done being consecutive numbers.
    order.status += 1
    goOn(order, mall)
  })
}

const latte = { name: '生椰拿铁', spec: '大杯/少冰', picture: '/static/goods/mug-sand.svg', cents: 1800 }
const tea = { name: '伯牙绝弦', spec: '中杯/热', picture: '/static/goods/teacup-sage.svg', cents: 1600 }
const burger = {
  name: '经典牛肉堡套餐',
  spec: '中薯条/可乐',
  picture: '/static/goods/plate-amber.svg',
  cents: 3250,
}
const pie = { name: '香芋派', spec: '', picture: '/static/goods/plate-cream.svg', cents: 800 }
const { delivery, pickup } = ShoppingType

export const chainOrders = orderBook<ChainOrdered>({
  seed(mall) {
    // The rest of the addresses may be none, and then the order that takes the last of them has no
    // address.
    const [home, ...others] = mall.of(addresses).of(demoPeople.shopper.user_id)
    const past = (
      storeCode: string,
      shoppingType: number,
      status: number,
      lines: ChainOrderLine[],
      rest: Partial<ChainOrdered> = {},
    ) => ({ storeCode, shoppingType, status, lines, address: home, remark: '', onCard: 0, ...rest })
    return [
      past('LK1001', delivery, ChainOrderStatus.unpaid, [{ ...latte, num: 2 }], { remark: '少放糖' }),
      past('CHAGEE1002', pickup, ChainOrderStatus.ready, [{ ...tea, num: 1 }], { onCard: 320 }),
      past('MCD1001', delivery, ChainOrderStatus.ready, [
        { ...burger, num: 2 },
        { ...pie, num: 3 },
      ]),
      past('KFC1001', pickup, ChainOrderStatus.making, [{ ...pie, num: 4 }]),
      past('LK1011', delivery, ChainOrderStatus.done, [{ ...latte, num: 1 }], {
        address: others.at(-1),
        onCard: 360,
      }),
      past('MCD1002', delivery, ChainOrderStatus.closed, [{ ...burger, num: 1 }], {
        onCard: 650,
        refundReason: '门店繁忙，无法接单',
      }),
    ]
  },
  cents: (order) => chainPrice(order).total,
  states: ChainOrderStatus,
  paid(order, mall) {
    // The card is charged here and not when the order is placed, so an unpaid order has no card
    // money to give back.
    mall.of(shoppingCards).spend(order.userId, order.onCard)
    goOn(order, mall)
  },
})

/** Whoever paid before the chain began gets the money back. */
export function cancelChainOrder(id: number | string, visit: Visit) {
  const book = visit.of(chainOrders)
  const order = book.own(id, visit)
  if (order.status === ChainOrderStatus.unpaid) return book.cancel(id, visit)
  // From the first step of goOn onwards the order can no longer be cancelled.
  if (order.status !== ChainOrderStatus.paid) refuse('门店已开始制作，无法取消')
  order.status = ChainOrderStatus.closed
  order.refundReason = '用户取消订单'
  // The total already leaves out the card's part, so that goes back separately: for the latte
  // above, 2040 to the balance and 360 to the card.
  visit.of(wallet).credit(order.userId, 'balance', chainPrice(order).total, '订单退款', { kind: 'refund' })
  visit.of(shoppingCards).giveBack(order.userId, order.onCard)
  visit.msg = '订单已取消，款项已原路退回'
  return null
}

import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { catalogue, type Goods } from '../goods/goods'
import { demoPeople, people } from '../people/people'
import { sumOf, type Rewarded } from '../people/teamOrders'
import type { Order } from './orders'

/** What those buy who hold a right to take part in the activity. */
const activityGoods = [12, 21, 28, 49, 51, 53, 57]
/** Kitchen, home, electronics and outdoors. */
const categories = [8, 2, 9, 3]

export function leaseGoods(shelf: 'platform' | 'activity', visit: Visit) {
  const shop = visit.of(catalogue)
  const isOffered = ({ id, state }: Goods) => state !== 'sold out' && !activityGoods.includes(id)
  if (shelf === 'activity') return activityGoods.map((id) => shop.find(id))
  return categories.flatMap((categoryId) => shop.search({ categoryId, sort: 'sales' })).filter(isOffered)
}

/** What an order does to the rights of its buyer. */
type RightsChange = 'add' | 'sub' | undefined

interface LeaseOrder extends Rewarded {
  id: number
  no: string
  userId: number
  time: string
  change: RightsChange
}

const returnDays = 14

function leaseOrder(
  mall: Mall,
  order: Pick<LeaseOrder, 'id' | 'no' | 'userId' | 'cents' | 'change'>,
  paidAt: number,
): LeaseOrder {
  const isSettled = mall.now() > paidAt + returnDays * dayMs
  return {
    ...order,
    price: priceText(order.cents),
    time: timeText(paidAt),
    isSettled,
    status_text: isSettled ? '已结算' : '未结算',
  }
}

/** The shopper has taken part before, and may do so once more. */
function pastOrders(mall: Mall) {
  const { user_id: userId } = demoPeople.shopper
  return Array.from({ length: 25 }, (_, index) => {
    const change: RightsChange = index % 2 ? 'sub' : 'add'
    const order = { id: index + 1, no: `ZL2026${String(84_000 - index * 619)}`, userId, change }
    return leaseOrder(
      mall,
      { ...order, cents: 6900 + (index % 5) * 4300 },
      mall.now() - (index + 1) * 4.13 * dayMs,
    )
  })
}

/** Orders of the lease mall, with the rights that they give and take. */
class LeaseOrders {
  private readonly past: LeaseOrder[]
  private readonly made = new Map<Order, RightsChange>()

  constructor(private readonly mall: Mall) {
    this.past = pastOrders(mall)
  }

  /** Newest first; an order counts once it is paid. */
  private get all() {
    const paid = [...this.made].filter(([order]) => order.paidAt).reverse()
    return [
      ...paid.map(([{ id, no, userId, price, paidAt }, change]) =>
        leaseOrder(this.mall, { id, no, userId, cents: price.total, change }, paidAt),
      ),
      ...this.past,
    ]
  }

  /** Those that have changed somebody's rights. */
  changesOf(userId: number) {
    return this.all.filter((order) => order.userId === userId && order.change)
  }

  rightsOf(userId: number) {
    const changes = this.changesOf(userId)
    const given = changes.filter(({ change }) => change === 'add')
    const settled = given.filter(({ isSettled }) => isSettled).length
    return {
      num: sumOf(changes, ({ change }) => (change === 'add' ? 1 : -1)),
      settle_num: settled,
      unsettle_num: given.length - settled,
    }
  }

  /** Who came to the mall by themselves counts as the promoter's. */
  broughtBy(userId: number) {
    return this.all.flatMap((order) => {
      const buyer = this.mall.of(people).byId(order.userId)
      const inviterId = buyer?.inviterId || demoPeople.promoter.user_id
      if (!buyer || buyer.user_id === userId || inviterId !== userId) return []
      const { user_id: id, nickname, avatar_url } = buyer
      return [{ ...order, buyer: { id, nickname, avatar_url } }]
    })
  }

  /** Orders of activity goods take a right, which their buyer has to hold. */
  takesRight(lines: readonly { goodsId: number }[], userId: number) {
    const takes = lines.some(({ goodsId }) => activityGoods.includes(goodsId))
    if (takes && this.rightsOf(userId).num < 1) refuse('暂无参与权益，请前往选购页购物参与')
    return takes
  }

  keep(order: Order, change: RightsChange) {
    this.made.set(order, change)
  }
}

export const leaseOrders = slice((mall) => new LeaseOrders(mall))

/*
 * Lists what can be reserved and keeps the reservations made for it. The activities are put
 * together once, when the slice's object is built, from fixed services, goods of one store and
 * goods of the catalogue. A reservation stores no state of its own: that is read from its order,
 * if it has one, and otherwise from its time compared with now.
 */
import { OrderStatus } from '@/utils/api/records/order'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, timeText } from '../../engine/format'
import { catalogue, type Goods } from '../goods/goods'
import { orders } from '../orders/orders'
import { demoPeople } from '../people/people'
import { stores, storeById } from '../shops/stores'
import { campaignId } from './campaignIds'

/** What can be reserved: a service, or goods of the mall or of a store. */
export interface Activity {
  id: number
  name: string
  cover: string
  pictures: string[]
  /** In cents. */
  price: number
  goods?: Goods
  /** That sells the goods. */
  storeId?: number
  /** A service that is offered in stores, one of which has to be chosen. */
  isInStores?: boolean
  story: string
}

const services: Activity[] = [
  {
    id: 2001,
    name: '中式茶席体验课',
    cover: '/static/goods/teapot-clay.svg',
    pictures: ['/static/banner/tea-plain.svg', '/static/banner/workshop-plain.svg'],
    price: 12800,
    isInStores: true,
    story: '<p>两小时，四款茶，从温杯到分茶。</p><p>材料都已备好，请提前十分钟到店。</p>',
  },
  {
    id: 2002,
    name: '线上选茶顾问',
    cover: '/static/goods/teacup-jade.svg',
    pictures: ['/static/banner/tea-plain.svg'],
    price: 3900,
    story: '<p>三十分钟视频通话，按口味和预算挑茶。</p>',
  },
]

/** Reservations have been open since yesterday. */
export const opensOn = (now: number) => dayText(now - dayMs)

/**
 * Added to the campaign id of a store's goods, to set these activities apart from those made of
 * the mall's own goods.
 */
const ofStores = 1000
const sellingStore = 1

/** The first store's goods are in activities of their own. */
function activitiesOf(mall: Mall): Activity[] {
  // Makes an activity of goods; without a store id they count as the mall's own, and the id gets
  // no offset.
  const ofGoods = (goods: Goods, storeId?: number): Activity => ({
    id: campaignId(goods.id) + (storeId ? ofStores : 0),
    name: goods.name,
    cover: goods.gallery[0],
    pictures: goods.gallery,
    price: goods.price,
    goods,
    storeId,
    story: '',
  })
  // The order of the search is kept, so the mall's goods follow the services and the store's goods
  // by sales. Sold out ones are dropped now and do not come back later, since the list is not
  // rebuilt.
  const onSale = mall.of(catalogue).search({ sort: 'sales' })
  return [
    ...services,
    ...storeById(mall, sellingStore)
      .goods.slice(0, 3)
      .map((goods) => ofGoods(goods, sellingStore)),
    ...onSale.filter(({ state }) => state !== 'sold out').map((goods) => ofGoods(goods)),
  ]
}

interface Reservation {
  id: number
  userId: number
  activity: Activity
  /** "2027-01-05 09:30:00" */
  time: string
  storeId: number
  /** Of goods. */
  orderId?: number
}

class Reservations {
  private readonly all: Reservation[] = []
  readonly activities: readonly Activity[]

  /**
   * The activities have to be set before anything looks them up. The seeded lesson lies nine days
   * back and has no order, so it shows as completed from the start.
   */
  constructor(private readonly mall: Mall) {
    this.activities = activitiesOf(mall)
    const [lesson = refuse('活动不存在')] = services
    const time = `${dayText(mall.now() - 9 * dayMs)} 14:00:00`
    const [store] = mall.of(stores)
    this.add({ userId: demoPeople.shopper.user_id, activity: lesson, time, storeId: store?.id ?? 0 })
  }

  activity(id: unknown) {
    return this.activities.find((activity) => activity.id === Number(id)) ?? refuse('活动不存在')
  }

  add(reservation: Omit<Reservation, 'id'>) {
    // Numbering by length gives unique ids as long as nothing is removed from the list, and no
    // method here does that.
    this.all.unshift({ id: this.all.length + 1, ...reservation })
  }

  ofUser(userId: number) {
    return this.all.filter((reservation) => reservation.userId === userId)
  }

  /** In words, with what colours them. */
  stateOf({ orderId, time }: Reservation) {
    // Stays without a status when there is no order, and both checks below are then passed over.
    // An unpaid or closed order takes precedence over the time.
    const status = orderId && this.mall.of(orders).statusOf(this.mall.of(orders).find(orderId))
    if (status === OrderStatus.unpaid) return { status: '待付款', status_type: 0 }
    if (status === OrderStatus.closed) return { status: '已取消', status_type: -1 }
    // Compares texts, which follows time because the parts run from year to second with leading
    // zeros: "2027-01-05 09:30:00" sorts before "2027-01-05 10:00:00".
    const isOver = time < timeText(this.mall.now())
    return { status: isOver ? '已完成' : '已预约', status_type: 1 }
  }
}

export const reservations = slice((mall) => new Reservations(mall))

import { InstalmentStatus } from '@/routes/customAddons4/LeaseMallGoods/api'
import { Provider } from '@/routes/customAddons4/LeaseMallGoods/providers'
import type { OrderData } from '@/utils/api/records/checkout'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText } from '../../engine/format'
import { catalogue } from '../goods/goods'
import { addresses, type OrderAddress } from '../people/addresses'
import { demoPeople, people } from '../people/people'
import { orderById } from './orderBook'
import { orders } from './orders'
import type { PricedLine } from './orderParts'

/** What is bought with somebody else's money. */
export interface Instalments {
  id: number
  no: string
  /** The provider's number. */
  cardId: string
  userId: number
  provider: number
  line: PricedLine
  address?: OrderAddress
  createdAt: number
  status: number
  /** Alipay was opened for it. */
  jumpedAt?: number
  /** The mall's orders that carry what has been paid, with the time of each. */
  paid: { no: string; at: number }[]
}

const periods = 6
const alipayTakesMs = 2000

/** All at once in Alipay, from a card month by month; the first deduction takes what can't be shared. */
export function planOf({ provider, line, createdAt }: Pick<Instalments, 'provider' | 'line' | 'createdAt'>) {
  const cents = line.price * line.count
  const count = provider === Provider.card ? periods : 1
  const share = Math.floor(cents / count)
  return Array.from({ length: count }, (_, index) => ({
    period: index + 1,
    date: dayText(createdAt + (index + 1) * 30 * dayMs),
    cents: index ? share : cents - share * (count - 1),
  }))
}

class InstalmentBook {
  private all: Instalments[] = []

  constructor(private readonly mall: Mall) {
    const { user_id } = demoPeople.shopper
    const past: [goodsId: number, provider: number, days: number, paid: number][] = [
      [9, Provider.card, 190, 6],
      [3, Provider.card, 65, 2],
      [4, Provider.alipay, 0, 0],
      [11, Provider.card, 0, 0],
    ]
    for (const [index, [goods_id, provider, days, paid]] of past.entries()) {
      const made = this.add(user_id, { goods_id, num: 1 }, provider)
      // The same at each start: samples lead to them.
      Object.assign(made, { id: index + 1, createdAt: mall.now() - days * dayMs })
      for (let nums = 0; nums < paid; nums += 1) this.pay(made).isExample = true
    }
  }

  of({ user }: Visit) {
    return this.all.filter(({ userId }) => userId === user.user_id).map((one) => this.heard(one))
  }

  own(id: number | string, visit: Visit) {
    return orderById(this.of(visit), id)
  }

  /** What is bought and where it goes: the person's usual address unless another is named. */
  price(userId: number, data: OrderData) {
    const person = this.mall.of(people).byId(userId) ?? refuse('请先登录')
    const { lines } = this.mall.of(orders).price(person, { ...data, marketing_type: '' }, 'buy_now')
    const [line = refuse('请选择商品')] = lines
    const book = this.mall.of(addresses)
    const address = data.address_id ? book.find(userId, data.address_id) : book.of(userId)[0]
    return { line, address }
  }

  add(userId: number, data: OrderData, provider: number) {
    const { line, address } = this.price(userId, data)
    this.mall.of(catalogue).take([line])
    const id = this.mall.nextId()
    const made: Instalments = {
      id,
      userId,
      provider,
      line,
      address,
      paid: [],
      no: `FQ20270101${id}`,
      cardId: `88${id}0627`,
      createdAt: this.mall.now(),
      status: InstalmentStatus.unconfirmed,
    }
    this.all.unshift(made)
    return made
  }

  /** Alipay takes a moment, and then tells the mall. */
  private heard(one: Instalments) {
    const { jumpedAt, status } = one
    const isOpen = status === InstalmentStatus.unconfirmed
    if (isOpen && jumpedAt && this.mall.now() - jumpedAt >= alipayTakesMs) this.pay(one)
    return one
  }

  /** Pays the next instalment, which brings an order of the mall. */
  pay(one: Instalments) {
    const plan = planOf(one)
    const { cents } = plan[one.paid.length] ?? refuse('订单已付清')
    const { userId, line, address, createdAt, paid } = one
    const at = Math.min(this.mall.now(), createdAt + paid.length * 30 * dayMs)
    const order = this.mall.of(orders).add({
      userId,
      address,
      remark: '',
      marketingType: '',
      marketingId: 0,
      storeId: 0,
      userCouponIds: [],
      mchId: line.mchId,
      price: {
        lines: [{ ...line, count: 1, price: cents }],
        goods: cents,
        shipping: 0,
        couponOff: 0,
        scoreUsed: 0,
        scoreOff: 0,
        total: cents,
      },
      createdAt: at,
      paidAt: at,
    })
    one.paid.push({ no: order.no, at })
    one.status = one.paid.length < plan.length ? InstalmentStatus.underway : InstalmentStatus.completed
    return order
  }
}

export const instalments = slice((mall) => new InstalmentBook(mall))

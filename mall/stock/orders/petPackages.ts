import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText } from '../../engine/format'
import { petAccount, petPoints } from '../money/petPoints'
import { demoPeople } from '../people/people'

/** What the pet mall's packages cost and pay out; points count in hundredths. */
export interface PetGoods {
  id: number
  name: string
  picture?: string
  most: number
  /** In green and in ecological points. */
  prices: [green: number, ecological: number]
  /** What it pays out on each of its days. */
  daily: number
  days: number
  activity: number
}

export const petGoods: readonly PetGoods[] = [
  {
    id: 1,
    name: '萌芽生态包',
    picture: 'plant-sage',
    most: 5,
    prices: [10_000, 12_000],
    daily: 450,
    days: 30,
    activity: 10,
  },
  {
    id: 2,
    name: '青叶生态包',
    picture: 'vase-jade',
    most: 3,
    prices: [30_000, 36_000],
    daily: 920,
    days: 45,
    activity: 35,
  },
  {
    id: 3,
    name: '繁花生态包',
    picture: 'basket-rose',
    most: 2,
    prices: [80_000, 96_000],
    daily: 1900,
    days: 60,
    activity: 100,
  },
  { id: 4, name: '体验生态包', most: 1, prices: [1000, 1000], daily: 100, days: 12, activity: 1 },
]

/** 1 and 2 are the points that paid. */
export const PetPayment = { green: 1, ecological: 2, gift: 3 } as const

export interface PetOrder {
  id: number
  userId: number
  goods: PetGoods
  num: number
  payType: 1 | 2 | 3
  /** What was paid for all of them. */
  paid: number
  time: number
  /** On how many days it has paid out. */
  released: number
}

interface DoneTask {
  id: number
  userId: number
  time: number
  /** What the packages have paid out for it. */
  amount: number
}

const history: [goods: number, payType: PetOrder['payType'], daysAgo: number, released: number][] = [
  [1, PetPayment.green, 40, 12],
  [4, PetPayment.gift, 44, 12],
  [2, PetPayment.gift, 20, 6],
]

export class PetPackages {
  readonly orders: PetOrder[]
  readonly tasks: DoneTask[]

  constructor(private readonly mall: Mall) {
    const { user_id: userId } = demoPeople.shopper
    this.orders = history.flatMap(([goodsId, payType, daysAgo, released], index) => {
      const goods = petGoods.find(({ id }) => id === goodsId)
      if (!goods) return []
      const time = mall.now() - daysAgo * dayMs
      const paid = payType === PetPayment.gift ? 0 : (goods.prices[payType - 1] ?? 0)
      return [{ id: index + 1, userId, goods, num: 1, payType, paid, time, released }]
    })
    this.tasks = [1, 2, 4].map((daysAgo) => ({
      id: mall.nextId(),
      userId,
      time: mall.now() - daysAgo * dayMs,
      amount: 1370,
    }))
  }

  /** Newest first. */
  of({ user }: Visit) {
    return this.orders.filter(({ userId }) => userId === user.user_id).sort((a, b) => b.time - a.time)
  }

  releasing(visit: Visit) {
    return this.of(visit).filter(({ released, goods }) => released < goods.days)
  }

  heldOf({ id }: PetGoods, visit: Visit) {
    return this.of(visit)
      .filter(({ goods }) => goods.id === id)
      .reduce((sum, { num }) => sum + num, 0)
  }

  buy(goodsId: number, num: number, payType: 1 | 2, visit: Visit) {
    const goods = petGoods.find(({ id }) => id === goodsId) ?? refuse('生态包不存在')
    if (!(Number.isInteger(num) && num > 0)) refuse('兑换数量不正确')
    if (this.heldOf(goods, visit) + num > goods.most) refuse(`每人最多持有${goods.most}个`)
    const paid = (goods.prices[payType - 1] ?? 0) * num
    const { user_id: userId } = visit.user
    visit.of(petPoints).debit(userId, petAccount(payType), paid, '兑换生态包')
    const order = { id: this.mall.nextId(), userId, goods, num, payType, paid, time: visit.now, released: 0 }
    this.orders.push(order)
    return order
  }

  hasDoneTask({ user, now }: Visit) {
    return this.tasks.some(({ userId, time }) => userId === user.user_id && dayText(time) === dayText(now))
  }

  /** Once a day all packages of somebody pay out. */
  doTask(visit: Visit) {
    if (this.hasDoneTask(visit)) return
    const { user_id: userId } = visit.user
    let amount = 0
    for (const order of this.releasing(visit)) {
      order.released += 1
      amount += order.goods.daily * order.num
    }
    visit.of(petPoints).credit(userId, petAccount(2), amount, '生态包释放')
    this.tasks.push({ id: this.mall.nextId(), userId, time: visit.now, amount })
  }
}

export const petPackages = slice((mall) => new PetPackages(mall))

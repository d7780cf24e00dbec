import { seedApi } from '@/routes/customAddons1/Seed/api'
import { answer, type Visit } from '../../engine'
import { dayMs, midnightOf, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { orders } from '../../stock/orders/orders'
import { perCent, sumOf, teamOrders } from '../../stock/people/teamOrders'

sample('/customAddons1/Seed/seedManage/seedPool', {}, { title: '能量池' })
sample('/customAddons1/Seed/seedManage/seedList', {}, { title: '我的种子' })

/** The pool is handed out every midnight. */
const nextRelease = (now: number) => midnightOf(now) + dayMs

/** What an order puts into the pool, and gets out of it again once it is settled. */
const energyOf = (cents: number) => perCent(cents, 5)

answer(seedApi.poolIndex, (page, visit) => {
  const bought = visit.of(teamOrders)
  const energy = (isSettled: boolean) =>
    priceText(
      sumOf(
        bought.filter((order) => order.isSettled === isSettled),
        ({ cents }) => energyOf(cents),
      ),
    )
  return {
    total_energy_pool: energy(false),
    release_energy_pool: energy(true),
    next_release_at: Math.floor(nextRelease(visit.now) / 1000),
    list: paged(bought, page).list.map(({ buyer, goods_name, seconds }) => ({
      user: { nickname: buyer.nickname },
      goods_name,
      created_at: seconds,
    })),
  }
})

const levels = ['种子', '幼苗', '小树'] as const

/** The member's own orders; whose goods have arrived grow by a level, those for a hundred yuan or more by another. */
const seedsOf = (visit: Visit) =>
  visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .toSorted((one, other) => other.paidAt - one.paidAt)
    .map((order) => {
      const grown = [order.receivedAt && '确认收货', order.price.total >= 10_000 && '消费满100元'].filter(
        Boolean,
      )
      return { ...order, grown }
    })

answer(seedApi.seeds, (page, visit) =>
  paged(
    seedsOf(visit).map(({ id, no, paidAt, receivedAt, price, grown }) => ({
      id,
      level_name: levels[grown.length] ?? levels[0],
      goods_name: price.lines.map(({ name }) => name).join('、'),
      order_no: no,
      energy: priceText(receivedAt ? energyOf(price.total) : 0),
      created_at: Math.floor(paidAt / 1000),
    })),
    page,
  ),
)

answer(seedApi.upgrades, (page, visit) =>
  paged(
    seedsOf(visit).flatMap(({ id, paidAt, receivedAt, grown }) =>
      grown
        .map((desc, level) => ({
          seed_id: id,
          from_level_name: levels[level] ?? '',
          to_level_name: levels[level + 1] ?? '',
          desc: String(desc),
          created_at: Math.floor((receivedAt || paidAt) / 1000),
        }))
        .reverse(),
    ),
    page,
  ),
)

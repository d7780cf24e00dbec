import { OrderStatus } from '@/utils/api/records/order'
import { refuse, slice, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { orders } from '../orders/orders'
import { demoPeople, people } from '../people/people'
import { teamOrders } from '../people/teamOrders'

export interface Won<Prize> {
  id: number
  userId: number
  prize: Prize
  time: number
  /** Of a goods, once its winner has asked for it. */
  orderId?: number
}

const chancesOfEach = 5

/**
 * A game of chance. It draws the same prizes on each start, so that a test can win; the shopper has won each of them
 * once before.
 */
export function lottery<Prize>(
  prizes: readonly [Prize, ...Prize[]],
  { seed, wins }: { seed: number; wins: (prize: Prize) => boolean },
) {
  const prizesToWin = prizes.filter(wins)
  const book = slice((mall) => ({
    chance: new SeededRandom(seed),
    /** Draws by person. */
    spent: new Map<number, number>(),
    won: prizesToWin.map((prize, index): Won<Prize> => ({
      id: index + 1,
      userId: demoPeople.shopper.user_id,
      prize,
      time: mall.now() - (index + 2) * dayMs,
    })),
  }))
  const chances = (visit: Visit) =>
    visit.guest ? chancesOfEach - (visit.of(book).spent.get(visit.guest.user_id) ?? 0) : 0
  const own = (visit: Visit) => visit.of(book).won.filter(({ userId }) => userId === visit.user.user_id)

  return {
    chances,
    draw(visit: Visit) {
      const { chance, spent, won } = visit.of(book)
      const { user_id: userId } = visit.user
      if (chances(visit) <= 0) refuse('抽奖机会已用完')
      spent.set(userId, (spent.get(userId) ?? 0) + 1)
      const prize = chance.pick(prizes)
      if (wins(prize)) won.unshift({ id: visit.mall.nextId(), userId, prize, time: visit.now })
      return prize
    },
    /** Newest first. */
    own,
    find: (visit: Visit, id: unknown) =>
      own(visit).find((won) => won.id === Number(id)) ?? refuse('奖品不存在'),
    /** Who has won lately, of all people: everybody may see their names and pictures, no more. */
    winners(visit: Visit) {
      const members = visit.of(book).won.map(({ id, userId, prize, time }) => ({
        id,
        prize,
        time,
        person: visit.of(people).byId(userId),
      }))
      const others = visit.of(teamOrders).map(({ buyer, at }, index) => ({
        id: -index - 1,
        prize: prizesToWin[index % prizesToWin.length] ?? prizes[0],
        time: at,
        person: buyer,
      }))
      return [...members, ...others]
        .sort((one, other) => other.time - one.time)
        .map(({ person: { nickname, avatar_url } = {}, ...won }) => ({
          ...won,
          person: { nickname, avatar_url },
        }))
    },
  }
}

/** The order by which a goods prize is sent; one that was never paid is soon closed, and counts no more. */
export function orderOfPrize({ orderId }: Won<unknown>, visit: Visit) {
  const order = visit.of(orders).all.find(({ id }) => id === orderId)
  return order && visit.of(orders).statusOf(order) !== OrderStatus.closed ? order : undefined
}

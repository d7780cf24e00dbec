import type { DrawOrder } from '@/utils/api/records/decoration'
import { refuse, type Visit } from '../../engine'
import { dayMs, midnightOf, timeText } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { latestPurchases, type Purchase } from '../orders/purchases'
import { piecesOf, sumOf, teamOrdersOf } from '../people/teamOrders'

/**
 * Every purchase of their days counts. `startsIn` and `days` in days; one ticket for `pieces` that a member's friends
 * have bought.
 */
export const luckDraws = [
  { id: 1, name: '新春锦鲤抽奖', startsIn: -90, days: 110, target: 200, pieces: 10 },
  { id: 2, name: '双十二好礼抽奖', startsIn: -70, days: 60, target: 60, pieces: 8 },
  { id: 3, name: '冬日茶会抽奖', startsIn: -30, days: 20, target: 20, pieces: 6 },
  { id: 4, name: '元宵灯会抽奖', startsIn: 20, days: 15, target: 100, pieces: 5 },
]
export type LuckDraw = (typeof luckDraws)[number]

export const luckDraw = (id: number | string) =>
  luckDraws.find((draw) => draw.id === Number(id)) ?? refuse('活动不存在')

export function periodOf({ startsIn, days }: LuckDraw, { now }: Visit) {
  const start = midnightOf(now) + startsIn * dayMs
  return { start, end: start + days * dayMs }
}

const isWithin = (draw: LuckDraw, visit: Visit) => {
  const { start, end } = periodOf(draw, visit)
  return ({ at }: { at: number }) => at >= start && at < end
}

/** As long as a draw runs, its latest orders don't count yet. */
export function drawProgress(draw: LuckDraw, visit: Visit) {
  const bought = latestPurchases(visit).filter(isWithin(draw, visit))
  const waiting = periodOf(draw, visit).end > visit.now ? bought.slice(0, 3) : []
  const counted = bought.slice(waiting.length)
  const rows = (purchases: Purchase[]) =>
    purchases.map((purchase): DrawOrder => ({
      avatar_url: purchase.buyer.avatar_url,
      nickname: purchase.buyer.nickname,
      order_no: purchase.no,
      user_total_num: piecesOf(purchase),
      created_date: timeText(purchase.at),
    }))
  return {
    finnish_list: rows(counted),
    finnish_num: sumOf(counted, piecesOf),
    wait_list: rows(waiting),
    wait_num: sumOf(waiting, piecesOf),
  }
}

/** Pieces that the friends of who calls have bought for a draw, and the tickets that they bring. */
export function ticketsOf(draw: LuckDraw, visit: Visit) {
  const bought = sumOf(teamOrdersOf(visit).filter(isWithin(draw, visit)), piecesOf)
  return { bought, tickets: Math.floor(bought / draw.pieces) }
}

const prizes = [
  { type: '余额', content: '8.80元' },
  { type: '积分', content: '188积分' },
  { type: '优惠券', content: '满99减10元' },
  { type: '商品', content: '白瓷马克杯 1件' },
]

/** The same prizes each time one looks; a ticket may win nothing. */
export function prizesOf({ id }: LuckDraw, userId: number, tickets: number) {
  const random = new SeededRandom((userId + id * 7) * 31_337)
  return Array.from({ length: tickets }, (_, at) => prizes[(userId + at) % prizes.length]).flatMap((prize) =>
    prize && random.next() < 0.4 ? [prize] : [],
  )
}

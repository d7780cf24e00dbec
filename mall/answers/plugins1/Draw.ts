/*
 * Runs a prize draw on three accounts of one wallet: points buy tickets, a ticket pays for a draw,
 * and the prize goes to the balance. The calls reach the wallet through the accounts slice, so the
 * seeded tickets are there before anything is read or spent. The log is read back from the same
 * wallet entries, with no record of draws kept beside them.
 */
import { drawApi, RecordType } from '@/routes/plugins1/Draw/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { SeededRandom } from '../../engine/random'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'
import { wallet } from '../../stock/money/wallet'
import { logRow } from '../assets'

sample('/plugins1/Draw/index', {}, { title: '积分抽奖' })
for (const type of [1, 2, 3, 4, 5, 6, 7]) sample('/plugins1/Draw/drawLog', { type })

const ticket = 'draw_ticket'
/**
 * Exchanging 3 tickets takes 30 points.
 */
const pointsForTicket = 10
/**
 * Written as the reason of each prize and used by records to tell prizes from other balance
 * entries, so both must share this text.
 */
const winnings = '抽奖奖金'

/** The wallet with the tickets that the shopper has not drawn with yet. */
const accounts = slice((mall) => {
  const held = mall.of(wallet)
  held.credit(demoPeople.shopper.user_id, ticket, 3, '积分兑换', { time: mall.now() - 2 * dayMs })
  return held
})
/**
 * The fixed seed makes the run of prizes repeatable. Kept in a slice, the generator goes on from
 * the last draw; a new one per call would give the same prize each time.
 */
const chance = slice(() => new SeededRandom(5))

const ticketsOf = (visit: Visit) => visit.of(accounts).holds(visit.user.user_id, ticket)
const scoreOf = (visit: Visit) => ({ score: visit.of(accounts).holds(visit.user.user_id, 'score') })

answer(drawApi.index, (_, visit) => ({ coupon_nums: ticketsOf(visit), settings: { is_enable: 1 } }))

answer(drawApi.score, (_, visit) => scoreOf(visit))

answer(drawApi.exchange, ({ num }, visit) => {
  const { user_id } = visit.user
  const count = num
  if (!(count > 0)) refuse('请输入兑换数量')
  // Points are taken before tickets are given, so a debit that throws leaves no free tickets
  // behind.
  visit.of(accounts).debit(user_id, 'score', count * pointsForTicket, '兑换抽奖券', { kind: 'exchange' })
  visit.of(accounts).credit(user_id, ticket, count, '积分兑换')
  return scoreOf(visit)
})

answer(drawApi.draw, (_, visit) => {
  const { user_id } = visit.user
  if (!ticketsOf(visit)) refuse('抽奖券不够')
  visit.of(accounts).debit(user_id, ticket, 1, '抽奖')
  // Prizes are in cents: 50 is half a yuan, 500 is five.
  const cents = visit.of(chance).pick([50, 88, 120, 150, 500])
  visit.of(accounts).credit(user_id, 'balance', cents, winnings)
  return { commission: priceText(cents) }
})

answer(drawApi.records, ({ type, ...page }, visit) => {
  const entries = (account: string) => visit.of(accounts).entries(visit.user.user_id, account)
  // Tickets are counted whole, as points are.
  const rows =
    type === RecordType.tickets
      ? entries(ticket).map((entry) => logRow('score', entry))
      : entries('balance')
          .filter(({ reason }) => reason === winnings)
          .map((entry) => logRow('balance', entry))
  return paged(rows, page)
})

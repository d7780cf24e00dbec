/*
 * Answers the pages of a bonus programme in which a member's clients are split into two markets.
 * linesOf gathers the clients with their orders and those of the people they brought, and the
 * summaries, client list and achievements are all drawn from it. What the programme shares with
 * others, such as member data, bonuses and settling, comes from teamProgramme. Nothing is stored
 * here; every reply is computed from the visit.
 */
import { ambrelApi } from '@/routes/customAddons1/AmbrelDoubleCopy/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { broughtBy, customersOf } from '../../stock/people/customers'
import { hasTeam, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'
import { clientRecord, teamProgramme } from '../teamBonus'

const folder = '/customAddons1/AmbrelDoubleCopy'
for (const page of [
  'index',
  'myClient',
  'performance_order_statistics',
  'performance_statistics',
  'bonusDetail',
]) {
  sample(`${folder}/${page}`, {}, { as: 'promoter' })
}
sample(`${folder}/performance_details`, { user_id: 202 }, { as: 'promoter' })

/**
 * The rate and key given here set this programme apart, and answerSettled registers its answer at
 * once for this api.
 */
const { memberOf, centreOf, bonuses, answerSettled } = teamProgramme({ rate: 3, key: 'AmbrelDoubleCopy' })
answerSettled(ambrelApi)

/** Whom a member has brought, each with the market that they stand in and what has been bought below them. */
const linesOf = (visit: Visit) =>
  customersOf(visit, 1)
    .map((client) => ({
      client,
      market: client.id % 2 ? 1 : 2,
      orders: [client, ...broughtBy(visit, client.id)]
        .flatMap(({ orders }) => orders)
        .sort((one, other) => other.at - one.at),
    }))
    .sort((one, other) => other.orders.length - one.orders.length)

/**
 * Adds up cents and only then makes text, so no rounded prices are summed.
 */
const achievementOf = (orders: readonly TeamOrder[]) => priceText(sumOf(orders, ({ cents }) => cents))
/**
 * Clients with an odd id stand in market 1 and those with an even id in market 2, so client 202
 * counts for market 2. Asking for 1 and 2 together covers every client.
 */
const ordersIn = (visit: Visit, ...markets: number[]) =>
  linesOf(visit).flatMap(({ market, orders }) => (markets.includes(market) ? orders : []))

function summaryOf(visit: Visit, ...markets: number[]) {
  const orders = ordersIn(visit, ...markets)
  return { order_num: orders.length, achievement: achievementOf(orders) }
}

/**
 * Serves several lists, which add the buyer's id under the differing names that their pages
 * expect.
 */
const orderRow = ({ buyer, ...order }: TeamOrder) => ({
  nickname: buyer.nickname,
  avatar_url: buyer.avatar_url,
  created_at: order.seconds,
  goods_name: order.goods_name,
  money: order.price,
  order_no: order.no,
  status: order.status_text,
  status_type: Number(order.isSettled),
})

answer(ambrelApi.centre, (_, visit) => ({
  ...centreOf(visit),
  is_thaw: Number(hasTeam(visit)),
  is_show_target: 1,
  market12: summaryOf(visit, 1, 2),
  market1: summaryOf(visit, 1),
  market2: summaryOf(visit, 2),
}))
// The status may be text or missing: '0' and nothing both give 0, any other number gives 1.
answer(ambrelApi.bonuses, ({ status, ...page }, visit) =>
  paged(
    bonuses(visit, Number(status) ? 1 : 0).map((order) => ({
      ...orderRow(order),
      buy_uid: order.buyer.id,
      bonus_money: order.amount,
    })),
    page,
  ),
)
answer(ambrelApi.orders, (page, visit) =>
  paged(
    teamOrdersOf(visit).map((order) => ({ ...orderRow(order), buy_user_id: order.buyer.id })),
    page,
  ),
)

answer(ambrelApi.market, (_, visit) => ({
  ...memberOf(visit),
  callPhone: 1,
  achievement: {
    total: summaryOf(visit, 1, 2).achievement,
    market1: summaryOf(visit, 1).achievement,
    market2: summaryOf(visit, 2).achievement,
  },
}))
// The achievement covers the client's own orders and those of the people they brought, the same
// sum that goes into the market's total.
answer(ambrelApi.clients, ({ market, ...page }, visit) =>
  paged(
    linesOf(visit)
      .filter((line) => line.market === market)
      .map(({ client, orders }) => ({ ...clientRecord(client), achievement: achievementOf(orders) })),
    page,
  ),
)
// A user who is not among the visitor's direct clients gets an empty page, not a refusal.
answer(ambrelApi.achievements, ({ user_id, month = '', ...page }, visit) => {
  const line = linesOf(visit).find(({ client }) => client.id === user_id)
  // An empty month admits all orders, since every text starts with an empty one.
  const bought = line?.orders.filter(({ time }) => time.startsWith(month)) ?? []
  // The later created_at replaces the seconds from orderRow with the time as text.
  return paged(
    bought.map((order) => ({ ...orderRow(order), created_at: order.time, buyuser: order.buyer })),
    page,
  )
})

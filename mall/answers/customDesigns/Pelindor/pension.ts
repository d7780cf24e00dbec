/*
 * Works out pension rewards from two sources, the member's own purchases in the neighbourhood
 * shops and the team's orders. rewardsOf joins them and gives each a state; the log lists them,
 * and pensionTotals adds them up for the log and the home page. The proof of identity is kept
 * apart, as a set of user ids that has no effect on the rewards.
 */
import { pensionApi } from '@/routes/customDesigns/Pelindor/api'
import { dayText } from '@/utils/values/dates'
import { answer, slice, type Visit } from '../../../engine'
import { dayMs, priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { orders } from '../../../stock/orders/orders'
import { demoPeople } from '../../../stock/people/people'
import { perCent, sumOf, teamOrdersOf } from '../../../stock/people/teamOrders'
import { pensionOf } from '../../../stock/shops/localShops'

sample('/customDesigns/Pelindor/pension')

const real = '/customDesigns/Pelindor/real'
sample(real)
sample(real, {}, { as: 'promoter' })

/** What the member has bought in the shops of the neighbourhood. */
const ownOrders = (visit: Visit) =>
  visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .filter(({ build }) => build === 'pelindor')
    .map(({ paidAt, price: { lines } }) => ({
      at: paidAt,
      time: timeText(paidAt),
      settlesAt: paidAt + 14 * dayMs,
      isSettled: visit.now > paidAt + 14 * dayMs,
      buyer: visit.user,
      goods_name: lines.map(({ name }) => name).join('、'),
      pension: sumOf(lines, (line) => pensionOf(visit.of(catalogue).find(line.goodsId)) * line.count),
    }))

/**
 * The keys are what the request's type is compared with; the texts are only shown.
 */
const states = { no_settle: '未结算', is_settle: '待打款', is_entry: '已打款' }

/**
 * Both sources bring the same date fields, so one rule gives the state. An own order settles 14
 * days after payment and is paid out 14 days later: no_settle on day 10, is_settle on day 20,
 * is_entry on day 30. Own orders come first; the two aren't merged by date.
 */
function rewardsOf(visit: Visit) {
  const ofTeam = teamOrdersOf(visit).map((order) => ({ ...order, pension: perCent(order.cents, 3) }))
  return [...ownOrders(visit), ...ofTeam].map((order) => {
    const isPaid = visit.now > order.settlesAt + 14 * dayMs
    const state: keyof typeof states = !order.isSettled ? 'no_settle' : isPaid ? 'is_entry' : 'is_settle'
    return { ...order, state }
  })
}

/**
 * Covers all rewards, so the log's totals stay the same whatever days or type are asked for. The
 * names shift on the way out: is_settle becomes no_send and is_entry becomes is_send.
 */
export function pensionTotals(visit: Visit) {
  const rewards = rewardsOf(visit)
  const total = (wanted: keyof typeof states) =>
    priceText(
      sumOf(
        rewards.filter(({ state }) => state === wanted),
        ({ pension }) => pension,
      ),
    )
  return { no_settle: total('no_settle'), no_send: total('is_settle'), is_send: total('is_entry') }
}

answer(pensionApi.log, ({ time, type, ...page }, visit) => {
  const [first = '', last = first] = time.split(',').map(dayText)
  // Without a type every state passes.
  const asked = rewardsOf(visit).filter(
    ({ at, state }) => dayText(at) >= first && dayText(at) <= last && (!type || type === state),
  )
  return {
    total: pensionTotals(visit),
    list: paged(
      asked.map((order) => ({
        user: { nickname: order.buyer.nickname },
        goods_name: order.goods_name,
        money: priceText(order.pension),
        created_at: order.time,
        settle_status_text: states[order.state],
      })),
      page,
    ),
  }
})

/** Who has proved who they are. */
const proved = slice(() => new Set<number>([demoPeople.promoter.user_id]))
// is_real is 1 for an id in the set and 0 otherwise; at first only the promoter's is there.
answer(pensionApi.person, (_, visit) => ({
  is_real: Number(visit.of(proved).has(visit.user.user_id)),
  mobile: visit.user.mobile,
}))
answer(pensionApi.provePerson, (_, visit) => {
  visit.of(proved).add(visit.user.user_id)
  return null
})

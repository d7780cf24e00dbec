/*
 * Derives a member's awards from the orders of the team, and shows them as totals, as a log and
 * per friend. Nothing is stored: `awardsOf` gives each order a state from whether it is settled
 * and from its position in the list, and the totals, the log and the waiting count all read that
 * result. Two further answers serve a fixed table of positions and the rules for them.
 */
import { AwardType, rankAwardApi, type RankAwardLog } from '@/routes/customAddons3/RankAward/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons3/RankAward/index', {}, { title: '阶奖排位' })
sample('/customAddons3/RankAward/index', {}, { as: 'promoter' })
sample('/customAddons3/RankAward/pointInfo', { id: 1 })

type State = 'expected' | 'waiting' | 'settled' | 'expired'
/**
 * The order matters, as the client's `status` is a position in this list after `statesOf` has cut
 * it. Status 0 is 'expected' for users of level 3 and 'waiting' for the others.
 */
const states: State[] = ['expected', 'waiting', 'settled', 'expired']

/** Promoters have awards that are only expected. */
const statesOf = ({ user }: Visit) => (user.level === 3 ? states : states.slice(1))

/**
 * The friend list writes out the same 6 percent for its sale award, so the two agree only while
 * both numbers are changed together.
 */
const awardOf = ({ cents }: TeamOrder) => perCent(cents, 6)
const expiresAfter = 3 * dayMs

/**
 * `index` is the position among all team orders. Settled orders at 0, 7, 14 and so on count as
 * expired. Of the unsettled ones, those at 0 and 1 are expected if the user has that state, and
 * the rest wait.
 */
function stateOf({ isSettled }: TeamOrder, index: number, visit: Visit): State {
  if (isSettled) return index % 7 === 0 ? 'expired' : 'settled'
  return index < 2 && statesOf(visit).includes('expected') ? 'expected' : 'waiting'
}

/**
 * Numbering comes before any filtering; numbering a filtered list would change the states.
 */
const awardsOf = (visit: Visit) =>
  teamOrdersOf(visit).map((order, index) => ({ order, index, state: stateOf(order, index, visit) }))

answer(rankAwardApi.getUserInfo, ({ date = '' }, visit) => {
  const [first = '', last = ''] = date.split(',')
  // Times are compared as text. The end is checked against the first ten characters only, so that
  // an order at 18:00 on the last day still counts.
  const isAsked = ({ time }: TeamOrder) => !date || (time >= first && time.slice(0, 10) <= last)
  const awards = awardsOf(visit).filter(({ order }) => isAsked(order))
  const sum = (wanted: State) =>
    priceText(
      sumOf(
        awards.filter(({ state }) => state === wanted),
        ({ order }) => awardOf(order),
      ),
    )
  // `expect_award` is left out altogether, not sent as zero, for users without the expected state.
  return {
    data: {
      ...(statesOf(visit).length === states.length && { expect_award: sum('expected') }),
      wait_award: sum('waiting'),
      total_award: sum('settled'),
      exp_award: sum('expired'),
    },
  }
})

const waitCount = (visit: Visit) => awardsOf(visit).filter(({ state }) => state === 'waiting').length

answer(rankAwardApi.getFriendList, (query, visit) => {
  const bought = teamOrdersOf(visit)
  // Keeps one entry per buyer. A later order replaces an earlier one, so phone and level come from
  // the buyer's last order in the list, while the sums below take in all of the buyer's orders.
  const friends = new Map(bought.map((order) => [order.buyer.id, order]))
  const rows = [...friends.values()].map(({ buyer: { id, nickname, avatar_url }, mobile, level_name }) => {
    const cents = sumOf(
      bought.filter(({ buyer }) => buyer.id === id),
      (order) => order.cents,
    )
    return {
      nickname,
      avatar_url,
      mobile,
      level_name,
      sale_award: priceText(perCent(cents, 6)),
      re_buy_award: priceText(perCent(cents, 2)),
      service_award: priceText(perCent(cents, 1)),
      total_price: priceText(cents),
    }
  })
  return { ...paged(rows, query), wait_count: waitCount(visit) }
})

answer(rankAwardApi.getAwardLogList, ({ status, ...page }, visit) => {
  // A status beyond the list gives undefined, which no award matches, so the page is empty.
  const asked = statesOf(visit)[status]
  // The countdown runs to three days after `settlesAt` and stops at 0. The kind of award follows
  // the index: 3, 7, 11 and so on are position awards, both in `type` and in the text.
  const rows = awardsOf(visit)
    .filter(({ state }) => state === asked)
    .map(({ order, index, state }): RankAwardLog => ({
      fromUser: order.buyer,
      settle_status: state === 'waiting' ? 1 : 2,
      is_show_text: state === 'waiting' ? 1 : 0,
      is_show_timer: state === 'waiting' ? 1 : 0,
      exp_second: Math.max(0, Math.floor((order.settlesAt + expiresAfter - visit.now) / 1000)),
      type: index % 4 === 3 ? AwardType.position : 0,
      rank_text: `点位${(index % 3) + 1}`,
      order: { order_no: order.no, created_at: order.seconds },
      award_type_text: index % 4 === 3 ? '点位奖' : '销售提成',
      money: priceText(awardOf(order)),
    }))
  // The waiting count ignores the status asked for, so it is the same under each filter.
  return { ...paged(rows, page), wait_count: waitCount(visit) }
})

const points = [
  { id: 1, rank_text: '点位1', free_deep: 2 },
  { id: 2, rank_text: '点位2', free_deep: 1 },
]

answer(rankAwardApi.getRankList, (_, { user }) => (user.level > 1 ? points : []))

answer(rankAwardApi.getFreeRule, ({ rank_id }) => {
  const { free_deep } = points.find(({ id }) => id === rank_id) ?? refuse('点位不存在')
  // With `free_deep` 2, orders 1 and 2 are free. The invitation rule is ticked up to order 3 but
  // the spending rule only up to order 2, at 1000, so an order is free exactly when both rules are
  // ticked.
  return [1, 2, 3, 4].map((deep) => ({
    deep_text: `第${deep}单奖励`,
    is_free: deep <= free_deep,
    free_rule: [
      { rule_text: `直推${deep}位好友`, is_check: deep <= free_deep + 1 },
      { rule_text: `个人累计消费${deep * 500}元`, is_check: deep <= free_deep },
    ],
  }))
})

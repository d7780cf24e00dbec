/*
 * Shows the rewards that team orders earn while they move through a sequence. Nothing is stored:
 * rewardOf derives the status and the paid part from an order's age at the time of the visit. The
 * summary and the list both start from rewardsOf, so they agree for the same moment.
 */
import { rankRewardApi, RankRewardOrderStatus } from '@/routes/customAddons2/RankReward/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons2/RankReward/index', {}, { title: '排位分润' })

const { waiting, inSequence, left } = RankRewardOrderStatus
const statusTexts = { [waiting]: '待进入', [inSequence]: '活跃', [left]: '已出列' }

/** Orders wait for three days, and leave the sequence after a month with their whole reward. */
function rewardOf({ at, cents }: TeamOrder, now: number) {
  // Days are fractional, so the paid part grows between visits on the same day.
  const days = (now - at) / dayMs
  const total = perCent(cents, 20)
  if (days < 3) return { status: waiting, total, paid: 0 }
  if (days > 30) return { status: left, total, paid: total }
  // An order of 10,000 cents has a total of 2,000. After 15 days 1,000 is paid and 1,000 frozen.
  // At exactly 3 days 200 is paid at once; at exactly 30 the formula already gives the whole.
  return { status: inSequence, total, paid: Math.floor((total * days) / 30) }
}

const rewardsOf = (visit: Visit) =>
  teamOrdersOf(visit).map((order) => ({ order, ...rewardOf(order, visit.now) }))

answer(rankRewardApi.summary, (_, visit) => {
  // Points are rounded down per order: two orders with 1,500 cents paid give 1 + 1 = 2 points, not
  // 3.
  const rewards = rewardsOf(visit)
  return {
    commission: priceText(sumOf(rewards, ({ paid }) => paid)),
    score: sumOf(rewards, ({ paid }) => Math.floor(paid / 1000)),
  }
})

answer(rankRewardApi.orders, ({ status: asked, ...page }, visit) =>
  paged(
    rewardsOf(visit)
      .filter(({ status }) => asked === RankRewardOrderStatus.all || status === asked)
      .map(({ order, status, total, paid }) => ({
        id: Number(order.no.slice(-8)),
        teamUser: { nickname: order.buyer.nickname, avatar_url: order.buyer.avatar_url },
        level_name: order.level_name,
        status_text: statusTexts[status],
        order: { order_no: order.no },
        total_reward_money: priceText(total),
        settle_reward_money: priceText(paid),
        frozen_reward_money: priceText(total - paid),
        reward_type_text: '现金',
      })),
    page,
  ),
)

import { consumptionRewardsApi, GainType, RewardStatus } from '@/routes/customAddons/ConsumptionRewards/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { signInDays } from '../../stock/campaigns/signInDays'
import { sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons/ConsumptionRewards/index', {}, { title: '消费奖励' })
sample('/customAddons/ConsumptionRewards/details', { id: 10 })
sample('/customAddons/ConsumptionRewards/signIn/index')

const { waiting, queued, arriving, arrived } = RewardStatus
const statusTexts = { [waiting]: '待进入', [queued]: '待奖励', [arriving]: '获取中', [arrived]: '已到账' }

const days = signInDays('reward')

/** An order brings its price in points: after some days, a part at a time. */
function rewardOf({ at, cents }: TeamOrder, now: number) {
  const total = Math.floor(cents / 100)
  const age = Math.floor((now - at) / dayMs)
  if (age < 3) return { status: waiting, total, gained: 0 }
  if (age < 7) return { status: queued, total, gained: 0 }
  if (age > 60) return { status: arrived, total, gained: total }
  return { status: arriving, total, gained: Math.floor((total * age) / 61) }
}

const rewardsOf = (visit: Visit) =>
  teamOrdersOf(visit).map((order, index) => ({ id: index + 1, order, ...rewardOf(order, visit.now) }))

answer(consumptionRewardsApi.totals, (_, visit) => {
  const total_price = sumOf(rewardsOf(visit), ({ total }) => total)
  const score = sumOf(rewardsOf(visit), ({ gained }) => gained)
  return { total_price, price: total_price - score, score }
})

answer(consumptionRewardsApi.orders, ({ status: asked, ...page }, visit) =>
  paged(
    rewardsOf(visit)
      .filter(({ status }) => !asked || status === asked)
      .map(({ id, order, status, total, gained }) => ({
        id,
        total_score: total,
        score: total - gained,
        status_text: statusTexts[status],
        order_no: order.no,
        order_time: order.time,
        reward_type_text: '按订单金额奖励',
      })),
    page,
  ),
)

answer(consumptionRewardsApi.gains, ({ id, ...page }, visit) => {
  const reward = rewardsOf(visit).find((one) => one.id === Number(id)) ?? refuse('奖励订单不存在')
  const parts = Math.min(reward.gained, 14)
  const gains = Array.from({ length: parts }, (_, index) => {
    const isOrder = index % 5 === 1
    return {
      id: index + 1,
      type: isOrder ? GainType.order : GainType.signIn,
      // The last part brings what doesn't divide.
      price: Math.floor(reward.gained / parts) + (index ? 0 : reward.gained % parts),
      ...(isOrder && { order_user_id: reward.order.buyer.id, order_no: reward.order.no }),
      sign_time: Math.floor((visit.now - index * dayMs) / 1000),
    }
  })
  return { ...paged(gains, page), score: reward.total - reward.gained, settle_score: reward.gained }
})

const { signIns } = consumptionRewardsApi
answer(signIns.summary, (_, visit) => ({ sign_days: days.times(visit).length }))
answer(signIns.month, ({ month }, visit) => days.month(visit, month))
answer(signIns.signIn, (_, visit) => {
  days.sign(visit)
  return null
})
answer(signIns.records, (page, visit) =>
  paged(
    days.times(visit).map((time) => ({
      id: time,
      desc: '签到成功，奖励加速到账',
      sign_time: Math.floor(time / 1000),
    })),
    page,
  ),
)

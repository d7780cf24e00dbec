/*
 * Works out a promoter's earnings afresh on each call, from settled team weeks and settled team
 * orders. Weeks give the referral reward, whose percentage grows with the customers brought;
 * orders give two kinds of commission. The centre adds up the same rows that the two lists show,
 * so its sums agree with them.
 */
import { fastModeApi, referralRewards } from '@/routes/plugins4/FastMode/api'
import { answer, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { commissionOf, perCent, sumOf, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins4/FastMode/index', {}, { as: 'promoter' })

/** The more people a member has brought, the more of the week's sales they are paid. */
const proportionOf = (referrals: number) => Math.min(8, referrals)

/** One for each week that is over, newest first. */
const rewardsOf = (visit: Visit) =>
  teamWeeksOf(visit)
    .filter(({ isSettled, cents }) => isSettled && cents)
    .map(({ endsAt, cents }) => {
      // Counts just those who had joined before the week ended, so somebody new doesn't raise the
      // reward of an earlier week.
      const referrals = customersOf(visit, 1).filter(({ joinedAt }) => joinedAt < endsAt).length
      // With 3 referrals the member gets 3 per cent, with 12 the capped 8. Without referrals the
      // week stays in the list with nothing paid.
      return { referrals, endsAt, cents: perCent(cents, proportionOf(referrals)) }
    })

/**
 * The first tab is filled by the rewards call, the other two by the commissions call, which gets
 * their type.
 */
const kinds = [
  { type: referralRewards, name: '直推奖励' },
  { type: 1, name: '团队佣金' },
  { type: 2, name: '管理佣金' },
]

/** A part of the commission goes to who leads the team. */
const commissionsOf = (visit: Visit, type: number) =>
  teamOrdersOf(visit)
    .filter(({ isSettled }) => isSettled)
    .map((order) => ({ order, cents: perCent(commissionOf(order), type === 2 ? 20 : 100) }))

answer(fastModeApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url, level_name } = visit.user
  const rewarded = sumOf(rewardsOf(visit), ({ cents }) => cents)
  // Types 1 and 2 run over the same orders, so a commission of 1,000 cents adds 1,000 and another
  // 200 here.
  const commissions = sumOf([1, 2], (type) => sumOf(commissionsOf(visit, type), ({ cents }) => cents))
  return {
    user_id,
    nickname,
    avatar_url,
    level_name,
    expired_day: 180,
    settlement_time: dayText(visit.now + 3 * dayMs),
    accountList: [
      { text: '累计收益', price: priceText(rewarded + commissions), company: '元' },
      { text: '直推奖励', price: priceText(rewarded), company: '元' },
      { text: '佣金', price: priceText(commissions), company: '元' },
    ],
    tabs: kinds,
  }
})

answer(fastModeApi.rewards, (page, visit) =>
  paged(
    rewardsOf(visit).map(({ referrals, endsAt, cents }) => ({
      user_num: referrals,
      award_proportion: proportionOf(referrals),
      award_money: priceText(cents),
      settlement_time: timeText(endsAt),
    })),
    page,
  ),
)

answer(fastModeApi.commissions, ({ type, ...page }, visit) =>
  paged(
    commissionsOf(visit, type).map(({ order, cents }) => ({
      change_num: priceText(cents),
      created_at: timeText(order.settlesAt),
      desc: `${order.buyer.nickname}购买${order.goods_name}`,
    })),
    page,
  ),
)

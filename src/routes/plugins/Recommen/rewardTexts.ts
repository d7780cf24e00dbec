import type { Reward, RewardTier } from './api'

const couponTexts = (coupons: { name: string; num: number }[] = [], unit: string) =>
  coupons.map(({ name, num }) => `${name ?? ''}优惠券${num ?? 0}${unit}`).join(' ')

const units: Partial<Record<string, string>> = { balance: '元', score: '积分' }

/** A reward in words; empty for a kind that this release doesn't know. */
export function rewardText(reward: Reward) {
  if (reward.type === 'coupon') return `奖励: ${couponTexts(reward.data, '张')}`
  const unit = units[reward.type]
  return unit ? `奖励: ${reward.data ?? 0}${unit}` : ''
}

/** The same on the cards of activities of type 1, which are narrower with coupons. */
const briefText = (reward: Reward) =>
  reward.type === 'coupon' ? couponTexts(reward.data, '') : rewardText(reward)

const briefTiers = 4

/** What an activity asks for and gives, tier by tier, as its card shows it. */
export function tiersOfCard(type: number, tiers: readonly RewardTier[] = []) {
  const isBrief = type === 1
  return (isBrief ? tiers.slice(0, briefTiers) : tiers).map(({ arrive_num, data = [] }) => ({
    demand: `活动要求:推荐${arrive_num ?? 0}个新人`,
    rewards: data.map(isBrief ? briefText : rewardText).filter(Boolean),
  }))
}

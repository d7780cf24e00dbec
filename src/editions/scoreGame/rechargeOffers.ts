import type { Amount } from '@/utils/values/money'
import { RewardType, type ConsumerCardRechargeItem, type ScoreRechargeSetting } from './accountApi'

const itemOf = (offer: Amount | ConsumerCardRechargeItem): ConsumerCardRechargeItem =>
  typeof offer === 'object' ? offer : { recharge_money: offer, type: RewardType.always }

/** Whether a bonus that is given once is still to come. */
const isFirst = ({ type, is_reward }: ConsumerCardRechargeItem) => type === RewardType.once && !is_reward

function rewardOf(item: ConsumerCardRechargeItem) {
  const isGiven = isFirst(item) || item.type === RewardType.always
  return isGiven && Number(item.reward_money) > 0 ? item.reward_money : undefined
}

/** The amounts that the mall offers, each with the bonus that this person gets. */
export const rechargeOffers = (list: ScoreRechargeSetting['list'] = []) =>
  list
    .map(itemOf)
    // The field for another amount has a place of its own.
    .filter(({ recharge_money }) => Number(recharge_money) >= 0)
    .map((item) => {
      const reward = rewardOf(item)
      return {
        value: Number(item.recharge_money),
        name: `¥ ${item.recharge_money}`,
        mark: isFirst(item) ? '仅1次' : undefined,
        note: reward === undefined ? undefined : `送${reward}`,
      }
    })

/** A typed amount that is one of those on offer is the same recharge. */
export function bonusOf(list: ScoreRechargeSetting['list'] = [], typed: string) {
  const offered = list
    .map(itemOf)
    .find(({ recharge_money }) => typed && Number(recharge_money) === Number(typed))
  return offered && rewardOf(offered)
}

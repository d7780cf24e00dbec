/*
 * Runs reward activities in which a member and their friends buy designated goods, and each full
 * target of pieces earns a fixed sum. standingOf replays the purchases for one rule and yields
 * both the rewards reached and the pieces left over. No reward is stored: totals, lists and
 * details are all worked out again from the same history, so a reward keeps its id only while that
 * history stays the same.
 */
import { groupOrderRebateApi } from '@/routes/customAddons4/GroupOrderRebate/api'
import { answer, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { orders } from '../../stock/orders/orders'
import { memberLevels, type MemberLevel } from '../../stock/people/people'
import { sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons4/GroupOrderRebate/index', {}, { title: '分享有礼' })
sample('/customAddons4/GroupOrderRebate/goodsList', { ruleId: 1 })
sample('/customAddons4/GroupOrderRebate/orderDetail', { id: 101 })

/**
 * One activity: a member of at least this level earns the reward for every target pieces of
 * designated goods.
 */
interface Rule {
  id: number
  name: string
  level: MemberLevel
  target: number
  /** In cents. */
  reward: number
  isDesignated: (goodsId: number) => boolean
}

/**
 * Goods are designated by id alone, so one article can count in several activities: id 30 is in
 * all three.
 */
const rules: Rule[] = [
  { id: 1, name: '好物同享', level: 1, target: 5, reward: 2000, isDesignated: (id) => id % 3 === 0 },
  { id: 2, name: '黄金会员推荐季', level: 2, target: 12, reward: 6000, isDesignated: (id) => id % 2 === 0 },
  { id: 3, name: '钻石会员专享', level: 3, target: 8, reward: 8800, isDesignated: (id) => id % 5 === 0 },
]

/**
 * Judged by the member's present level, which decides about earlier purchases too.
 */
const canJoin = ({ user }: Visit, { level }: Rule) => user.level >= level

/**
 * Friends' and own orders in one shape. The time at is in milliseconds and serves for sorting;
 * created_at is the same kind of moment in seconds, for the reply.
 */
interface Purchase {
  order: { order_no: string; created_at: number; pay_money: string; user: object }
  at: number
  goods: { id: number; cover_pic: string; goods_name: string; goods_num: number }[]
}

/** What friends and the member themselves have bought, oldest first. */
function purchasesOf(visit: Visit): Purchase[] {
  const ofFriends = teamOrdersOf(visit).map((order) => ({
    at: order.at,
    order: {
      order_no: order.no,
      created_at: order.seconds,
      pay_money: order.price,
      user: order.buyer,
    },
    goods: order.goods.map(({ goods_id, pic_url, goods_name, num }) => ({
      id: goods_id,
      cover_pic: pic_url,
      goods_name,
      goods_num: num,
    })),
  }))
  const { user_id, nickname, avatar_url } = visit.user
  const own = visit
    .of(orders)
    .paidBy(user_id)
    .map(({ no, paidAt, price }) => ({
      at: paidAt,
      order: {
        order_no: no,
        created_at: Math.floor(paidAt / 1000),
        pay_money: priceText(price.total),
        user: { id: user_id, nickname, avatar_url },
      },
      goods: price.lines.map(({ goodsId, picture, name, count }) => ({
        id: goodsId,
        cover_pic: picture,
        goods_name: name,
        goods_num: count,
      })),
    }))
  // standingOf needs this order, as a reward is dated by the purchase that completes it.
  return [...ofFriends, ...own].sort((one, other) => one.at - other.at)
}

/** What the purchases have brought in one activity, and the pieces that count towards its next reward. */
function standingOf(visit: Visit, rule: Rule) {
  const rewards: { id: number; rule: Rule; at: number; purchases: Purchase[] }[] = []
  let pieces = 0
  let counted: Purchase[] = []
  // Members below the level run through no purchases and end with 0 pieces and no rewards.
  for (const purchase of canJoin(visit, rule) ? purchasesOf(visit) : []) {
    const goods = purchase.goods.filter(({ id }) => rule.isDesignated(id))
    if (!goods.length) continue
    pieces += sumOf(goods, ({ goods_num }) => goods_num)
    // Stores the purchase with its designated goods only, so the details of a reward leave out the
    // rest of the order.
    counted.push({ ...purchase, goods })
    // One purchase may complete several rewards. With a target of 5, purchases of 3 and then 9
    // pieces make 12: the first reward lists both purchases, the second just the later one, and 2
    // pieces stay over.
    for (; pieces >= rule.target; pieces -= rule.target) {
      rewards.push({ id: rule.id * 100 + rewards.length, rule, at: purchase.at, purchases: counted })
      // Runs before the target is subtracted, so more than the target means that pieces of this
      // purchase carry over and it opens the next reward as well. A new array is needed, since the
      // reward just pushed holds the old one.
      counted = pieces > rule.target ? [{ ...purchase, goods }] : []
    }
  }
  return { pieces, rewards }
}

const rewardsOf = (visit: Visit) =>
  rules.flatMap((rule) => standingOf(visit, rule).rewards).sort((one, other) => other.at - one.at)

answer(groupOrderRebateApi.getUserData, (_, visit) => {
  const rewards = rewardsOf(visit)
  return {
    total_reward_time: rewards.length,
    total_reward: priceText(sumOf(rewards, ({ rule }) => rule.reward)),
  }
})

answer(groupOrderRebateApi.getRuleList, (page, visit) =>
  paged(
    rules.map((rule) => {
      // The leftover is below the target, so progress stays under 100: 3 pieces of 5 give 60.
      const { pieces, rewards } = standingOf(visit, rule)
      return {
        id: rule.id,
        name: rule.name,
        can_join: canJoin(visit, rule),
        reward_money: priceText(rule.reward),
        current_goods_num: pieces,
        target_goods_num: rule.target,
        current_progress: Math.floor((pieces * 100) / rule.target),
        target_user_level_text: memberLevels[rule.level].name,
        has_reward_time: rewards.length,
      }
    }),
    page,
  ),
)

answer(groupOrderRebateApi.getRewardList, (page, visit) =>
  paged(
    rewardsOf(visit).map(({ id, rule, at }) => ({
      id,
      name: rule.name,
      target_goods_num: rule.target,
      settlement_time_text: timeText(at),
      reward_money: priceText(rule.reward),
    })),
    page,
  ),
)

answer(groupOrderRebateApi.getCapitalOrder, ({ rule_id, ...page }, visit) => {
  // The id may come as text. An unknown rule designates nothing and gives an empty page.
  const rule = rules.find(({ id }) => id === Number(rule_id))
  return paged(
    visit
      .of(catalogue)
      .search({})
      .filter(({ id }) => rule?.isDesignated(id))
      .map(({ id, gallery, name, price, sold }) => ({
        id,
        cover_pic: gallery[0],
        goods_name: name,
        price: priceText(price),
        sales_num: sold,
      })),
    page,
  )
})

// Finds the reward by recomputing them all; an id that matches none gives an empty list.
answer(
  groupOrderRebateApi.getRewardDetail,
  ({ id }, visit) =>
    rewardsOf(visit)
      .find((reward) => reward.id === id)
      ?.purchases.map(({ order, goods }) => ({
        order,
        goods: goods.map(({ cover_pic, goods_name, goods_num }) => ({ cover_pic, goods_name, goods_num })),
      })) ?? [],
)

/*
 * Derives a member's places in the ranking activities, and what they pay, from the member's paid
 * orders. positionsOf gives the places, awardsOf turns those past the return period into rewards,
 * and the answers add up or list one or the other. Nothing is stored, so each request computes
 * everything again. The amounts of gift awards are points while the others are cents, so the two
 * must never be added together.
 */
import { helpRankApi, HelpRankRewardType, type HelpRankReward } from '@/routes/customAddons2/HelpRank/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { briefGoodsRow } from '../../stock/goods/goodsReplies'
import { orders } from '../../stock/orders/orders'
import { sumOf } from '../../stock/people/teamOrders'

sample('/customAddons2/HelpRank/index', {}, { title: '互助排位' })
sample('/customAddons2/HelpRank/goodsList', { activityId: 1 })

/** Every purchase takes part in the first, those of the second's goods there too. Money in cents. */
const activities = [
  { id: 1, name: '新年互助排位', categoryId: 0, help: 1800, join: 300, gift: 50 },
  { id: 2, name: '好茶互助排位', categoryId: 1, help: 2600, join: 500, gift: 80 },
]
type Activity = (typeof activities)[number]

const goodsOf = ({ categoryId }: Activity, visit: Visit) => visit.of(catalogue).search({ categoryId })

function positionsOf(visit: Visit) {
  const paid = visit
    .of(orders)
    .ofUser(visit.user.user_id)
    .filter(({ paidAt }) => paidAt)
  return activities.flatMap((activity) => {
    const goods = new Set(goodsOf(activity, visit).map(({ id }) => id))
    // One order takes at most one place in an activity, however many of its lines match, but it
    // can have a place in both activities. Counting starts again for each activity: places 0, 1
    // and 2 get ranks 2, 6 and 10, of which 2 and 10 are lucky.
    return paid
      .filter(({ price }) => price.lines.some(({ goodsId }) => goods.has(goodsId)))
      .map((order, place) => ({ activity, order, rank: place * 4 + 2, isLucky: place % 2 === 0 }))
  })
}

/** What a position pays once goods can no longer be returned: for taking part, then for luck, and points with both. */
function awardsOf(visit: Visit) {
  const { join, lucky, gift } = HelpRankRewardType
  // Filtered only after the ranks are given, so a reward carries the same rank as its position in
  // the ranking list. Each position gives two awards: in the first activity a lucky one brings
  // 1800 cents and 50 points, another 300 cents and 50 points.
  return positionsOf(visit)
    .filter(({ order }) => order.paidAt < visit.now - 7 * dayMs)
    .flatMap(({ activity, order, rank, isLucky }) => [
      {
        activity,
        order,
        rank,
        type: isLucky ? lucky : join,
        amount: isLucky ? activity.help : activity.join,
      },
      { activity, order, rank, type: gift, amount: activity.gift },
    ])
}
type Award = ReturnType<typeof awardsOf>[number]

const total = (awards: Award[], isWanted: (award: Award) => boolean) =>
  sumOf(awards.filter(isWanted), ({ amount }) => amount)

// total_join_num counts different activities, total_rank_num every position: two orders that match
// both activities give 2 and 4. The points go out as a plain number, the money as price text.
answer(helpRankApi.getUserInfo, (_, visit) => {
  const [positions, awards] = [positionsOf(visit), awardsOf(visit)]
  const isGift = ({ type }: Award) => type === HelpRankRewardType.gift
  return {
    score_name: '积分',
    total_join_num: new Set(positions.map(({ activity }) => activity.id)).size,
    total_rank_num: positions.length,
    total_gift_reward: total(awards, isGift),
    total_reward_money: priceText(total(awards, (award) => !isGift(award))),
  }
})

answer(helpRankApi.getActivityList, (query, visit) => {
  const awards = awardsOf(visit)
  // Taken from the positions, not the awards. A member whose orders are still within the seven
  // days has therefore joined and sees zero amounts, while null is left for those without any
  // position.
  const joined = new Set(positionsOf(visit).map(({ activity }) => activity.id))
  const rows = activities.map(({ id, name, help, join, gift }) => {
    const had = (type: HelpRankRewardType) =>
      total(awards, (award) => award.activity.id === id && award.type === type)
    return {
      id,
      name,
      help_reward: priceText(help),
      join_reward: priceText(join),
      gift_reward: gift,
      user: joined.has(id)
        ? {
            help_reward: priceText(had(HelpRankRewardType.lucky)),
            join_reward: priceText(had(HelpRankRewardType.join)),
            gift_reward: had(HelpRankRewardType.gift),
          }
        : null,
    }
  })
  return paged(rows, query)
})

// Lists positions at once, before the seven days are over, and so speaks of expected rewards.
answer(helpRankApi.getRankList, (query, visit) =>
  paged(
    positionsOf(visit).map(({ activity, order, rank, isLucky }) => ({
      activity_name: activity.name,
      order_no: order.no,
      created_at: timeText(order.createdAt),
      expect_reward_type: isLucky ? HelpRankRewardType.lucky : HelpRankRewardType.join,
      rank,
      expect_reward_money: priceText(isLucky ? activity.help : activity.join),
    })),
    query,
  ),
)

// The date is the moment the seven days ran out, not that of the payment. Only the lucky award has
// a tree, the nine ranks behind it in falling order: for rank 2 these are 11 down to 3.
answer(helpRankApi.getUserRewardLog, (query, visit) =>
  paged(
    awardsOf(visit).map(({ activity, order, rank, type, amount }): HelpRankReward => ({
      created_at: timeText(order.paidAt + 7 * dayMs),
      reward_money: type === HelpRankRewardType.gift ? amount : priceText(amount),
      reward_type: type,
      activity_name: activity.name,
      order_no: order.no,
      rank,
      rank_tree: type === HelpRankRewardType.lucky ? Array.from({ length: 9 }, (_, at) => rank + 9 - at) : [],
    })),
    query,
  ),
)

answer(helpRankApi.getActivityGoods, ({ activity_id, ...page }, visit) => {
  // The id is converted because it may come as text. An unknown activity gives an empty page
  // instead of a refusal.
  const activity = activities.find(({ id }) => id === Number(activity_id))
  return paged(activity ? goodsOf(activity, visit).map(briefGoodsRow) : [], page)
})

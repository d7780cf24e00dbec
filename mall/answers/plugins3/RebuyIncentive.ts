/*
 * Answers the calls about the weekly reward for repeat purchases by direct customers. Nothing is
 * stored: `rewardsOf` works the rewards out anew from the team weeks and the customers' orders,
 * and the summary, the list and the two detail lists all read from it. `rewardOf` picks a single
 * reward for the detail lists.
 */
import { rebuyApi } from '@/routes/plugins3/RebuyIncentive/api'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { isIn, perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/RebuyIncentive/index', {}, { as: 'promoter' })
// Both pages open reward 50, which exists only if week 50 is settled and has repeat orders.
for (const page of ['rebuy_list', 'rebuy_goods']) {
  sample(`/plugins3/RebuyIncentive/${page}`, { reward_id: 50 }, { as: 'promoter' })
}

/**
 * The percentage that `rewardsOf` passes to `perCent`.
 */
const rate = 4

/** One reward for each week that is over, for what the direct customers have bought again. */
const rewardsOf = (visit: Visit) =>
  teamWeeksOf(visit)
    .filter(({ isSettled }) => isSettled)
    .map((week) => {
      // Dropping the last element removes the first purchase, so each customer's orders must run
      // from newest to oldest. It happens before the week filter, so a customer with a single
      // order adds nothing in any week.
      const orders = customersOf(visit, 1)
        // The first purchase of each is none that they repeat.
        .flatMap((customer) => customer.orders.slice(0, -1))
        .filter(isIn(week))
      const cents = sumOf(orders, (order) => order.cents)
      // The week number doubles as the reward's id, which the detail calls send back as
      // `reward_id`.
      return { id: week.no, endsAt: week.endsAt, orders, cents, reward: perCent(cents, rate) }
    })
    .filter(({ orders }) => orders.length)

/**
 * An id whose week is still running, or has no repeat orders, is refused like an unknown one.
 */
const rewardOf = (visit: Visit, id: number) =>
  rewardsOf(visit).find((reward) => reward.id === id) ?? refuse('奖励不存在')

answer(rebuyApi.info, (_, visit) => {
  const { user_id: id, nickname, avatar_url } = visit.user
  const rewards = rewardsOf(visit)
  return {
    id,
    nickname,
    avatar_url,
    accountList: [
      { text: '累计奖励', price: priceText(sumOf(rewards, ({ reward }) => reward)), company: '元' },
      { text: '奖励次数', price: rewards.length, company: '次' },
    ],
  }
})

// The month is matched as the start of the formatted date, so it must be written the same way; the
// default empty text keeps all rows. Buyers are counted once each: three orders from two people
// give 2.
answer(rebuyApi.rewards, ({ month = '', ...page }, visit) =>
  paged(
    rewardsOf(visit)
      .map(({ id, endsAt, orders, cents, reward }) => ({
        id,
        created_at: timeText(endsAt),
        total_goods_price: priceText(cents),
        total_goods_num: sumOf(
          orders.flatMap(({ goods }) => goods),
          ({ num }) => num,
        ),
        total_child_num: new Set(orders.map(({ buyer }) => buyer.id)).size,
        reward_type_text: '余额',
        condition_text: '直推会员复购',
        money: priceText(reward),
      }))
      .filter(({ created_at }) => created_at.startsWith(month)),
    page,
  ),
)

// The keyword may be any part of the four texts, so 12 also finds buyer 5123.
answer(rebuyApi.orders, ({ reward_id, keyword = '', ...page }, visit) =>
  paged(
    rewardOf(visit, reward_id)
      .orders.filter(({ buyer, goods_name, no }) =>
        [buyer.nickname, String(buyer.id), goods_name, no].some((text) => text.includes(keyword)),
      )
      .map((order) => ({
        user: order.buyer,
        goods: order.goods.map(({ goods_name, num }) => ({ goods_name, num })),
        order_price: order.price,
        order_no: order.no,
      })),
    page,
  ),
)

answer(rebuyApi.goods, ({ reward_id, keyword = '', ...page }, visit) =>
  paged(
    rewardOf(visit, reward_id)
      .orders.flatMap(({ goods }) => goods)
      .filter(({ goods_name }) => goods_name.includes(keyword))
      .map(({ pic_url, goods_name, num, cents }) => ({
        pic_url,
        goods_name,
        num,
        goods_price: priceText(cents),
      })),
    page,
  ),
)

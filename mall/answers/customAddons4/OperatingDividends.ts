/*
 * Shows the weekly dividends that partners and operators draw from the team's turnover, along with
 * the goods, orders and friends behind them. The two roles differ in rate and in the requests they
 * use, so a loop over a small table registers the same three answers for each. Weeks and orders
 * come from the team's records, and ordersOf ties a cycle to the orders that fall in it.
 */
import { CountStatus, FriendType, operatingDividendsApi } from '@/routes/customAddons4/OperatingDividends/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { teamOf } from '../../stock/people/customers'
import {
  shownGoods,
  hasTeam,
  isIn,
  perCent,
  sumOf,
  teamOrdersOf,
  teamWeeksOf,
} from '../../stock/people/teamOrders'

sample('/customAddons4/OperatingDividends/index', {}, { title: '运营分红', as: 'promoter' })
sample('/customAddons4/OperatingDividends/index', {}, { as: 'newcomer' })
sample('/customAddons4/OperatingDividends/cycleDetails', { type: 0, cycleId: 50 })
sample('/customAddons4/OperatingDividends/cycleDetails', { type: 1, cycleId: 50 }, { as: 'promoter' })
sample('/customAddons4/OperatingDividends/myFriends')

/**
 * The number of people who share a week's reward, the same for both roles.
 */
const partners = 12
const {
  getListData,
  getPartnerGoodsList,
  getPartnerOrderList,
  getRewardList,
  getOperationGoodsList,
  getOperationOrderList,
} = operatingDividendsApi

/**
 * Needs exactly level 3; a higher level would not count.
 */
const isOperator = ({ user }: Visit) => user.level === 3

answer(operatingDividendsApi.getUserInfo, (_, visit) => {
  const friends = teamOf(visit)
  return {
    user_id: visit.user.user_id,
    level_name: visit.user.level_name,
    is_partner: hasTeam(visit),
    is_operation: isOperator(visit),
    enable_frontend_turnover_detail: 1,
    share_rows: friends.length,
    forward_rows: friends.filter(({ orders }) => orders.length).length,
    upgrade_info: {
      enable_upgrade_condition: true,
      conditions: [
        { text: '完成实名认证', result: true },
        { text: '成功分享10位好友', result: false },
        { text: '累计消费满1000元', result: false },
      ],
    },
  }
})

/**
 * One row for each role. The three requests must belong to the same role, as the loop below
 * applies the row's rate to all of them.
 */
const roles = [
  { rate: 5, cycles: getListData, goods: getPartnerGoodsList, orders: getPartnerOrderList },
  { rate: 8, cycles: getRewardList, goods: getOperationGoodsList, orders: getOperationOrderList },
]

function ordersOf(visit: Visit, cycleId: number) {
  const week = teamWeeksOf(visit).find(({ no }) => no === cycleId)
  // A cycle that does not exist yields an empty list, so the pages show no rows instead of an
  // error.
  return week ? teamOrdersOf(visit).filter(isIn(week)) : []
}

for (const { rate, cycles, goods, orders } of roles) {
  const reward = (cents: number) => priceText(perCent(cents, rate))
  // Rounded down to whole cents, so the shares together cannot exceed the reward: 100000 cents at
  // 5 per cent are 5000, and a twelfth is 416, or 4992 for all twelve.
  const share = (cents: number) => priceText(Math.floor(perCent(cents, rate) / partners))

  // Start and end are divided by 1000 because the page is given seconds, while weeks are kept in
  // milliseconds. The remark is left out once a week is settled.
  answer(cycles, (page, visit) =>
    paged(
      teamWeeksOf(visit).map((week) => ({
        cycle_id: week.no,
        cycle: {
          cycle_no: week.no,
          start_time: Math.floor(week.startsAt / 1000),
          end_time: Math.floor(week.endsAt / 1000),
          total_performance: week.price,
          total_reward_money: reward(week.cents),
          total_users: partners,
          avg_dividend: share(week.cents),
        },
        remark: week.isSettled
          ? undefined
          : '本期尚未结束，营业额按已付款的订单统计。订单发生售后时，相应的营业额会从本期扣除；分红在周期结束后三个工作日内发放到余额，届时人数以发放当天为准。',
      })),
      page,
    ),
  )

  answer(goods, ({ cycle_id, ...page }, visit) => {
    const sold = ordersOf(visit, cycle_id).flatMap((order) => order.goods)
    // Goods are grouped by name, and the Set keeps the order in which the names first turn up.
    const names = [...new Set(sold.map(({ goods_name }) => goods_name))]
    return paged(
      names.map((name) => {
        const lines = sold.filter(({ goods_name }) => goods_name === name)
        // Here cents is the price of one piece, so it is multiplied by num: two pieces at 1500
        // count as 3000.
        const turnover = sumOf(lines, ({ cents, num }) => cents * num)
        return {
          goods: { cover_pic: lines[0]?.pic_url ?? '', goods_name: name },
          turnover: priceText(turnover),
          reward_money: reward(turnover),
          avg_dividend: share(turnover),
        }
      }),
      page,
    )
  })

  // Any status other than counted asks for the orders not yet settled; there is no value that
  // returns both kinds.
  answer(orders, ({ cycle_id, settlement_status, ...page }, visit) =>
    paged(
      ordersOf(visit, cycle_id)
        .filter(({ isSettled }) => isSettled === (settlement_status === CountStatus.counted))
        .map((order) => ({
          order_no: order.no,
          performance: order.price,
          reward_money: reward(order.cents),
          order: { created_at: order.seconds, user: order.buyer, detail: shownGoods(order) },
        })),
      page,
    ),
  )
}

// The shared list holds the whole team, any other type just the friends who have ordered. That is
// the same test by which getUserInfo counts forward_rows.
answer(operatingDividendsApi.getDefaultFriend, ({ type, ...page }, visit) =>
  paged(
    teamOf(visit)
      .filter(({ orders }) => type === FriendType.shared || orders.length)
      .map(({ id, avatar_url, nickname, mobile, level_name, orders }) => ({
        id,
        avatar_url,
        nickname,
        mobile,
        level_name,
        share_success_count: 1 + (id % 4),
        forward_success_count: orders.length,
      })),
    page,
  ),
)

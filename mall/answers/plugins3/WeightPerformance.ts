/*
 * Works out a member's awards from the team's orders and weeks on each request, without storing
 * them. In awardsOf an order becomes a weight, and a settled week with turnover becomes two
 * payments. The centre and the records both read that list, so counts and rows agree. The fields
 * at, isSettled and paid serve sorting, filtering and summing, and are taken off before a record
 * is sent.
 */
import { weightPerformanceApi, type WeightRecord } from '@/routes/plugins3/WeightPerformance/api'
import { answer, type Visit } from '../../engine'
import { dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { isIn, perCent, sumOf, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/WeightPerformance/index', {}, { as: 'promoter' })

const typeNames = { weight: '订单权重', weight_bonus: '数量分红', weight_achievement: '业绩分红' }

/**
 * Since all is 0, the filter in records treats it like a missing status.
 */
const Status = { all: 0, settled: 1, unsettled: 2 } as const

interface Award extends WeightRecord {
  at: number
  isSettled: boolean
  /** In money; the weight of an order is none. */
  paid: number
}

/** Orders bring weight, and each week pays for it in two ways. Newest first. */
function awardsOf(visit: Visit): Award[] {
  const orders = teamOrdersOf(visit)
  // A weight is one point for every 10,000 cents begun: 25,000 cents give 2.5, rounded up to 3.
  // For an order without goods, first is undefined and so is the goods field.
  const weights = orders.map(({ at, time, isSettled, status_text, no, cents, price, goods: [first] }) => ({
    at,
    isSettled,
    paid: 0,
    type: 'weight',
    type_txt: typeNames.weight,
    goods: first && { pic_url: first.pic_url, goods_name: first.goods_name, goods_price: price },
    status_msg: status_text,
    order_no: no,
    award_money: Math.ceil(cents / 10_000),
    settlement_time: time,
  }))
  // Weeks that are unsettled or have no turnover bring no payment, so each unsettled award is the
  // weight of an order.
  const payments = teamWeeksOf(visit)
    .filter(({ isSettled, cents }) => isSettled && cents)
    .flatMap(({ no, startsAt, endsAt, cents, price }) => {
      // Both payments of the week carry this amount. A week of 200,000 cents pays 6,000 for each
      // type, and thus adds 12,000 to the total.
      const paid = perCent(cents, 3)
      // Counts the team's orders that fall within this week; the total_num of the weight_bonus row
      // is five times that.
      const count = orders.filter(isIn({ startsAt, endsAt })).length
      const common = {
        at: endsAt,
        isSettled: true,
        paid,
        period: no,
        billing_cycle_txt: '每周',
        time_frame: `${dayText(startsAt)} 至 ${dayText(endsAt)}`,
        award_money: priceText(paid),
        settlement_time: timeText(endsAt),
      }
      return [
        {
          ...common,
          type: 'weight_bonus',
          type_txt: typeNames.weight_bonus,
          self_num: count,
          total_num: count * 5,
        },
        {
          ...common,
          type: 'weight_achievement',
          type_txt: typeNames.weight_achievement,
          self_num: priceText(perCent(cents, 10)),
          total_num: price,
        },
      ]
    })
  // A payment is placed by the end of its week, among the orders by their own time. Sorting is
  // stable, so at equal times the weights stay ahead of the payments.
  return [...weights, ...payments].sort((one, other) => other.at - one.at)
}

answer(weightPerformanceApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const awards = awardsOf(visit)
  // Counts awards and not orders or weeks: a settled week adds two.
  const count = (isSettled: boolean) => awards.filter((award) => award.isSettled === isSettled).length
  return {
    user_id,
    nickname,
    avatar_url,
    interest_setting: 1,
    interest_setting_text: '权重越高，分红越多',
    accountList: [
      { text: '累计奖励', price: priceText(sumOf(awards, ({ paid }) => paid)), type: Status.all },
      { text: '已结算(笔)', price: count(true), type: Status.settled },
      { text: '未结算(笔)', price: count(false), type: Status.unsettled },
    ],
    award_list: Object.entries(typeNames).map(([value, label]) => ({ value, label })),
  }
})

answer(weightPerformanceApi.records, ({ status, award_type, ...page }, visit) =>
  paged(
    awardsOf(visit)
      .filter(
        ({ type, isSettled }) =>
          (!award_type || type === award_type) && (!status || isSettled === (status === Status.settled)),
      )
      .map((award) => {
        // Drops the three internal fields, which are not part of WeightRecord.
        const { at: _, isSettled: __, paid: ___, ...record } = award
        return record
      }),
    page,
  ),
)

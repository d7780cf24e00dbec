/*
 * Answers what somebody's team has bought: a summary over all time, lists of members and a list of
 * orders. The lists narrow the orders to the asked days first, then work out figures from what is
 * left and page the rows. Amounts stay in cents until they are written as text, once at full price
 * and once at 90 per cent.
 */
import type { TeamQuery } from '@/editions/teamData/records'
import type { Visit } from '../../engine'
import { dayText, isBetween, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { customersOf, teamOf } from './customers'
import { people, profileOf, type Person } from './people'
import { perCent, reachableBuyer, sumOf, teamOrdersOf, type TeamOrder } from './teamOrders'

/** Discounts don't count. */
const countedOf = ({ cents }: TeamOrder) => perCent(cents, 90)

const product = (orders: readonly TeamOrder[]) => priceText(sumOf(orders, ({ cents }) => cents))
/**
 * Each order is rounded before the sum, as the rows of the order list are: two orders of 5 cents
 * count 5 each, so 10, where 90 per cent of their total would be 9.
 */
const counted = (orders: readonly TeamOrder[]) => priceText(sumOf(orders, countedOf))

const memberOf = (person: Person) => ({
  ...profileOf(person),
  id: person.user_id,
  mobile: person.mobile,
  level_name: person.level_name,
})

/** Who calls, who has invited them, and what their team has bought. */
export function teamSummary(visit: Visit) {
  const { user } = visit
  const inviter = visit.of(people).byId(user.inviterId)
  const orders = teamOrdersOf(visit)
  return {
    user: memberOf(user),
    p_user: inviter ? memberOf(inviter) : null,
    total_data: {
      user_direct_total: customersOf(visit, 1).length,
      user_indirect_total: customersOf(visit, 2).length,
      user_team_total: teamOf(visit).length,
      user_team_order_total: orders.length,
      team_goods_price_total: product(orders),
      team_pay_selling_price: counted(orders),
    },
  }
}

/** Between two days, both included; where one is missing there is no limit. */
export const isWithin =
  ({ startDate, endDate }: { startDate?: string; endDate?: string }) =>
  ({ at }: { at: number }) =>
    isBetween(dayText(at), startDate, endDate)

const rangeFigures = (orders: readonly TeamOrder[]) => ({
  child_total_order_num: orders.length,
  child_total_achievement: product(orders),
  child_total_product_amount: counted(orders),
})

/** The people of the team, with figures of what they have bought in the asked days. */
const teamList =
  <Figures>(figuresOf: (orders: readonly TeamOrder[]) => Figures) =>
  (query: TeamQuery, visit: Visit) => {
    const isAsked = isWithin(query)
    // These figures cover the whole team in the asked days, whichever page is shown.
    return {
      other_data: rangeFigures(teamOrdersOf(visit).filter(isAsked)),
      ...paged(
        teamOf(visit).map(({ joinedAt, ...member }) => {
          // Filters the orders, not the people: a member who bought nothing in those days stays in
          // the list with a count of 0.
          const orders = member.orders.filter(isAsked)
          return {
            id: member.id,
            nickname: member.nickname,
            avatar_url: member.avatar_url,
            mobile: member.mobile,
            level_name: member.level_name,
            created_at: Math.floor(joinedAt / 1000),
            ...figuresOf(orders),
          }
        }),
        query,
      ),
    }
  }

export const teamMemberList = teamList((orders) => ({
  total_order_num: orders.length,
  total_product_amount: counted(orders),
}))
export const teamFriendList = teamList((orders) => ({ statics_data: rangeFigures(orders) }))

export function teamOrderList(query: TeamQuery, visit: Visit) {
  const orders = teamOrdersOf(visit).filter(isWithin(query))
  // Taken from all matching orders before paging, so the totals don't change from page to page. An
  // order of 10000 cents shows its full price beside a counted 9000.
  return {
    statistics_data: rangeFigures(orders),
    order_list: paged(
      orders.map((order) => ({
        order_no: order.no,
        original_goods_price: order.price,
        goods_price: priceText(countedOf(order)),
        shipping_money: '0.00',
        pay_time: order.seconds,
        created_at: order.seconds - 60,
        user: { ...reachableBuyer(order), level_name: order.level_name },
      })),
      query,
    ),
  }
}

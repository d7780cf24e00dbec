/*
 * Answers the promotion centre: commissions, their withdrawals, customers in two tiers, and the
 * orders of the team. Settled commission comes from the entries of the income wallet, and
 * commission still to come is worked out from team orders that aren't settled. Customer lists and
 * the figures above them share customersOf, so they follow the same rules. Order details are
 * looked up in teamOrdersOf for the current visit, which keeps them to the visitor's own team.
 */
import {
  buyerOrderApi,
  cloudStockOrderApi,
  promotionApi,
  teamApi,
  type IncomeLogRow,
} from '@/routes/plugins/public/promotion/api'
import type { CommissionLogRow, CustomerLevel } from '@/utils/api/records/team'
import { answer, refuse, type Visit } from '../engine'
import { dayMs, priceText, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { customersOf, newOrdersOf, type Customer } from '../stock/people/customers'
import { isDistributor } from '../stock/people/distributors'
import { rightsIn } from '../stock/people/levelRights'
import { orders } from '../stock/orders/orders'
import { ownEntries, sideWallet } from '../stock/money/sideAccounts'
import {
  commissionOf,
  pricedGoods,
  reachableBuyer,
  sumOf,
  teamOrdersOf,
  type TeamOrder,
} from '../stock/people/teamOrders'
import type { WalletEntry } from '../stock/money/wallet'
import { withdrawals, WithdrawalState } from '../stock/money/withdrawals'
import { logRow } from './withdrawals'

const folder = '/plugins/public/promotion'
sample(`${folder}/index`, {}, { title: '推广中心', as: 'promoter' })
sample(`${folder}/income`, {}, { as: 'promoter' })
sample(`${folder}/cash`, {}, { as: 'promoter' })
sample(`${folder}/achievement`, { uid: 3 }, { as: 'promoter' })
sample(`${folder}/client`, {}, { as: 'promoter' })
sample(`${folder}/detail`, { type: 'active_counts', level: 0 }, { as: 'promoter' })
sample(`${folder}/detail`, { type: 'total_price', level: 0 }, { as: 'promoter' })
sample(`${folder}/unsettlement`, { is_hide_detail_btn: 0 }, { as: 'promoter' })
sample(`${folder}/rights`, { type: 'distribution' }, { as: 'promoter' })
sample(`${folder}/listDetail`, { order_no: 'PB202600980000', type: 1 }, { as: 'promoter' })
sample(`${folder}/listDetail`, { id: 1, order_id: 3 }, { as: 'promoter' })

const holds = (visit: Visit) => visit.of(sideWallet).holds(visit.user.user_id, 'income')

// --- commissions ---
const kindNames: Record<string, string> = {
  commission: '直推佣金',
  gift: '活动奖励',
  withdrawal: '提现',
  other: '其他',
}

/**
 * The sign of the amount becomes a word and the number is shown without it: -500 cents turns into
 * sub with the price of 500.
 */
const incomeRow = ({ id, time, amount, after, reason, orderNo }: WalletEntry): IncomeLogRow => ({
  id,
  desc: reason,
  change_type: amount > 0 ? 'add' : 'sub',
  change_num: priceText(Math.abs(amount)),
  current_num: priceText(after),
  created_at: timeText(time),
  order_no: orderNo,
})

/**
 * Kinds without a name of their own are shown as other, and details are offered only where an
 * order number is known.
 */
const movement = (entry: WalletEntry): CommissionLogRow => ({
  ...incomeRow(entry),
  change_type_text: kindNames[entry.kind] ?? kindNames.other,
  show_detail: entry.orderNo ? 1 : 0,
})

/**
 * The id is the order's position in the whole team list, counted before settled orders drop out:
 * if the first order is settled and the second isn't, the second keeps id 1. The deduction answer
 * below reads the same list by position, so filtering first would shift the ids. Visitors who
 * aren't distributors get an empty list.
 */
const unsettled = (visit: Visit) =>
  (isDistributor(visit) ? teamOrdersOf(visit) : []).flatMap((order, id): CommissionLogRow[] =>
    order.isSettled
      ? []
      : [
          {
            id,
            desc: `${order.buyer.nickname}购买${order.goods_name}`,
            change_type: 'add',
            change_num: priceText(commissionOf(order)),
            created_at: order.time,
            order_no: order.no,
            show_detail: 1,
          },
        ],
  )

answer(promotionApi.commissionList, ({ type, ...page }, visit) =>
  type === 'frozen' ? paged(unsettled(visit), page) : paged(ownEntries('income', visit).map(movement), page),
)

/**
 * Gives the year and month of an entry as text, which can be compared and used as a key.
 */
const monthOf = ({ time }: WalletEntry) => timeText(time).slice(0, 7)

answer(promotionApi.incomes, ({ month, type, ...page }, visit) => {
  // An empty type or month sets no limit. A month takes in itself and everything before it, so the
  // list can run on into older months.
  const entries = ownEntries('income', visit).filter(
    (entry) => (!type || entry.kind === type) && (!month || monthOf(entry) <= month),
  )
  // The chosen month comes first and is kept even if it has no entries, so it still gets a total
  // of zero. The set drops repeated months.
  const months = new Set([...(month ? [month] : []), ...entries.map(monthOf)])
  // Totals count only what came in: 10000 received and 3000 withdrawn in a month give 10000. They
  // are taken from all matching entries, not from the page shown, so a month split over two pages
  // has one total.
  const incomeIn = (wanted: string) =>
    sumOf(
      entries.filter((entry) => entry.amount > 0 && monthOf(entry) === wanted),
      ({ amount }) => amount,
    )
  return {
    ...paged(entries.map(incomeRow), page),
    total_list: Object.fromEntries([...months].map((wanted) => [wanted, priceText(incomeIn(wanted))])),
    type_list: [
      { label: '全部类型', value: '' },
      ...Object.entries(kindNames).map(([value, label]) => ({ label, value })),
    ],
  }
})

// --- withdrawals of commission ---
answer(promotionApi.cashDetail, (_, visit) => {
  // Refused requests don't count as taken out.
  const taken = visit
    .of(withdrawals)
    .of(visit.user.user_id, 'income')
    .filter(({ state }) => state !== WithdrawalState.refused)
  // Counts back from now in spans of 24 hours. Infinity moves the limit to minus infinity, so
  // every request left in the list is included.
  const inDays = (days: number) =>
    priceText(
      sumOf(
        taken.filter(({ time }) => time > visit.now - days * dayMs),
        ({ amount }) => amount,
      ),
    )
  return {
    commission: priceText(holds(visit)),
    week_num: inDays(7),
    month_num: inDays(30),
    commission_withdrawal: inDays(Infinity),
    poundage_name: '手续费',
  }
})

answer(promotionApi.cashList, ({ status, ...page }, visit) => {
  // An empty status means all requests; otherwise the state must be strictly equal to it.
  const rows = visit
    .of(withdrawals)
    .of(visit.user.user_id, 'income')
    .filter(({ state }) => status === '' || state === status)
    .map((withdrawal) => {
      const { poundage_num, actual_num, created_at, type, transfer_result, ...row } = logRow(withdrawal)
      return {
        status: row.status,
        poundage_num,
        actual_num,
        created_at,
        type,
        transfer_result,
        updated_at: timeText(Math.min(withdrawal.time + dayMs, visit.now)),
        content: { reject_content: row.check_remark },
      }
    })
  return paged(rows, page)
})

// --- customers ---
const figuresOf = (visit: Visit, tier: CustomerLevel) => ({
  add_counts: customersOf(visit, tier, 'today_new').length,
  active_counts: customersOf(visit, tier, 'today_active').length,
  loss_counts: customersOf(visit, tier, 'recent_inactive').length,
  add_order_counts: customersOf(visit, tier, 'today_orders').length,
  pay_order_counts: customersOf(visit, tier, 'today_acquisitions').length,
  total_price: priceText(sumOf(newOrdersOf(visit, tier), ({ cents }) => cents)),
})

answer(promotionApi.centre, async (_, visit) => {
  // It names the calls of thirty add-ons, which no other page needs.
  const { incomeSources } = await import('../stock/money/incomeSources')
  // The two figures are the direct and the indirect tier, in this order. Income sources are only
  // gathered for distributors; others get an empty list.
  return {
    is_hide_detail_btn: 0,
    customers: [figuresOf(visit, 1), figuresOf(visit, 2)],
    income_list: isDistributor(visit) ? await incomeSources(visit) : [],
  }
})

/**
 * Order count, money and commission are added up from the customer's orders. The team figures are
 * derived from the id, so they stay the same on each request: id 7 with an order gives 3 active, 1
 * lost and 6 orders. Without orders all three are 0.
 */
const customerRow = ({ id, orders: bought, joinedAt, ...customer }: Customer) => ({
  user_id: id,
  nickname: customer.nickname,
  avatar_url: customer.avatar_url,
  mobile: customer.mobile,
  level_name: customer.level_name,
  created_at: timeText(joinedAt),
  order_num: bought.length,
  order_money: priceText(sumOf(bought, ({ cents }) => cents)),
  total_commission: priceText(sumOf(bought, commissionOf)),
  active_user_team_total: bought.length ? id % 4 : 0,
  loss_user_team_total: bought.length ? id % 3 : 0,
  user_team_order_total: bought.length ? (id % 4) * 2 : 0,
})

answer(promotionApi.myCustomerList, ({ level, keyword, type, ...page }, visit) => {
  // Any level other than 1 is read as the second tier.
  const tier = level === 1 ? 1 : 2
  // The keyword may be part of the name or of the number, and an empty one matches everybody.
  const found = customersOf(visit, tier, type).filter(
    ({ nickname, mobile }) => nickname.includes(keyword) || mobile.includes(keyword),
  )
  return { ...paged(found.map(customerRow), page), is_hide_mobile: 0 }
})

// --- what the team has bought ---
/** What was paid with the freight, which counts for nobody. */
const freight = 800

answer(teamApi.orders, ({ level, ...page }, visit) => {
  // The goods price stays apart from what was paid: goods for 5000 cents were paid with 5800.
  const rows = newOrdersOf(visit, level === 1 ? 1 : 2).map((order) => ({
    order_no: order.no,
    pay_money: priceText(order.cents + freight),
    goods_price: order.price,
    shipping_money: priceText(freight),
    pay_time_text: order.time,
    user: { ...reachableBuyer(order), level_name: order.level_name },
  }))
  return { ...paged(rows, page), is_hide_mobile: 0 }
})

answer(teamApi.achievements, ({ start_date, end_date, ...page }, visit) => {
  // Times are compared as text. The added 24 sorts after every hour of the last day, so that day
  // is included in full. Without a start date there is no limit at all, even if an end date is
  // given.
  const isAsked = (time: string) => !start_date || (time >= start_date && time <= `${end_date} 24`)
  const bought = teamOrdersOf(visit).filter(({ time }) => isAsked(time))
  // The visitor's own purchases go by the time of payment and through the same range as the
  // team's.
  const own = visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .filter(({ paidAt }) => isAsked(timeText(paidAt)))
  const total = priceText(sumOf(bought, ({ cents }) => cents))
  // Works on the orders already limited to the range and picks those whose buyer belongs to the
  // tier.
  const broughtBy = (tier: CustomerLevel) => {
    const ids = customersOf(visit, tier).map(({ id }) => id)
    return priceText(
      sumOf(
        bought.filter(({ buyer }) => ids.includes(buyer.id)),
        ({ cents }) => cents,
      ),
    )
  }
  // The id is the position within the range asked for, so the same order can have another id under
  // other dates.
  const rows = bought.map((order, id) => ({
    id,
    user_id: order.buyer.id,
    user: { nickname: order.buyer.nickname, avatar_url: order.buyer.avatar_url },
    order: {
      achievement: order.price,
      created_at: order.seconds,
      order_no: order.no,
      pay_money: priceText(order.cents + freight),
    },
  }))
  // Money includes the freight of each order and achievement doesn't: orders of 5000 and 3000
  // cents give 9600 paid and 8000 achieved. Totals cover the whole range, not just the page.
  return {
    ...paged(rows, page),
    total_order_num: bought.length,
    total_pay_money: priceText(sumOf(bought, ({ cents }) => cents + freight)),
    total_pay_achievement: total,
    total_personal_achievement: priceText(sumOf(own, ({ price }) => price.total)),
    total_direct_achievement: broughtBy(1),
    total_indirect_achievement: broughtBy(2),
    show_type: 1,
  }
})

const receiverOf = ({ buyer, mobile }: TeamOrder) => ({
  receiver_name: buyer.nickname,
  mobile,
  address: `浙江省杭州市西湖区文三路${buyer.id}号`,
})

answer(buyerOrderApi.detail, ({ order_no }, visit) => {
  // The search runs over the visitor's team orders only, so the number of any other order is
  // refused as not existing.
  const order = teamOrdersOf(visit).find(({ no }) => no === order_no) ?? refuse('订单不存在')
  return {
    user: reachableBuyer(order),
    order: receiverOf(order),
    product: pricedGoods(order).map((goods, id) => ({ ...goods, id })),
    pay_money: priceText(order.cents + freight),
  }
})

answer(cloudStockOrderApi.deduction, ({ order_id }, visit) => {
  // Here order_id is a position in the team's list, counted from 0, not an order number. A
  // position outside the list, or one that isn't a number, is refused.
  const order = teamOrdersOf(visit)[Number(order_id)] ?? refuse('订单不存在')
  return {
    user: reachableBuyer(order),
    order: receiverOf(order),
    goods: order.goods.map(({ goods_name, pic_url, num }, id) => ({
      id,
      cover_pic: pic_url,
      goods_name,
      num,
    })),
  }
})

answer(promotionApi.rights, ({ type }, visit) => rightsIn(type, visit))

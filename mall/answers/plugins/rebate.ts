/*
 * Answers the calls of the rebate activities: the goods on offer, the rules, the member's own
 * activities, and the friends, orders and rewards that belong to each. Taking part is not stored
 * anywhere; `partsOf` derives it from the member's paid orders each time. The order's id serves as
 * `r_id`, and `promotedBy` uses it to find the moment from which the team's orders count.
 */
import { rebateApi, rebateIndexApi } from '@/routes/plugins/rebate/api'
import { addonCalls } from '@/utils/api/addons'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, midnightOf, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { goodsRecord } from '../../stock/goods/goodsReplies'
import { kindOrders } from '../../stock/orders/kindOrders'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/plugins/rebate/index', {}, { title: '返利活动' })
sample('/plugins/rebate/activity')
sample('/plugins/rebate/rules')
sample('/plugins/pages/goods/detail', { proId: 3, marketing_type: 'Rebate' })

/** `left` in days. */
const activities = [
  { id: 1, title: '春茶返利季', goodsIds: [1, 3, 8], status: 1, left: 18 },
  { id: 2, title: '年末囤货返利', goodsIds: [5, 12], status: 2, left: -6 },
]
const purchases = kindOrders('Rebate', 961, [3, 5, 1])
/**
 * The rate given to `perCent` for each friend's order in the reward log: an order of 20,000 cents
 * earns 1,000.
 */
const orderRewards = 5

const shown = ({ id, name, gallery, price }: Goods) => ({
  id,
  cover_pic: gallery[0],
  goods_name: name,
  price: priceText(price),
})

/** Who has bought an activity's goods takes part in it. */
function partsOf(visit: Visit) {
  return visit
    .of(purchases)
    .ofUser(visit.user.user_id)
    .flatMap((order) => {
      // Only the first line of an order decides its activity. Goods 5 lead to activity 2, while
      // goods 4 belong to none. The empty array makes `flatMap` drop such orders, and unpaid ones
      // too.
      const [line] = order.price.lines
      const activity = activities.find(({ goodsIds }) => line && goodsIds.includes(line.goodsId))
      return order.paidAt && activity && line ? [{ order, line, activity }] : []
    })
}

/** What friends have bought since then. */
function promotedBy(id: number | string, visit: Visit) {
  // The id may come as text, hence `Number`. An id that is not one of the member's own parts is
  // refused, so the callers below need no check of their own.
  const part = partsOf(visit).find(({ order }) => order.id === Number(id)) ?? refuse('您没有参加该活动')
  // Strictly later than the payment: an order paid at the very same moment does not count.
  return teamOrdersOf(visit).filter(({ at }) => at > part.order.paidAt)
}

// Paging counts goods, not activities. Only activity 1 has status 1, so the list holds goods 1, 3
// and 8.
answer(rebateApi.index, (page, visit) => ({
  addons_name: '返利活动',
  ad: [
    { cover: '/static/banner/tea-plain.svg', link: { route: '/plugins/rebate/rules' } },
    { cover: '/static/banner/workshop-plain.svg' },
  ],
  list: paged(
    activities
      .filter(({ status }) => status === 1)
      .flatMap(({ goodsIds }) => goodsIds)
      .map((id) => ({ goods: shown(visit.of(catalogue).find(id)) })),
    page,
  ),
}))

answer(addonCalls.rebate.detail, ({ goods_id }, visit) => ({
  ...goodsRecord(visit.of(catalogue).find(goods_id), visit),
  can_add_to_cart: false,
}))

answer(rebateIndexApi.rules, () => ({
  rules: [
    '<p>一、购买活动商品即可参加，每笔订单各自计算。</p>',
    '<p>二、邀请好友下单，订单达标后奖励发放到余额。</p>',
    '<p>三、退款的订单不计入奖励。</p>',
  ].join(''),
}))

// One row per qualifying order, so two orders for the same activity give two rows. `end_at` is
// counted from today's midnight: `left` 18 ends eighteen days ahead and -6 ended six days ago, so
// both dates move along with the clock.
answer(rebateApi.myActivity, (page, visit) => ({
  list: paged(
    partsOf(visit).map(({ order, line, activity }) => ({
      r_id: order.id,
      share_num: customersOf(visit, 1).length,
      activity: {
        id: activity.id,
        title: activity.title,
        status: activity.status,
        end_at: timeText(midnightOf(visit.now) + activity.left * dayMs),
        is_freeze_first_reward: 1,
      },
      goods: [shown(visit.of(catalogue).find(line.goodsId))],
    })),
    page,
  ),
}))

answer(rebateIndexApi.tabs, () => [
  { name: '全部', search_type: '' },
  { name: '已达标', search_type: 'reached' },
  { name: '未达标', search_type: 'open' },
])

answer(rebateApi.inviteNum, ({ r_id, ...page }, visit) => {
  // Called only for its refusal when the member has no such part; the orders are not used. The
  // friends listed are the same for each `r_id`.
  promotedBy(r_id, visit)
  return paged(
    customersOf(visit, 1).map(({ id, nickname, avatar_url, joinedAt }) => ({
      id,
      nickname,
      avatar_url,
      created_at: timeText(joinedAt),
    })),
    page,
  )
})

// `type` is a `search_type` from the tabs. Empty keeps all orders, 'reached' keeps the settled
// ones, and any other value keeps the unsettled ones. The same flag sets the order status, 4 or 2,
// and the settlement status, 1 or 0.
answer(rebateApi.payNum, ({ r_id, type, ...page }, visit) =>
  paged(
    promotedBy(r_id, visit)
      .filter(({ isSettled }) => !type || isSettled === (type === 'reached'))
      .map(({ no, seconds, isSettled, goods, buyer, price }) => ({
        order_no: no,
        pay_at: seconds,
        order: { order_status: isSettled ? 4 : 2 },
        order_settlement_status: isSettled ? 1 : 0,
        refund_id: 0,
        goods_info: goods.map(({ pic_url, goods_name }) => ({ cover_pic: pic_url, goods_name })),
        user: buyer,
        pay_money: price,
      })),
    page,
  ),
)

answer(rebateApi.rewardLog, ({ r_id, ...page }, visit) =>
  paged(
    promotedBy(r_id, visit).map(({ no, cents, time, isSettled }) => ({
      name: '好友下单奖励',
      money: priceText(perCent(cents, orderRewards)),
      order_no: no,
      created_at: time,
      status: isSettled ? 1 : 0,
    })),
    page,
  ),
)

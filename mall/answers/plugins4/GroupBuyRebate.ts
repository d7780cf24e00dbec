/*
 * Runs group buys in which a full group earns each buyer a present. Activities are catalogue goods
 * under a campaign id, and the orders and their groups come from the group buy stock of this kind.
 * An order whose group has formed becomes an award, which is previewed and redeemed as a free
 * order. What has been agreed to, answered and sent is kept in done.
 */
import { GroupBuyStatus } from '@/editions/groupBuy/api'
import { checkoutOf } from '@/modules/orderKinds'
import { rebateApi } from '@/routes/plugins4/GroupBuyRebate/api'
import type { OrderData } from '@/utils/api/records/checkout'
import { answer, refuse, slice, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { campaignGoods, salePrice } from '../../stock/goods/goodsReplies'
import { campaignId, goodsOfCampaign } from '../../stock/campaigns/campaignIds'
import { groupBuys, groupSize } from '../../stock/campaigns/groupBuys'
import { orders } from '../../stock/orders/orders'
import { wallet } from '../../stock/money/wallet'
import { createInGroup, groupStates } from '../groupBuys'
import { preview } from '../trade'

sample('/plugins4/GroupBuyRebate/index', {}, { title: '拼团返利' })
sample('/plugins4/GroupBuyRebate/activity/details', { active_id: campaignId(3) })
sample('/plugins4/GroupBuyRebate/activity/group_detail', { order_id: 935 })
sample('/plugins4/GroupBuyRebate/draw/award_pay', { award_id: 934 })

const kind = 'GroupBuyRebate'

/** Who has accepted the agreement or answered the question, and which prizes have been sent. */
const done = slice(() => ({
  agreed: new Set<string>(),
  answered: new Set<number>(),
  sent: new Set<number>(),
}))

/**
 * Shared by the lists, the detail and the group page, so that an activity has the same name and
 * price everywhere. The price depends on visit.guest, which may be absent.
 */
const activity = (goods: Goods, visit: Visit) => ({
  id: campaignId(goods.id),
  activity_name: `${groupSize(goods.id)}人拼${goods.name}`,
  activity_pic: goods.gallery[0],
  group_price: priceText(salePrice(goods.price, visit.guest, kind)),
  group_size: groupSize(goods.id),
})

answer(rebateApi.activities, (query, visit) => {
  const goods = visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')
  // Sixteen goods at most take part, cut off before paging, so later pages can't go beyond them.
  return paged(
    goods.slice(0, 16).map((one) => activity(one, visit)),
    query,
  )
})

answer(rebateApi.activity, ({ active_id }, visit) => {
  const goods = visit.of(catalogue).find(goodsOfCampaign(active_id))
  // Both are spread after campaignGoods below and so replace fields of the same name there.
  const { activity_name, group_price } = activity(goods, visit)
  return {
    ...campaignGoods(goods, visit, kind),
    activity_name,
    group_price,
    coupon_list: [],
    activity_desc: '24小时内人满即成团，成团后人人有礼；未成团的订单原路退款。',
    promote_code_agree:
      '<p>一、参与拼团即视为同意本协议。</p><p>二、成团前不可取消，24小时内未成团的自动退款。</p><p>三、成团礼品每单一份，包邮寄出。</p>',
    is_agreed: visit.of(done).agreed.has(`${visit.guest?.user_id}:${active_id}`) ? 1 : 0,
    group_check_content: '',
  }
})

answer(rebateApi.agree, ({ active_id }, visit) => {
  // Agreement holds for one member and one activity. The key must be built as in the activity
  // call, which looks it up.
  visit.of(done).agreed.add(`${visit.user.user_id}:${active_id}`)
  return null
})

answer(checkoutOf('group_buy_reward').create({}), createInGroup(kind))

/**
 * The joined list, the group page and the awards all start from here, which keeps them to the
 * visitor's own orders.
 */
const ownOrders = (visit: Visit) => visit.of(groupBuys[kind]).ofUser(visit.user.user_id)

answer(rebateApi.joined, (query, visit) =>
  paged(
    ownOrders(visit).map(({ group, order, status }) => {
      const { activity_name, activity_pic, group_price } = activity(
        visit.of(catalogue).find(group.goodsId),
        visit,
      )
      return {
        activity_name,
        activity_pic,
        group_price,
        order_id: order.id,
        order_status: status,
        order_status_text: groupStates[status] ?? '',
        created_at: timeText(order.createdAt),
      }
    }),
    query,
  ),
)

answer(rebateApi.group, ({ order_id }, visit) => {
  // Somebody else's order is refused just like one that doesn't exist.
  const { group, status } =
    ownOrders(visit).find(({ order }) => order.id === order_id) ?? refuse('订单不存在')
  const groups = visit.of(groupBuys[kind])
  // The full group size is taken out, and the reply gives the places still missing instead.
  const { group_size: _, ...sold } = activity(visit.of(catalogue).find(group.goodsId), visit)
  return {
    groupData: {
      ...sold,
      surplus_size: groups.missing(group),
    },
    open_group_id: group.id,
    order_status: status,
    group_user_list: groups.members(group),
    qrcode_img: '/static/wxCode.png',
  }
})

/** Everybody whose group was full gets a present, which has the number of their order. */
const awardsOf = (visit: Visit) =>
  ownOrders(visit)
    .filter(({ status }) => status === GroupBuyStatus.formed)
    .map(({ group, order }) => {
      const bought = visit.of(catalogue).find(group.goodsId)
      return { id: order.id, bought, present: visit.of(catalogue).find(presentId) }
    })
/**
 * Can stand below awardsOf, because that reads it only when called, after the module has loaded.
 */
const presentId = 8

answer(rebateApi.awards, (query, visit) =>
  paged(
    awardsOf(visit).map(({ id, bought, present }) => ({
      id,
      goods_name: present.name,
      cover_pic: present.gallery[0],
      activity_name: activity(bought, visit).activity_name,
      is_receive: visit.of(done).sent.has(id) ? 1 : 0,
    })),
    query,
  ),
)

/**
 * Preview and redeem both pass through here, so an award that isn't the visitor's or has been sent
 * is refused in either. The product and the number are set last and override what the client sent.
 * Award 934, for example, is the present for order 934.
 */
function orderOfAward(data: OrderData, visit: Visit) {
  const award = awardsOf(visit).find(({ id }) => id === Number(data.award_id)) ?? refuse('奖品不存在')
  if (visit.of(done).sent.has(award.id)) refuse('该奖品已兑换')
  return { ...data, goods_id: award.present.id, num: 1 }
}

// The amounts to pay come after the spread, so they replace what the preview worked out from the
// present's price.
answer(rebateApi.previewAward, ({ data, type }, visit) => ({
  ...preview({ data: orderOfAward(data, visit), type }, visit),
  marketing: { deduct: { shipping_fee: { name: '运费', money: '0.00' } } },
  shipping_type: 1,
  shipping_type_list: { 1: '快递配送' },
  total_pay_money: '0.00',
  pay_money: '0.00',
}))

answer(rebateApi.redeem, ({ data }, visit) => {
  // The award is marked as sent only once the order exists, so a failed creation leaves it
  // redeemable.
  const { order } = visit.of(orders).create(visit.user, orderOfAward(data, visit), 'buy_now')
  // The order is created at its usual price, then made free and marked as paid, since no payment
  // follows.
  Object.assign(order.price, { shipping: 0, total: 0 })
  order.paidAt = visit.now
  visit.of(done).sent.add(Number(data.award_id))
  return { order_id: order.id }
})

const question = {
  id: 1,
  title: '拼团多久内人满才算成团？',
  options: [
    { id: 1, text: '12小时' },
    { id: 2, text: '24小时' },
    { id: 3, text: '48小时' },
  ],
}
/**
 * Kept apart from the question, which is sent to the client as it is.
 */
const rightOption = 2
const pointsForAnswer = 5

// Somebody without an account still gets the question; null means it has been answered.
answer(rebateApi.question, (_, visit) =>
  visit.guest && visit.of(done).answered.has(visit.guest.user_id) ? null : question,
)
answer(rebateApi.answer, ({ option_id }, visit) => {
  const { answered } = visit.of(done)
  if (answered.has(visit.user.user_id)) refuse('您已回答过')
  // Noted before the answer is judged, so a wrong one uses up the only try and points can't be
  // earned twice.
  answered.add(visit.user.user_id)
  if (option_id !== rightOption) return { tips: '答错了：24小时内人满才算成团。' }
  visit.of(wallet).credit(visit.user.user_id, 'score', pointsForAnswer, '拼团问答', { kind: 'order' })
  return { tips: `回答正确，奖励${pointsForAnswer}积分` }
})

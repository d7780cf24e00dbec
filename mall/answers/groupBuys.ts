import { type GroupBuyEdition, type GroupGoods, GroupBuyStatus } from '@/editions/groupBuy/api'
import { checkoutOf } from '@/modules/orderKinds'
import type { OrderData } from '@/utils/api/records/checkout'
import { SaleState } from '@/utils/api/records/goods'
import { groupBuyHome } from '../decoration/groupBuyHome'
import { answer, refuse, type Visit } from '../engine'
import { priceText, readCents } from '../engine/format'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'
import { catalogue, type Goods } from '../stock/goods/goods'
import { goodsRecord, salePrice } from '../stock/goods/goodsReplies'
import { campaignId, goodsOfCampaign } from '../stock/campaigns/campaignIds'
import {
  activityState,
  activityTimes,
  groupBuys,
  groupSize,
  type GroupBuyKind,
} from '../stock/campaigns/groupBuys'
import { create } from './trade'

/** The words for `GroupBuyStatus`. */
export const groupStates: Record<number, string> = {
  [GroupBuyStatus.unpaid]: '待付款',
  [GroupBuyStatus.open]: '拼团中',
  [GroupBuyStatus.formed]: '拼团成功',
  [GroupBuyStatus.failed]: '拼团失败',
}

/** The goods at its usual price, with what each specification costs a group. */
function goodsForGroups(goods: Goods, visit: Visit, kind: GroupBuyKind): GroupGoods {
  const record = goodsRecord(goods, visit)
  return {
    ...record,
    original_price: undefined,
    member_price: undefined,
    is_specified_level: 0,
    can_add_to_cart: false,
    coupon_list: [],
    attr: record.attr.map((sku) => ({
      ...sku,
      member_price: undefined,
      group_buy_price: priceText(salePrice(readCents(sku.price), visit.guest, kind)),
    })),
  }
}

/** Orders of a campaign for groups open a group, or join the one that they name. */
export function createInGroup(kind: GroupBuyKind) {
  return (body: object & { data?: OrderData }, visit: Visit) => {
    const goods = visit.of(catalogue).find(goodsOfCampaign(body.data?.active_id ?? 0))
    if (activityState(goods, visit.now) === SaleState.coming) refuse('活动未开始')
    const groups = visit.of(groupBuys[kind])
    const groupId = Number(body.data?.open_group_id) || 0
    groups.check(groupId, visit.user.user_id)
    const made = create({ ...body, data: { ...body.data, marketing_type: kind } }, visit)
    return { ...made, open_group_id: groups.enter(made.order_id, groupId).id }
  }
}

interface Place {
  folder: string
  kind: GroupBuyKind
  title: string
  /** An order of the shopper whose group is still open. */
  groupId: number
  /** What buyers have to confirm. */
  question?: string
}

/** Activities in which one waits in a single group. */
const restricted = [7, 9]

/** Answers what the add-ons for groups are asked alike. */
export function answerGroupBuy(edition: GroupBuyEdition, place: Place) {
  const { folder, kind, title, groupId, question } = place
  const { api, key } = edition
  sample(`${folder}/index`, {}, { title })
  sample(`${folder}/goodsDetail`, { active_id: campaignId(3) })
  sample(`${folder}/groupDetail`, { open_group_id: groupId, order_status: 1 })

  const openGroups = (goodsId: number, visit: Visit) => {
    const groups = visit.of(groupBuys[kind])
    return groups.openOf(goodsId).map((group) => ({
      id: group.id,
      team_list: groups.members(group),
      surplus_size: groups.missing(group),
      surplus_time: groups.secondsLeft(group),
      is_join: groups.orderIn(group, visit.guest?.user_id) ? 1 : 0,
    }))
  }
  const activity = (goods: Goods, visit: Visit) => ({
    id: campaignId(goods.id),
    title: goods.name,
    group_size: groupSize(goods.id),
    group_buy_price: priceText(salePrice(goods.price, visit.guest, kind)),
    price: priceText(goods.price),
  })

  answer(api.index, (_, visit) => ({ content: JSON.stringify(groupBuyHome(visit, edition, folder)) }))

  answer(api.activities, (query, visit) => {
    const goods = visit
      .of(catalogue)
      .search({ sort: 'sales' })
      .filter((one) => one.state !== 'sold out' && activityState(one, visit.now) === query.status)
    return paged(
      goods.map((one) => ({
        ...activity(one, visit),
        cover_pic: one.gallery[0],
        total_num: one.sold,
        ...activityTimes(one, visit.now),
      })),
      query,
    )
  })

  answer(api.goods, ({ active_id }, visit) => {
    const goods = visit.of(catalogue).find(goodsOfCampaign(active_id))
    const record = goodsForGroups(goods, visit, kind)
    const commander = openGroups(goods.id, visit)
    return {
      ...record,
      end_at: activityTimes(goods, visit.now).end_at,
      total_num: goods.sold,
      surplus_stock: record.stock,
      group_size: groupSize(goods.id),
      count: commander.reduce((sum, { team_list }) => sum + team_list.length, 0),
      commander: commander.slice(0, 5),
      group_check_content: question,
      is_restrict_rule: Number(restricted.includes(goods.id)),
    }
  })

  answer(api.openGroups, (query, visit) => paged(openGroups(goodsOfCampaign(query.active_id), visit), query))

  answer(api.group, ({ open_group_id }, visit) => {
    const groups = visit.of(groupBuys[kind])
    const group = groups.find(open_group_id)
    const goods = visit.of(catalogue).find(group.goodsId)
    const order = groups.orderIn(group, visit.guest?.user_id)
    const bought = order?.price.lines[0]
    return {
      ...activity(goods, visit),
      // Who is in it sees what they chose and paid.
      ...(bought && {
        group_buy_price: priceText(bought.price),
        price: priceText(visit.of(catalogue).sku(goods.id, bought.attrId).price),
      }),
      num: bought?.count,
      surplus_time: groups.secondsLeft(group),
      surplus_size: groups.missing(group),
      win_time: Math.floor(groups.endedAt(group) / 1000),
      list: groups.members(group),
      goods: goodsForGroups(goods, visit, kind),
      group_check_content: question,
    }
  })

  answer(api.orders, (query, visit) => {
    const found = visit
      .of(groupBuys[kind])
      .ofUser(visit.user.user_id)
      .filter(({ status }) => !query.order_status || status === query.order_status)
    const rows = found.map(({ group, order, status }) => {
      const [line = refuse('订单不存在')] = order.price.lines
      return {
        id: order.id,
        order_id: order.id,
        order_no: order.no,
        open_group_id: group.id,
        order_status: status,
        goods_name: line.name,
        cover_pic: line.picture,
        attr: line.attr,
        num: line.count,
        price: priceText(line.price),
        pay_money: priceText(order.price.total),
      }
    })
    return { ...paged(rows, query), status_map: groupStates }
  })

  answer(checkoutOf(key).create({}), createInGroup(kind))
}

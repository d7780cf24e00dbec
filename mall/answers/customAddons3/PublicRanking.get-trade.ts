/*
 * Serves the pages of a campaign in which paid orders wait in a queue and bring in rewards day by
 * day: goods, payment result, places and the exchange of equity. Nearly all of it leans on the
 * `rankingQueue` state of the visit, which holds places, balances and exchanges. Places are
 * fetched by `placesOf` for the visiting user and turned into the client's rows by `entry`, which
 * the list and the detail page share. Amounts are kept in cents and become text only in the
 * replies.
 */
import { blockApi } from '@/decorate/blocks/api'
import {
  publicRankingApi,
  RankingListType,
  type RankingQueueEntry,
} from '@/routes/customAddons3/PublicRanking/api'
import { rankingHome } from '../../decoration/rankingHome'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { campaignGoods, salePrice } from '../../stock/goods/goodsReplies'
import { bills } from '../../stock/money/bills'
import { orders } from '../../stock/orders/orders'
import { equityAccounts, rankingKind, rankingQueue } from '../../stock/campaigns/rankingQueue'
import { sumOf } from '../../stock/people/teamOrders'
import { paymentApi } from '@/utils/phone/pay'

const folder = '/customAddons3/PublicRanking'

sample(`${folder}/diyIndex`, {}, { title: '公排奖励' })
sample(`${folder}/goodsDetail`, { proId: 3 })
sample(`${folder}/goodsList`, { keyword: '茶' })
sample(`${folder}/paySuccess`, { trade_id: 834 })
sample(`${folder}/publicRankingDetail`, {}, { title: '公排排单' })
sample(`${folder}/schedulingDetail`, { id: 833 })
sample(`${folder}/equityTransferOut`)

answer(publicRankingApi.getHome, () => ({ id: 1, content: JSON.stringify(rankingHome()) }))

// The number of people who joined is made up from sales, a quarter of them rounded: 10 sold shows
// 3.
answer(blockApi.rankingGoods, ({ keyword, category_id, ...page }, visit) => {
  const queue = visit.of(rankingQueue)
  const rows = queue
    .goods(keyword, Number(category_id))
    .map(({ id, name, subtitle, gallery, price, sold }) => ({
      goods_id: id,
      title: name,
      subtitle,
      cover_pic: gallery[0],
      join_number: Math.round(sold / 4),
      activity_price: priceText(salePrice(price, visit.guest, rankingKind)),
    }))
  const category_list = queue.categories().map(({ id, name }) => ({ id, name }))
  // A query without a `page` gets the whole list unpaged, though under the same `list` key.
  return { ...(page.page ? paged(rows, page) : { list: rows }), category_list }
})

answer(publicRankingApi.getGoodsDetail, ({ goods_id }, visit) => {
  const goods = visit.of(catalogue).find(goods_id)
  // Who was invited may buy what is sold by invitation.
  const isClosed = goods.byInvitation && !visit.guest?.inviterId
  // A visit without a guest counts as not invited, so goods sold by invitation come back closed
  // and with a message.
  return {
    ...campaignGoods(goods, visit, rankingKind),
    is_can_participate: !isClosed,
    not_can_message: isClosed ? '该活动仅限受邀会员参与' : '',
  }
})

const placesOf = (visit: Visit) => visit.of(rankingQueue).placesOf(visit.user.user_id)

answer(paymentApi.trade, ({ trade_id }, visit) => {
  // Its examples may not have been looked at.
  visit.of(rankingQueue)
  // A bill may cover several orders, or be in points, in which case the reply is empty and carries
  // no `pay_fee`.
  const { cents, isInPoints, orderIds } = visit.of(bills).find(trade_id)
  if (isInPoints) return {}
  // Only the first of the user's own orders on the bill is reported. If none matches, the order
  // and goods fields are left out and the amount still goes through.
  const order = visit
    .of(orders)
    .ofUser(visit.user.user_id)
    .find(({ id }) => orderIds.includes(id))
  return {
    pay_fee: priceText(cents),
    ...(order && { order_id: order.id, goods_id: order.price.lines[0]?.goodsId }),
  }
})

type Place = ReturnType<typeof placesOf>[number]
/**
 * The keys are the stage names used by the queue. `entry` looks them up without a fallback, so a
 * new stage needs a row here.
 */
const stages = {
  queueing: { type: RankingListType.queueing, text: '排队中' },
  issuing: { type: RankingListType.issuing, text: '发放中' },
  complete: { type: RankingListType.complete, text: '已完成' },
}

/**
 * Describes an order by its first line alone, while `amount_paid` is the total of the whole order.
 * An order without lines still gives a row, with an empty picture and no name or count.
 */
function entry({ order, stage, ...place }: Place): RankingQueueEntry {
  const [line] = order.price.lines
  return {
    id: order.id,
    type: stages[stage].type,
    type_text: stages[stage].text,
    queue_progress: place.queued,
    reward_progress: place.rewardProgress,
    adjust_ranking: place.moved,
    rewarded: priceText(place.rewarded),
    remaining_equity_value: priceText(place.equity),
    title: '排队有礼',
    pic_url: line?.picture ?? '',
    goods_name: line?.name,
    goods_number: line?.count,
    amount_paid: priceText(order.price.total),
    order_no: order.no,
    queue_name: '杭州一区',
    created_at: timeText(order.paidAt),
  }
}

answer(publicRankingApi.getPublicRankingMemberInfo, (_, visit) => {
  const places = placesOf(visit)
  const count = (wanted: Place['stage']) => places.filter(({ stage }) => stage === wanted).length
  // Rewards are added up over the places, but the remaining equity is the queue's own figure for
  // the user, not a sum of the places' `equity`.
  return {
    total_rewards: priceText(sumOf(places, ({ rewarded }) => rewarded)),
    remaining_equity_value: priceText(visit.of(rankingQueue).equityOf(visit.user.user_id)),
    total_ranking_orders: places.length,
    queueing_counts: count('queueing'),
    issuing_counts: count('issuing'),
    complete_counts: count('complete'),
  }
})

answer(publicRankingApi.getPublicRankingConfig, () => ({ equity_exchange_enabled: true }))

answer(publicRankingApi.getPublicRankingDetail, ({ type, ...page }, visit) => {
  const entries = placesOf(visit).map(entry)
  // The filter runs after `entry`, because `type` is the client's number and a place only knows
  // its stage. Without a type, places of all stages are listed.
  return paged(type ? entries.filter((one) => one.type === type) : entries, page)
})

answer(publicRankingApi.getPublicRankingSchedulingInfo, ({ id }, visit) => {
  // The search covers the user's own places only. `refuse` has to end the call, as the next line
  // takes `place` apart.
  const place = placesOf(visit).find(({ order }) => order.id === id) ?? refuse('排单不存在')
  const { order, moved, rewardedDays, dailyReward } = place
  const since = (days: number) => timeText(order.paidAt + days * dayMs)
  // Changes are listed newest first. With `rewardedDays` 3 the rewards fall 6, 7 and 8 days after
  // payment and are reversed to 8, 7, 6; the adjustment of day 1 then comes last, and only if the
  // place was moved.
  return {
    scheduling_detail: entry(place),
    change_details: [
      ...Array.from({ length: rewardedDays }, (_, day) => ({
        type: 'reward',
        time: since(day + 6),
        value: priceText(dailyReward),
      })).reverse(),
      ...(moved ? [{ type: 'adjust', time: since(1), value: moved }] : []),
    ],
  }
})

answer(publicRankingApi.getEquityTransferOutInfo, (_, visit) => ({
  remaining_equity_value: priceText(visit.of(rankingQueue).equityOf(visit.user.user_id)),
  equity_exchange_fee: visit.of(rankingQueue).feePercent,
  exchange_types: equityAccounts,
}))

// The amount arrives as text and is read into cents before the exchange. The message is set
// afterwards, so an exchange that throws does not leave a success message behind.
answer(publicRankingApi.submitEquityTransferOut, ({ type, equity_value }, visit) => {
  visit.of(rankingQueue).exchange(visit.user.user_id, type, readCents(equity_value))
  visit.msg = '兑换成功'
  return null
})

// What was gained is a plain number for the `score` account and a price for the others, so `num`
// must not be formatted before the account is known. The fee and the equity used are prices in
// both cases.
answer(publicRankingApi.getEquityTransferOutRecord, (page, visit) =>
  paged(
    visit
      .of(rankingQueue)
      .exchangesOf(visit.user.user_id)
      .map(({ id, account, used, fee, gained, at }) => ({
        id,
        type_name: equityAccounts.find(({ type }) => type === account)?.name,
        num: account === 'score' ? gained : priceText(gained),
        actual_use_equity_value: priceText(used),
        handling_fee: priceText(fee),
        created_at: timeText(at),
      })),
    page,
  ),
)

/*
 * Answers the gift pages: which gifts come with a product, what a promoter earns from gifts, and
 * which gifts a member owns. Earnings come from the team's orders through rewards, whereas owned
 * gifts are worked out afresh on each request from paid orders and the presence of a team. Nothing
 * is stored here.
 */
import { productGiftApi } from '@/routes/customAddons/GiftGoods/api'
import { answer, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { giftsOf } from '../../stock/goods/gifts'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { rewards } from '../../stock/money/rewards'
import { orders } from '../../stock/orders/orders'
import { isWithin } from '../../stock/people/teamFigures'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

const notebook = 44

sample('/customAddons/GiftGoods/index', { source: 2, goods_id: notebook }, { title: '赠送商品' })
sample('/customAddons/GiftGoods/index', { source: 1, goods_id: '[45,44,58]' })
sample('/customAddons/GiftGoods/count', {}, { title: '商品赠送', as: 'promoter' })

answer(productGiftApi.gifts, ({ goods_id }, visit) =>
  giftsOf(visit.of(catalogue).find(goods_id), visit).map(({ goods, num }) => {
    const row = goodsRow(goods, visit)
    return { ...row, gift_num: num, member_price_is_show: row.member_price !== undefined }
  }),
)

/**
 * The gift income is 8 per cent of a team order: 10000 cents bring 800.
 */
const income = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 8))

answer(productGiftApi.incomes, (query, visit) => {
  // The sums take neither the settlement nor the date filter, so the three totals stay the same
  // while the list below them changes.
  const sums = income.sums(visit)
  const rows = income.records(visit, query.is_settled, { unsettled: 0, settled: 1 })
  return {
    total_profit: sums.total,
    total_unsettled: sums.unsettled,
    total_settled: sums.settled,
    ...paged(
      rows.filter(isWithin(query)).map(({ buyer, no, goods_name, seconds, amount }) => ({
        rewardUser: { nickname: buyer.nickname },
        order_no: no,
        gift: { goods_name },
        created_at: seconds,
        income_money: amount,
        profit_type: '赠品分享佣金',
      })),
      query,
    ),
  }
})

/** What came with the notebooks that a member has bought; who has a team had five before, and has given two away. */
function ownedBy(visit: Visit) {
  // Only the first team order is taken. Its presence tells whether the member has a team, and its
  // time dates the gifts.
  const [latest] = teamOrdersOf(visit)
  const bought = visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .flatMap(({ paidAt: at, price }) => price.lines.map(({ goodsId, count }) => ({ goodsId, count, at })))
    .filter(({ goodsId }) => goodsId === notebook)
  // With a team and one notebook bought this is 5 + 1 = 6. A gift of 2 per notebook then gives
  // gift_num 12 and already_count 4, which leaves 8. Without a team or a purchase it is 0.
  const notebooks = (latest ? 5 : 0) + sumOf(bought, ({ count }) => count)
  return giftsOf(visit.of(catalogue).find(notebook), visit).map(({ goods, num }) => ({
    at: Math.max(latest?.at ?? 0, ...bought.map(({ at }) => at)),
    gift_goods_id: goods.id,
    goods: { cover_pic: goods.gallery[0], goods_name: goods.name },
    gift_num: notebooks * num,
    already_count: latest ? 2 * num : 0,
  }))
}

answer(productGiftApi.owned, (query, visit) => {
  // Rows with no gifts go first; they would carry the time 0. Both totals are then summed before
  // paging, so they cover the whole filtered list and not just the page shown.
  const rows = ownedBy(visit)
    .filter(({ gift_num }) => gift_num)
    .filter(isWithin(query))
  const total_count = sumOf(rows, ({ gift_num }) => gift_num)
  const already_count = sumOf(rows, (row) => row.already_count)
  return {
    total_count,
    already_count,
    remain_count: total_count - already_count,
    ...paged(
      rows.map(({ gift_goods_id, goods, gift_num, already_count: given }) => ({
        gift_goods_id,
        goods,
        gift_num,
        already_count: given,
      })),
      query,
    ),
  }
})

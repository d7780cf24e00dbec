/*
 * Answers the page that tells which goods open the way to a store, and lists orders placed in
 * stores by others. The condition call and the order list both draw on lostOrders, so the count on
 * the first page agrees with the list behind it.
 */
import { storeEntryApi } from '@/routes/plugins7/StoreEntryLimit/api'
import { answer, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { entryGoods, entryTerms } from '../../stock/goods/entryGoods'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { orderRecord } from '../../stock/orders/orderReplies'
import { orders } from '../../stock/orders/orders'
import { people } from '../../stock/people/people'
import { hasTeam } from '../../stock/people/teamOrders'

sample('/plugins7/StoreEntryLimit/index', {}, { title: '入驻条件' })
sample('/plugins7/StoreEntryLimit/index', {}, { as: 'newcomer' })
sample('/plugins7/StoreEntryLimit/lose_order_list')
sample('/plugins7/StoreEntryLimit/lose_order_list', {}, { as: 'newcomer' })

/** What friends have bought in stores of others. */
function lostOrders(visit: Visit) {
  const { user_id } = visit.user
  if (!hasTeam(visit)) return []
  // Takes paid orders of everybody but the visitor that belong to a store; orders without a store
  // or a payment time drop out. A visitor without a team has already left with an empty list.
  return visit.of(orders).all.filter(({ userId, storeId, paidAt }) => userId !== user_id && storeId && paidAt)
}

answer(storeEntryApi.condition, (_, visit) => ({
  text: '购买以下任意一件商品，即可申请开店',
  is_can_enter: entryTerms(visit).is_can_enter,
  lose_count: lostOrders(visit).length,
}))

answer(storeEntryApi.goods, (page, visit) =>
  paged(
    entryGoods.map((id) => goodsRow(visit.of(catalogue).find(id), visit)),
    page,
  ),
)

answer(storeEntryApi.lostOrders, (page, visit) => {
  const lost = lostOrders(visit)
  const records = lost.map((order) => {
    // A buyer who can't be found still gets a row, with blank name and picture.
    const { nickname = '', avatar_url = '' } = visit.of(people).byId(order.userId) ?? {}
    return { ...orderRecord(order, visit.mall), base_user: { nickname, avatar_url } }
  })
  // The count is that of all lost orders, not of the page returned.
  return { ...paged(records, page), count: lost.length }
})

/*
 * Serves the purchasers' shop: the application, the goods list and a cart of its own, kept in
 * purchaserCarts per user. Listing goods and adding to the cart first go through purchasers.admit.
 * Lines to be added or updated go through checkedLine before the cart receives them, and the goods
 * list reads the same cart to show how many of each are in it.
 */
import { purchaseApi } from '@/routes/plugins1/Purchase/api'
import { addonCalls } from '@/utils/api/addons'
import { purchaserCartApi } from '@/utils/api/cart'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { purchaserCarts } from '../../stock/orders/cart'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { purchasers } from '../../stock/people/purchasers'
import { cartGroups, checkedLine } from '../trade'

sample('/plugins1/Purchase/index', {}, { title: '采购商城' })
sample('/plugins1/Purchase/index', {}, { as: 'newcomer' })
sample('/plugins1/Purchase/cart/index')
sample('/plugins1/Purchase/apply', {}, { title: '采购商申请' })
sample('/plugins1/Purchase/apply', {}, { as: 'newcomer' })

answer(purchaseApi.applyIndex, (_, visit) => visit.of(purchasers).of(visit.user.user_id))

answer(purchaseApi.apply, (form, visit) => {
  visit.of(purchasers).apply(visit.user.user_id, form)
  visit.msg = '提交成功，请等待审核'
  return null
})

answer(purchaseApi.goods, ({ keyword, ...page }, visit) => {
  const { user_id } = visit.user
  // Stands first so that, if it throws, neither the cart nor the catalogue is read for this
  // visitor.
  visit.of(purchasers).admit(user_id)
  const held = visit.of(purchaserCarts).of(user_id)
  // One product can take several cart lines, one for each choice of attributes, so the counts are
  // added up: lines of 2 and 3 show 5, and a product not in the cart shows 0.
  const countOf = (id: number) =>
    held.filter(({ goodsId }) => goodsId === id).reduce((sum, { count }) => sum + count, 0)
  const found = visit.of(catalogue).search({ keyword, sort: 'sales' })
  return paged(
    found.map((goods) => ({ ...goodsRow(goods, visit), num: countOf(goods.id) })),
    page,
  )
})

// --- the purchaser's cart ---

answer(addonCalls.Purchase.list, (_, visit) =>
  cartGroups(visit.of(purchaserCarts).of(visit.user.user_id), visit).map(
    ({ mch_id, store_name: mch_name, logo_img: mch_pic, list }) => ({
      mch_id,
      mch_name,
      mch_pic,
      list: list.map(({ member_price, ...line }) => ({ ...line, price: member_price ?? line.price })),
    }),
  ),
)

answer(addonCalls.Purchase.addCart, (line, visit) => {
  const { user_id } = visit.user
  visit.of(purchasers).admit(user_id)
  // checkedLine is evaluated before add is called, so a line it throws on does not reach the cart.
  visit.of(purchaserCarts).add(user_id, checkedLine(visit, line))
  return null
})

answer(purchaserCartApi.update, (line, visit) => {
  visit.of(purchaserCarts).set(visit.user.user_id, checkedLine(visit, line))
  return null
})

answer(purchaserCartApi.remove, ({ list }, visit) => {
  // Lines are removed by attr_id rather than by goods, which leaves other variants of the same
  // product in the cart.
  const attrIds = list.map(({ attr_id }) => attr_id)
  visit.of(purchaserCarts).remove(visit.user.user_id, attrIds)
  return null
})

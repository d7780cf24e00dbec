/*
 * Answers the requests of an activity shop whose parcels go out only once the goods reach the
 * free-delivery threshold. Shoppers browse sellable goods, fill a cart kept in its own
 * deliveryCarts store, then preview and create an order. Cart handlers all work on the signed-in
 * shopper's user_id, and both order handlers pass the request through ofActivity first, so preview
 * and creation are priced under the same activity.
 */
import { cartTypeApi, fullDeliveryApi } from '@/routes/customAddons/FullDeliveryActivity/api'
import type { SubmitRequest } from '@/utils/api/records/checkout'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { deliveryCarts } from '../../stock/orders/cart'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { orders } from '../../stock/orders/orders'
import { cartGroups, checkedLine, create, preview } from '../trade'

const folder = '/customAddons/FullDeliveryActivity'
const tea = 3

sample(`${folder}/index`, {}, { title: '满额配送' })
sample(`${folder}/goodsDetail/goodsDetail`, { goods_id: tea })
sample(`${folder}/goodsDetail/comment`, { goods_id: tea })
sample(`${folder}/cart/index`)
sample(`${folder}/order/OrderSubmit`, { params: JSON.stringify({ attr_ids: [301, 4901] }) })

answer(fullDeliveryApi.home, (_, visit) => ({
  carousel: ['tea', 'fruit'].map((name) => ({ url: `/static/banner/${name}.svg` })),
  cate: visit
    .of(catalogue)
    .categoryTree(0)
    .slice(0, 4)
    .map(({ id, name }) => ({ id, name })),
}))

answer(fullDeliveryApi.goods, ({ cate_id, ...page }, visit) => {
  // Sold-out goods are dropped before paging, so the page sizes and totals count only what can be
  // bought.
  const found = visit.of(catalogue).search({ categoryId: cate_id })
  return paged(
    found.filter(({ state }) => state !== 'sold out').map((goods) => goodsRow(goods, visit)),
    page,
  )
})

// --- the activity's cart ---

const { cart } = fullDeliveryApi

answer(cartTypeApi.types, () => [])
answer(cart.list, (_, visit) => cartGroups(visit.of(deliveryCarts).of(visit.user.user_id), visit))
answer(cart.add, (line, visit) => {
  // checkedLine runs as an argument, so if it throws, the cart is left as it was. Here the line is
  // added to the cart, whereas the update handler sets it.
  visit.of(deliveryCarts).add(visit.user.user_id, checkedLine(visit, line))
  visit.msg = '已加入购物车'
  return null
})
answer(cart.update, (line, visit) => {
  visit.of(deliveryCarts).set(visit.user.user_id, checkedLine(visit, line))
  return null
})
answer(cart.remove, ({ list }, visit) => {
  const attrIds = list.map(({ attr_id }) => attr_id)
  visit.of(deliveryCarts).remove(visit.user.user_id, attrIds)
  return null
})

// --- the order ---

const postage = '8.00'
/**
 * marketing_type is written after the spread and so overrides whatever the client sent.
 */
const ofActivity = ({ type, data }: SubmitRequest) => ({
  type,
  data: { ...data, marketing_type: 'FullGiftActivity' },
})

/** From 99 yuan on the parcel is free; for less it isn't sent. */
answer(fullDeliveryApi.preview, (request, visit) => {
  const { data, type } = ofActivity(request)
  // The shipping price decides everything below. At 0 the deduction of 8.00 is listed beside the
  // fee of 8.00, ordering is allowed and the message is empty; at any other price the deduction is
  // missing, ordering is barred and the two hint lines are shown.
  const isFull = visit.of(orders).price(visit.user, data, type).shipping === 0
  const { group_order_goods, address_info, total_pay_money } = preview({ data, type }, visit)
  return {
    group_order_goods,
    address_info,
    total_pay_money,
    shipping_type: 1,
    shipping_type_list: { 1: '快递配送' },
    marketing: {
      deduct: {
        shipping_fee: { money: postage },
        ...(isFull && { full_gift_activity: { name: '满额包邮', money: postage } }),
      },
    },
    extends_fields: {
      FullGiftActivity: {
        not_allowed_create_order: !isFull,
        message: {
          is_show_message: !isFull,
          message: isFull ? [] : ['活动商品满99元起送，运费全免', '再选几件一起下单吧'],
        },
      },
    },
  }
})
answer(fullDeliveryApi.create, (request, visit) => ({
  ...create(ofActivity(request), visit),
  pay_success_page: JSON.stringify({ route: '/plugins/pages/order/list?tabIndex=2' }),
}))

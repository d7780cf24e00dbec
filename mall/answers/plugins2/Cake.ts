/*
 * Answers the cake pages, from cities and brands through cakes and orders to refunds. Cakes are
 * joined to the goods catalogue by position, the first cake being goods firstCake, and cities
 * narrow the brands and cakes through one delivery rule. Previews and orders are handed to the
 * common trade code after being marked as Cake, and the order answers search the caller's own cake
 * orders. Refunds come from the general refunds slice, narrowed for the list by that same mark.
 */
import { cakeOrderApi } from '@/editions/cakeOrders/defineCakeOrders'
import { cakeApi, type CakeBrand } from '@/routes/plugins2/Cake/api'
import { RefundType } from '@/utils/api/records/refund'
import { answer, refuse, slice, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { cakeBrands, cakes, firstCake } from '../../stock/goods/cakes'
import { catalogue } from '../../stock/goods/goods'
import { goodsRecord, goodsRow } from '../../stock/goods/goodsReplies'
import { kindOrders } from '../../stock/orders/kindOrders'
import { isWanted, orderRecord, orderTexts } from '../../stock/orders/orderReplies'
import { parcelsOf } from '../../stock/orders/parcels'
import { refunds } from '../../stock/orders/refunds'
import { demoPeople } from '../../stock/people/people'
import { regions } from '../../stock/regions'
import { refundRecord, refundTexts } from '../refunds'
import { create, preview } from '../trade'

const folder = '/plugins2/Cake'
const firstOrder = 651
/**
 * Order 653, on which the cakeRefunds slice opens a refund; the refund sample multiplies it by 100
 * to 65300.
 */
const complainedOf = firstOrder + 2
sample(`${folder}/index`, {}, { title: '蛋糕' })
sample(`${folder}/list`, { brand_id: 1 })
sample(`${folder}/goods/detail`, { goods_id: firstCake })
sample(`${folder}/goods/delivery_area`, { goods_id: firstCake })
sample(`${folder}/selectCity`)
sample(`${folder}/order/submit`, { type: 'buy_now', params: JSON.stringify({ goods_id: firstCake, num: 1 }) })
sample(`${folder}/order/list`)
sample(`${folder}/order/detail`, { id: firstOrder + 3 })
sample(`${folder}/order/logistics`, { order_id: firstOrder + 3 })
sample(`${folder}/refund/list`)
sample(`${folder}/refund/detail`, { orderId: complainedOf * 100 })

// --- cities and brands ---

const cities = regions.filter(({ level }) => level === 2)

answer(cakeApi.cities, ({ keyword = '', ...page }) =>
  paged(
    cities
      .filter(({ name }) => name.includes(keyword))
      .map(({ id, name }) => ({ third_city_id: String(id), third_city_name: name })),
    page,
  ),
)

/**
 * Ids are the position plus one, as text, so brand n is found at index n - 1. Pictures start over
 * from the first cake when there are more brands than cakes.
 */
const brands = cakeBrands.map((name, index): CakeBrand => ({
  third_brand_id: String(index + 1),
  third_brand_name: name,
  third_image_path: `/static/goods/cake-${cakes[index % cakes.length]?.tone}.svg`,
}))

/** Each brand delivers to some cities; the first to all. */
const delivers = (brandId: number, cityId: number | string = 0) =>
  !Number(cityId) || brandId === 1 || (brandId + Number(cityId) / 100) % 5 !== 0

// No city, or city 0, lets every brand pass. Otherwise a brand other than 1 is dropped when its
// number plus a hundredth of the city id divides by five: brand 2 in a city 130300 gives 2 + 1303
// = 1305 and is left out.
answer(cakeApi.brands, ({ third_city_id, ...page }) =>
  paged(
    brands.filter((brand) => delivers(Number(brand.third_brand_id), third_city_id)),
    page,
  ),
)

// --- cakes ---

const cakeOf = (goodsId: number | string) => cakes[Number(goodsId) - firstCake] ?? refuse('商品不存在')

answer(cakeApi.list, ({ third_city_id, third_brand_id, keyword = '', ...query }, visit) => {
  // Prices are asked in whole units and stored in cents, hence the factor of 100 below: a
  // min_price of 50 keeps goods from 5000 up. Without limits the range is 0 to Infinity.
  const { min_price = 0, max_price = Infinity, sort_type, sort_price, ...page } = query
  const found = cakes
    .map((cake, index) => ({ ...cake, goods: visit.of(catalogue).find(firstCake + index) }))
    .filter(
      ({ brand, name, goods }) =>
        delivers(brand, third_city_id) &&
        (!third_brand_id || brand === Number(third_brand_id)) &&
        name.includes(keyword) &&
        goods.price >= Number(min_price) * 100 &&
        goods.price <= Number(max_price) * 100,
    )
    .map(({ goods }) => goods)
  // The flag may come as a boolean or as text, and String makes both comparable.
  const isRising = String(sort_price) === 'true'
  // The sorts work in place on an array made by the filter chain above. A sort_type other than
  // these three keeps the order of the cakes.
  if (sort_type === 'sales') found.sort((a, b) => b.sold - a.sold)
  if (sort_type === 'new') found.sort((a, b) => b.id - a.id)
  if (sort_type === 'price') found.sort((a, b) => (isRising ? a.price - b.price : b.price - a.price))
  return paged(
    found.map((goods) => goodsRow(goods, visit)),
    page,
  )
})

answer(cakeApi.detail, ({ goods_id }, visit) => {
  // Looked up first so that an id outside the run of cakes is refused before the catalogue is
  // asked.
  const { brand, tags } = cakeOf(goods_id)
  const {
    detail,
    subtitle,
    extra2_goods_list: _,
    ...goods
  } = goodsRecord(visit.of(catalogue).find(goods_id), visit)
  // The general record is spread first, so the cake fields after it win. Brand numbers from 8 up
  // add no brand field, since spreading false adds nothing.
  return {
    ...goods,
    can_add_to_cart: false,
    desc: subtitle,
    detail_images: detail,
    goods_tag: tags,
    // One is sold under the mall's own name.
    ...(brand < 8 && { brand: brands[brand - 1] }),
    is_delivery_area: 1,
    distribution_scope_info: { description: '市区免费配送，每天 9:00 至 20:00' },
  }
})

answer(cakeApi.deliveryAreas, ({ goods_id, third_city_id, ...page }) => {
  const { brand } = cakeOf(goods_id)
  // An unknown or missing city falls back to the first one.
  const city = cities.find(({ id }) => id === Number(third_city_id)) ?? cities[0]
  const districts = regions.filter(({ parent_id }) => parent_id === city?.id)
  // Where the brand does not deliver the page is empty. Otherwise the first district has no
  // description, the next three are served throughout, and those from the fifth on carry the 200
  // yuan condition.
  return paged(
    delivers(brand, city?.id)
      ? districts.map(({ name }, index) => ({
          district_name: name,
          ...(index > 0 && { description: index < 4 ? '全区配送' : '满 200 元配送' }),
        }))
      : [],
    page,
  )
})

// --- orders ---

const cakeOrders = kindOrders(
  'Cake',
  firstOrder,
  cakes.slice(0, 6).map((_, index) => firstCake + index),
)
/**
 * Both the list and the single lookup start from the caller's orders, so an order id of somebody
 * else is refused like an unknown one.
 */
const ordersOf = (visit: Visit) => visit.of(cakeOrders).ofUser(visit.user.user_id)
const ownOrder = (orderId: number | string, visit: Visit) =>
  ordersOf(visit).find(({ id }) => id === Number(orderId)) ?? refuse('订单不存在')

/**
 * The mark is written after the spread, so it replaces any marketing_type in the request, and the
 * request itself is left unchanged.
 */
const asCake = <Request extends { data: object }>(request: Request) => ({
  ...request,
  data: { ...request.data, marketing_type: 'Cake' },
})
answer(cakeApi.preview, (request, visit) => preview(asCake(request), visit))
answer(cakeApi.create, (request, visit) => create(asCake(request), visit))

answer(cakeOrderApi.list, ({ order_status, keyword, ...page }, visit) => {
  const found = ordersOf(visit).filter((order) => isWanted(visit.mall, order, order_status, keyword))
  return {
    ...paged(
      found.map((order) => orderRecord(order, visit.mall)),
      page,
    ),
    ...orderTexts,
  }
})

answer(cakeApi.order, ({ order_id }, visit) => ({
  ...orderRecord(ownOrder(order_id, visit), visit.mall),
  ...orderTexts,
}))

answer(cakeApi.express, ({ order_id }, visit) => ({
  list: parcelsOf(ownOrder(order_id, visit), visit.mall),
}))

// --- what is given back ---

/** One of the past has been complained of, too vaguely for its baker. */
const cakeRefunds = slice((mall) => {
  // The complaint is opened while the slice is being made, before either of its methods can be
  // called. If the shopper has no order 653, none is opened.
  const eaten = mall
    .of(cakeOrders)
    .ofUser(demoPeople.shopper.user_id)
    .find(({ id }) => id === complainedOf)
  const cases = mall.of(refunds)
  if (eaten) cases.askBefore(eaten, 0, RefundType.money, '其他')
  return {
    // The general refunds also hold cases of other kinds of orders, so the list keeps those whose
    // order is marked Cake.
    ofUser: (userId: number) => cases.ofUser(userId).filter(({ order }) => order.marketingType === 'Cake'),
    find: (...wanted: Parameters<typeof cases.find>) => cases.find(...wanted),
  }
})

answer(cakeApi.refunds, (page, visit) => ({
  ...paged(
    visit
      .of(cakeRefunds)
      .ofUser(visit.user.user_id)
      .map((refund) => refundRecord(refund, visit)),
    page,
  ),
  mall_name: '青禾蛋糕',
  refund_status_text: refundTexts,
}))

answer(cakeApi.refund, (named, visit) =>
  refundRecord(visit.of(cakeRefunds).find(visit.user.user_id, named), visit),
)

import { ShoppingType } from '@/routes/customAddons3/BigBrandOrdering/api'
import {
  brandMenuApi,
  type BrandOrderQuery,
  type MenuGoods,
} from '@/routes/customAddons3/BigBrandOrdering/menu/api'
import { answer, refuse, type Visit } from '../../../engine'
import { metresBetween, nearestFirst, readPoint } from '../../../engine/distance'
import { priceText } from '../../../engine/format'
import { sample } from '../../../engine/samples'
import { chainOrders, chainPrice, payableOnCard } from '../../../stock/orders/chainOrders'
import { addresses } from '../../../stock/people/addresses'
import { dishBy, dishDetail, dishesOf, orderedDish, type Dish } from '../../../stock/shops/chainMenus'
import { chainStoreBy, chainStores } from '../../../stock/shops/chainStores'

const folder = '/customAddons3/BigBrandOrdering'
const home = { latitude: 30.2797, longitude: 120.1255 }
for (const brand of ['lk', 'mcd', 'sbk']) {
  const store = chainStores.find((one) => one.brand === brand)
  const query = { brand, storeCode: store?.code ?? '', cityId: store?.cityId ?? '', ...home }
  sample(`${folder}/shopGoods`, { ...query, shopping_type: ShoppingType.pickup })
  sample(`${folder}/goodSearch`, { ...query, shopping_type: ShoppingType.delivery })
}

const reach = 50_000

/** Who wants food brought gets it from the nearest store. */
function storeFor({
  brand,
  storeCode,
  ...here
}: {
  brand: string
  storeCode: string
  latitude: number | string
  longitude: number | string
}) {
  if (storeCode) return chainStoreBy(storeCode)
  const ofChain = chainStores.filter((store) => store.brand === brand)
  const [nearest] = nearestFirst(ofChain, here)
  return nearest && nearest.metres < reach ? nearest.one : refuse('附近暂无可配送的门店')
}

const isCustom = ({ parts }: Dish) => parts.length > 0

/** Chains with sub-menus have names of their own for everything. */
const hasSubMenus = (brand: string) => ['mcd', 'kfc', 'pzh', 'tas', 'dicos'].includes(brand)

const menuGoods = (brand: string, dish: Dish): MenuGoods =>
  hasSubMenus(brand)
    ? {
        linkId: dish.id,
        nameCn: dish.name,
        price: dish.cents / 100,
        imageUrl: dish.picture,
        hasCustomization: isCustom(dish) ? 1 : 0,
        have_sku: isCustom(dish) ? 1 : 0,
      }
    : {
        productId: dish.id,
        name: dish.name,
        goods_price: priceText(dish.cents),
        initialPrice: dish.id % 2 ? priceText(dish.cents + 300) : undefined,
        defaultPicUrl: dish.picture,
        skuAttributeReList: dish.parts.map(({ name }) => ({ name })),
        have_sku: isCustom(dish) ? 1 : 0,
      }

answer(brandMenuApi.getStoreMenu, (query) => {
  const { brand } = query
  const store = storeFor(query)
  const dishes = dishesOf(brand)
  const categories = [...new Set(dishes.map(({ category }) => category))].map((name) => ({
    name,
    items: dishes.filter(({ category }) => category === name).map((dish) => menuGoods(brand, dish)),
  }))
  return {
    ...(hasSubMenus(brand)
      ? { storeName: store.name, storeAddress: store.address, businessHours: store.hours.join(' - ') }
      : { name: store.name, address: store.address, starttime: store.hours[0], endtime: store.hours[1] }),
    storeCode: store.code,
    distance: (metresBetween(store, readPoint(query)) / 1000).toFixed(1),
    menu: hasSubMenus(brand)
      ? [
          ...categories.map(({ name, items }) => ({ categoryName: name, subMenu: [{ items }, {}] })),
          { categoryName: '早餐', subMenu: [{ items: [] }] },
        ]
      : categories,
  }
})

answer(brandMenuApi.searchGoods, ({ brand, keyword }) =>
  dishesOf(brand)
    .filter(({ name }) => name.toLowerCase().includes(keyword.trim().toLowerCase()))
    .map((dish) => ({
      ...(hasSubMenus(brand)
        ? { productCode: dish.id, productName: dish.name, productImage: dish.picture }
        : { goods_id: dish.id, title: dish.name, img: dish.picture }),
      goods_price: priceText(dish.cents),
      have_sku: isCustom(dish) ? 1 : 0,
    })),
)

answer(brandMenuApi.getGoodsDetail, ({ brand, goods_id }) => dishDetail(brand, dishBy(brand, goods_id)))

function orderFor(query: BrandOrderQuery, visit: Visit) {
  const { brand, goods, remark, is_use_buying_card, address_id } = query
  const store = chainStoreBy(query.storeCode)
  if (store.cityId !== String(query.cityId)) refuse('该门店不在所选城市')
  const shoppingType = Number(query.shopping_type)
  const address = visit
    .of(addresses)
    .of(visit.user.user_id)
    .find(({ id }) => id === Number(address_id))
  if (shoppingType === ShoppingType.delivery && !address) refuse('请选择收货地址')
  if (!goods.length) refuse('请选择商品')
  const lines = goods.map(({ goods_id, num, ...line }) => {
    const dish = dishBy(brand, goods_id)
    return { ...orderedDish(brand, dish, line), name: dish.name, picture: dish.picture, num }
  })
  const onCard = is_use_buying_card ? payableOnCard(lines, visit) : 0
  return { storeCode: store.code, shoppingType, address, remark, lines, onCard }
}

answer(brandMenuApi.preview, (query, visit) => {
  const order = orderFor(query, visit)
  const { name, address, latitude, longitude } = chainStoreBy(order.storeCode)
  const { goods, delivery, total } = chainPrice(order)
  const payable = payableOnCard(order.lines, visit)
  const isBrought = order.shoppingType === ShoppingType.delivery
  return {
    address_info: isBrought ? order.address : { name, address, latitude, longitude: String(longitude) },
    goods: order.lines.map((line) => ({
      img: line.picture,
      goods_name: line.name,
      skuName: line.spec,
      goods_price: priceText(line.cents),
      num: line.num,
    })),
    goods_price: priceText(goods),
    deliveryPrice: isBrought ? priceText(delivery) : undefined,
    marketing: payable ? { deduct: { buying_card: { extra: [`可抵扣¥${priceText(payable)}`] } } } : undefined,
    total_pay_price: total / 100,
  }
})

answer(brandMenuApi.create, (query, visit) => {
  const book = visit.of(chainOrders)
  const order = book.add(orderFor(query, visit), visit)
  return {
    transaction: book.bill(order.id, visit),
    surplus_second: book.secondsToPay(order),
    pay_success_page: '',
  }
})

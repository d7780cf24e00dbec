import { positionApi } from '@/routes/customDesigns/Pelindor/homeApi'
import { localCartApi, localShopApi } from '@/utils/api/localShops'
import type { CartPieces } from '@/utils/api/records/cart'
import { answer, refuse, type Visit } from '../../../engine'
import { metresBetween, readPoint } from '../../../engine/distance'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { localCarts } from '../../../stock/orders/cart'
import { storeGroups } from '../../../stock/orders/cartReplies'
import { sumOf } from '../../../stock/people/teamOrders'
import {
  localShopById,
  localShopRecord,
  localShops,
  localShopsNear,
  pensionOf,
} from '../../../stock/shops/localShops'
import { checkedLine } from '../../trade'

sample('/customDesigns/Pelindor/shopSelect')
sample('/customDesigns/Pelindor/citySelect')
sample('/customDesigns/Pelindor/shopPagesUI', { store_id: 301 })
sample('/customDesigns/Pelindor/goodsDetail', { goods_id: 3, store_id: 301 })
sample('/customDesigns/Pelindor/cart/index')

answer(localShopApi.list, ({ keyword = '', ...query }, { mall }) => {
  const found = localShopsNear(mall, query).filter(({ one }) => (one.name + one.address).includes(keyword))
  return paged(
    found.map(({ one, metres }) => localShopRecord(one, metres)),
    query,
  )
})

answer(localShopApi.detail, ({ store_id, ...query }, { mall }) => {
  const shop = localShopById(mall, store_id)
  return localShopRecord(shop, metresBetween(shop, readPoint(query)))
})

answer(localShopApi.goods, ({ store_id, cate_id, keyword, ...page }, visit) => {
  const { id, goods } = localShopById(visit.mall, store_id)
  const asked = visit.of(catalogue).search({ categoryId: cate_id, keyword })
  return paged(
    goods
      .filter((one) => asked.includes(one))
      .map((one) => ({
        goods_id: one.id,
        store_id: id,
        pension_price: priceText(pensionOf(one)),
        good: {
          id: one.id,
          goods_name: one.name,
          cover_pic: one.gallery[0],
          price: priceText(one.price),
          ...(one.listPrice && { original_price: priceText(one.listPrice) }),
        },
      })),
    page,
  )
})

answer(localShopApi.cityPoint, ({ city_name }, visit) => {
  const shop = visit.of(localShops).find(({ address }) => address.includes(city_name))
  return shop ? { lat: shop.latitude, lng: shop.longitude } : refuse('这座城市还没有小店')
})

answer(positionApi.report, () => null)

// --- the cart ---

const checkedShopLine = (visit: Visit, line: CartPieces & { store_id: number }) => ({
  ...checkedLine(visit, line),
  storeId: localShopById(visit.mall, line.store_id).id,
})

answer(localCartApi.list, ({ store_id }, visit) => {
  const held = visit.of(localCarts).of(visit.user.user_id)
  return storeGroups(held, visit.of(localShops), store_id, visit).map((group) => ({
    ...group,
    total_num: sumOf(group.list, ({ num }) => num),
  }))
})
answer(localCartApi.add, (line, visit) => {
  visit.of(localCarts).add(visit.user.user_id, checkedShopLine(visit, line))
  return null
})
answer(localCartApi.update, (line, visit) => {
  visit.of(localCarts).set(visit.user.user_id, checkedShopLine(visit, line))
  return null
})
answer(localCartApi.remove, ({ list }, visit) => {
  for (const { attr_id, store_id } of list)
    visit.of(localCarts).remove(visit.user.user_id, [attr_id], store_id)
  return null
})

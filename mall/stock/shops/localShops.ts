import type { PelindorShop } from '@/utils/api/localShops'
import { refuse, slice, type Mall } from '../../engine'
import { nearestFirst, type From } from '../../engine/distance'
import { catalogue, type Goods } from '../goods/goods'
import { perCent } from '../people/teamOrders'

export interface LocalShop {
  id: number
  name: string
  address: string
  latitude: number
  longitude: number
  /** What is bought can be picked up there. */
  isPickup: boolean
  goods: Goods[]
}

/** Small shops in two cities, with what they sell of the mall's shelves. */
const known = [
  ['阿珍杂货铺', '浙江省杭州市西湖区文三路455号', 30.2768, 120.127, [1, 3]],
  ['老周茶行', '浙江省杭州市西湖区学院路77号', 30.2836, 120.1312, [1]],
  ['巷口日用品店', '浙江省杭州市拱墅区体育场路318号', 30.2761, 120.1592, [2, 3]],
  ['小满母婴店', '', 30.2705, 120.1418, [4, 5]],
  ['秦淮小铺', '江苏省南京市秦淮区贡院街98号', 32.0213, 118.7862, [1, 2]],
  ['大石坝文具店', '江苏省南京市秦淮区大石坝街20号', 32.0174, 118.7921, [7]],
] as const

// Apart from the mall's physical stores, which count from 1.
const firstId = 301
export const localShopName = (id: number) => known[id - firstId]?.[0]

export const localShops = slice((mall): LocalShop[] =>
  known.map(([name, address, latitude, longitude, shelves], index) => ({
    id: firstId + index,
    name,
    address,
    latitude,
    longitude,
    isPickup: index % 3 !== 1,
    goods: shelves.flatMap((categoryId) => mall.of(catalogue).search({ categoryId })),
  })),
)

export const localShopById = (mall: Mall, id: number | string | undefined) =>
  mall.of(localShops).find((shop) => shop.id === Number(id)) ?? refuse('小店不存在')

/** As far as a shopper goes, in metres. */
const cityWidth = 60_000

/** The shops of the city that a call comes from, the nearest first. */
export const localShopsNear = (mall: Mall, query: From) =>
  nearestFirst(mall.of(localShops), query).filter(({ metres }) => metres < cityWidth)

/** What an order of a goods brings for the pension, in cents. */
export const pensionOf = ({ price }: Pick<Goods, 'price'>) => perCent(price, 3)

/** As its calls tell of a shop: some name its place otherwise, and one doesn't know it. */
export function localShopRecord(shop: LocalShop, metres: number): PelindorShop {
  const { id, name, address, latitude, longitude, isPickup } = shop
  const place = [{ latitude, longitude }, { lat: String(latitude), lng: String(longitude) }, {}]
  return {
    id,
    store_name: name,
    distance: metres,
    logo_img: `/static/store/${id}.svg`,
    self_mention: isPickup ? 1 : 0,
    ...(address && { address }),
    ...place[address ? id % 2 : 2],
  }
}

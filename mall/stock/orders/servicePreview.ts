import type { ServicePreview } from '@/modules/booking/orderApi'
import { ShippingType } from '@/utils/api/records/order'
import type { OrderData, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { Visit } from '../../engine'
import { metresBetween, readPoint } from '../../engine/distance'
import { serviceById } from '../goods/serviceReplies'
import { technicians } from '../people/technicians'
import { storeById } from '../shops/stores'

/** A service is ordered by its specification alone. */
export const serviceOf = ({ attr_id }: OrderData, visit: Visit) =>
  serviceById(Math.floor(Number(attr_id) / 100), visit)

/** The same as an order of goods, which the mall can price: nothing is sent by parcel. */
export function asGoodsOrder(data: OrderData, visit: Visit): OrderData {
  return { ...data, goods_id: serviceOf(data, visit).id, shipping_type: ShippingType.pickup }
}

const ways = [
  { id: 1, name: '上门服务' },
  { id: 2, name: '到店服务' },
]

/** What is shown of a service before it is ordered: who serves, and where. */
export function servicePreview(shown: OrderPreview, { data }: SubmitRequest, visit: Visit): ServicePreview {
  const { id, service } = serviceOf(data, visit)
  const here = readPoint(data)
  const store = storeById(visit.mall, Number(data.store_id) || 1)
  const place = {
    address: store.address,
    latitude: store.latitude,
    longitude: store.longitude,
    distance: metresBetween(store, here),
  }
  const { shipping_fee: _, ...deduct } = shown.marketing?.deduct ?? {}
  const technician = visit.of(technicians).all.find((one) => one.id === Number(data.tech_id))
  return {
    ...shown,
    marketing: { ...shown.marketing, deduct },
    group_order_goods: shown.group_order_goods.map(({ goods = {}, ...group }) => ({
      ...group,
      goods: Object.fromEntries(
        Object.entries(goods).map(([goodsId, lines]) => [
          goodsId,
          { ...lines, ...(Number(goodsId) === id && { reserve: { reserve_type: service.reserveType } }) },
        ]),
      ),
    })),
    shipping_type_list: ways.filter((way) => service.way === 3 || way.id === service.way),
    ...(technician && {
      tech: {
        name: technician.name,
        avatar: technician.avatar,
        gender: technician.gender,
        age: technician.age,
        ...(technician.storeId && {
          store: { ...place, store_name: store.name, logo_img: `/static/store/${store.id}.svg` },
        }),
      },
    }),
    ...(!data.store_id && service.way !== 1 && { service_address: place }),
    ...(data.store_id && { ...place, store_address: place.address }),
  }
}

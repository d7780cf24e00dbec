import type { BuildStore, StoreOrderApi } from '@/editions/storeOrders/api'
import { ShippingType } from '@/utils/api/records/order'
import type { OrderData, SubmitRequest } from '@/utils/api/records/checkout'
import { answer, refuse, type Visit } from '../engine'
import { orders, type Order } from '../stock/orders/orders'
import { addresses } from '../stock/people/addresses'
import { create, preview } from './trade'

const ways = [
  { id: ShippingType.express, name: '快递配送' },
  { id: ShippingType.pickup, name: '到店自提' },
  { id: ShippingType.local, name: '同城配送' },
]

/** Answers how goods of a client build's stores are ordered. `storesNear` has the nearest first. */
export function answerStoreOrders(
  api: StoreOrderApi,
  build: NonNullable<Order['build']>,
  storesNear: (visit: Visit, data: OrderData) => BuildStore[],
) {
  /** Priced as the mall's own goods; those of local shops have a cart of their own. */
  const priced = ({ type, data }: SubmitRequest): SubmitRequest => ({
    type,
    data: build === 'pelindor' ? { ...data, marketing_type: 'Pelindor' } : { ...data, store_id: undefined },
  })

  function storeOf(data: OrderData, visit: Visit) {
    const near = storesNear(visit, data)
    return near.find(({ id }) => id === Number(data.store_id)) ?? near[0]
  }
  /** Without one that was chosen, the shopper's default address. */
  function addressOf(data: OrderData, visit: Visit) {
    const book = visit.of(addresses).of(visit.user.user_id)
    return book.find(({ id }) => id === data.address_id) ?? book[0]
  }

  answer(api.preview, (body, visit) => {
    const request = body as SubmitRequest
    const { data } = request
    const shown = preview(priced(request), visit)
    const withoutCoupons = preview(priced({ ...request, data: { ...data, user_coupon_ids: [] } }), visit)
    const store = storeOf(data, visit)
    const address = addressOf(data, visit)
    return {
      group_order_goods: shown.group_order_goods.map((group) => ({
        ...group,
        goods: Object.fromEntries(
          Object.entries(group.goods ?? {}).map(([id, goods]) => [id, { ...goods, status: 1 }]),
        ),
      })),
      marketing: shown.marketing,
      ...(address && { address_info: address }),
      shipping_type_list: ways,
      ...(store && {
        store_info: {
          ...store,
          disabled:
            store.merchant_distribution === 0 || (!!address && !store.address?.includes(address.city)),
        },
      }),
      total_pay_money: shown.total_pay_money,
      total_pay_money_not_coupon: withoutCoupons.total_pay_money,
    }
  })

  answer(api.create, (body, visit) => {
    const { data, type } = body as object as SubmitRequest
    const store = storeOf(data, visit) ?? refuse('请选择门店')
    const made = create({ data: { ...priced({ data, type }).data, remark: '' }, type }, visit)
    const order = visit.of(orders).find(made.order_id)
    Object.assign(order, {
      build,
      storeId: store.id,
      marketingType: '',
      remark: typeof data.remark === 'object' ? (data.remark[0] ?? '') : '',
      address: order.address && {
        ...order.address,
        name: data.contact_name || order.address.name,
        mobile: data.contact_phone || order.address.mobile,
      },
    } satisfies Partial<Order>)
    return { transaction: made.transaction, pay_success_page: made.pay_success_page }
  })
}

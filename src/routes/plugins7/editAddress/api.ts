import { orderApi, type DeliveryAddress } from '@/utils/api/orders'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface PlacedOrders {
  addressOf(id: number): Promise<DeliveryAddress>
  move(id: number, address_id: number): Promise<null>
}

export const mallOrderApi = coreApi('v1/order/order', {
  modifyAddress: post<{ order_id: number; address_id: number }, null>('modify-address', { once: true }),
})

export const addonOrderApi = (prefix: string) =>
  coreApi(prefix, {
    order: get<{ id: number }, DeliveryAddress>('get-order-detail'),
    modifyAddress: post<{ id: number; address_id: number }, null>('modify-address', { once: true }),
  })

const mallOrders: PlacedOrders = {
  addressOf: (order_id) => orderApi.deliveryAddress({ order_id }),
  move: (order_id, address_id) => mallOrderApi.modifyAddress({ order_id, address_id }, { showLoading: true }),
}

function addonOrders(prefix: string): PlacedOrders {
  const api = addonOrderApi(prefix)
  return {
    addressOf: (id) => api.order({ id }),
    move: (id, address_id) => api.modifyAddress({ id, address_id }, { showLoading: true }),
  }
}

/** Add-ons whose orders are moved by calls of their own, as `edit_type` names them. */
const ofAddons = new Map([
  ['CloudStock', addonOrders('cloud-stock/v1/cs-orders')],
  ['CloudStockThree', addonOrders('cloud-stock-three/v1/cst-orders')],
  ['SuperOrder', addonOrders('super-order/v1/order')],
])

export const placedOrders = (editType: string) => ofAddons.get(editType) ?? mallOrders

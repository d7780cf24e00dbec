import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { actionButtons } from '@/modules/orders/orderButtons'
import type { MallOrder } from '@/modules/orders/types'
import type { HasAddon, OrderAction } from '@/modules/orderKinds'
import { isInstallAddons } from '@/utils/mall/addons'
import { mallApi } from '@/utils/api'
import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import type { StoreBuild } from './storeBuild'

const byStatus: Record<number, OrderAction[]> = {
  [OrderStatus.unpaid]: ['edit_address', 'cancel', 'pay'],
  [OrderStatus.paid]: ['edit_address', 'confrim'],
  [OrderStatus.shipped]: ['wuliu'],
  [OrderStatus.received]: ['comment'],
  [OrderStatus.awaitingComment]: ['comment'],
}

/** What an order from a store offers. `showsCode`: also one that waits there shows the code by which it is collected. */
export function storeOrderButtons(order: MallOrder, has: HasAddon, showsCode: boolean) {
  const { order_status: status, pickup_info } = order
  const isAtNeighbour =
    has('Community') && order.shipping_type === ShippingType.pickup && pickup_info !== undefined
  const own = byStatus[status] ?? []
  const actions: (OrderAction | false)[] = [
    ...own.filter(
      (action) =>
        !(action === 'edit_address' && order.is_community_pickup) &&
        !(action === 'wuliu' && order.is_virtual),
    ),
    isAtNeighbour && pickup_info.is_enable_write_off === 1
      ? own.length > 0 && 'verificationCode'
      : status === OrderStatus.shipped && 'confrim',
    !isAtNeighbour && showsCode && status === OrderStatus.awaitingPickup && 'verificationCode',
  ]
  return actionButtons(actions, order, has)
}

function stateOf(order: MallOrder, { awaitingPickup }: StoreBuild) {
  const { order_status: status, payment_expire_time = 30 } = order
  if (status === OrderStatus.unpaid)
    return { closesIn: undefined, tips: `${payment_expire_time}分钟后订单自动关闭` }
  return status === OrderStatus.awaitingPickup ? awaitingPickup : undefined
}

/** One order from a store. */
export const defineStoreOrder = (build: StoreBuild) =>
  withQuery({ id: '', out_trade_no: '', isShowPrice: '' }, ({ id, out_trade_no, isShowPrice }) =>
    defineOrderPage({
      load: () => mallApi.order.detail({ order_id: id, out_trade_no: out_trade_no || undefined }),
      state: (order) => stateOf(order, build) ?? {},
      hidesPrices: build.hidesPrices || isShowPrice === 'close',
      line: build.line,
      buttons: (order) => storeOrderButtons(order, isInstallAddons, Boolean(build.awaitingPickup)),
    }),
  )

import { h } from 'vue'
import orderCardSecret from '@/modules/orderPieces/orderCardSecret.vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import { isFetched } from '@/modules/orders/orderButtons'
import ShareGoods from '@/modules/orders/ShareGoods.vue'
import type { MallOrder } from '@/modules/orders/types'
import { mallApi } from '@/utils/api'
import { orderApi } from '@/utils/api/orders'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'

/** Not every mall says with an order where it is sent. */
async function withAddress(order: MallOrder) {
  if (order.address || order.is_virtual || isFetched(order)) return order
  // Without it the page shows what it has.
  const { region_name, address } = await given(orderApi.deliveryAddress({ order_id: order.id })).catch(
    () => order,
  )
  return { ...order, region_name, address }
}

export default withQuery({ id: '', out_trade_no: '', isShowPrice: '' }, ({ id, out_trade_no, isShowPrice }) =>
  defineOrderPage({
    load: async () =>
      withAddress(
        await given(mallApi.order.detail({ order_id: id, out_trade_no: out_trade_no || undefined })),
      ),
    hidesPrices: isShowPrice === 'close',
    line: (line, order) => h(ShareGoods, { line, order }),
    panel: ({ id: orderId, is_virtual }) => (is_virtual ? h(orderCardSecret, { orderId }) : undefined),
  }),
)

import { h } from 'vue'
import orderCardSecret from '@/modules/orderPieces/orderCardSecret.vue'
import { defineOrderPage } from '@/modules/orders/defineOrderPage'
import ShareGoods from '@/modules/orders/ShareGoods.vue'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ id: '', out_trade_no: '', isShowPrice: '' }, ({ id, out_trade_no, isShowPrice }) =>
  defineOrderPage({
    load: () => mallApi.order.detail({ order_id: id, out_trade_no: out_trade_no || undefined }),
    hidesPrices: isShowPrice === 'close',
    line: (line, order) => h(ShareGoods, { line, order }),
    panel: ({ id: orderId, is_virtual }) => (is_virtual ? h(orderCardSecret, { orderId }) : undefined),
  }),
)

import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { platformOrderApi } from '../api'

/** What has been ordered in the mall over the last days. */
export default withQuery({ daysNumber: 3, enableJump: '' }, ({ daysNumber, enableJump }) =>
  defineLedger({
    title: '平台订单',
    list: platformOrderApi.orders,
    query: { daysNumber },
    row: (order) => ({
      title: `订单号: ${order.order_no ?? ''}`,
      goods: [
        {
          pic_url: order.pic_url,
          goods_name: order.goods_name,
          note: order.spec_info,
          num: order.num,
        },
      ],
      lines: {
        下单用户: [order.nickname, order.user_mobile].filter(Boolean).join(' '),
        收货方式: order.shipping_type_text ?? '',
        收货地址: order.receiver_address ?? '',
        下单时间: handleTime(order.created_at),
      },
      opens: enableJump === 'true' ? mallGoodsPage(order.goods_id) : undefined,
    }),
  }),
)

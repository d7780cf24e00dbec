import type { Tone } from '@/modules/records/types'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { useWayBack } from '@/utils/page/useWayBack'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { SendStatus, superOrderApi } from '../../api'
import { declarationButtons } from './orderButtons'

const tones: Record<number, Tone> = {
  [SendStatus.waiting]: 'waiting',
  [SendStatus.partlyShipped]: 'waiting',
  [SendStatus.received]: 'good',
}

/** Who has a level ships orders, and sees those first. */
export default withQuery({ level: 0 }, ({ level }) => {
  // Who came by a link goes on to their centre.
  useWayBack('/customAddons2/SuperOrder/My/index', { ifAlone: true })
  return defineOrderList({
    title: '我的订单',
    list: superOrderApi.list,
    search: '请输入手机号/昵称/订单号',
    groups: [
      { name: '我的订单', query: { type: '' } },
      {
        name: '需发货订单',
        query: { type: 'send' },
        count: ({ need_shipping_count }) => need_shipping_count || undefined,
      },
    ],
    start: { group: level > 0 ? 1 : 0 },
    tabs: [
      { name: '全部', query: { status: 'all' } },
      { name: '待发货', query: { status: 'wait' } },
      { name: '待收货', query: { status: 'shipping' } },
      { name: '已收货', query: { status: 'sign' } },
    ],
    order: (order, _, { type }) => ({
      head: { name: told`订单编号: ${order.order_no}` ?? '', copies: order.order_no },
      status: { text: order.send_text, tone: tones[order.send_status] },
      goods: (order.details ?? []).map(({ goods, num }) => ({
        goods_name: goods?.goods_name ?? '--',
        pic_url: goods?.cover_pic ?? '',
        num,
      })),
      lines: {
        收货地址: [[order.region_name, order.address].join(''), order.name, order.mobile].join(' '),
        下单时间: handleTime(order.created_at),
        发货人: type === 'send' ? undefined : order.shippingUser?.nickname,
        买家备注: order.remark || undefined,
        卖家备注: order.seller_remark || undefined,
      },
    }),
    buttons: declarationButtons,
  })
})

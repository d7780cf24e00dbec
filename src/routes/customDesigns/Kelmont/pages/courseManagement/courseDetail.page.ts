import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { withUnit } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { OrderStatus } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import { told } from '@/utils/values/told'
import { kelmontCourseApi } from '../api'
import GoodsRanking from '../GoodsRanking.vue'

const tones: Partial<Record<number, Tone>> = {
  [OrderStatus.unpaid]: 'waiting',
  [OrderStatus.paid]: 'waiting',
  [OrderStatus.closed]: 'over',
}

export default withQuery({ id: 0 }, ({ id }) =>
  defineLedger({
    title: '课程明细',
    info: () => kelmontCourseApi.getFigures({ id }),
    panel: ({ total_money = '--', order_num = '--', goods_num = '--', estimated_commission = '--' }) =>
      h(RecordPanel, {
        record: {
          figures: [
            { title: '销售额(元)', value: total_money },
            { title: '订单数', value: order_num },
            { title: '商品数', value: goods_num },
            { title: '预计提成(元)', value: estimated_commission },
          ],
        },
      }),
    list: kelmontCourseApi.getOrders,
    query: { id },
    limit: 10,
    key: (order) => order.id,
    row: (order) => ({
      title: [order.nickname || '该用户未设置昵称', told`(ID:${order.user_id})`].join(''),
      status: { text: order.order_status_text, tone: tones[order.order_status] ?? 'good' },
      lines: {
        '预计提成：': order.estimated_commission,
        '商品名称：': order.goods_name,
        '商品数量：': order.goods_num,
        '支付金额：': withUnit(order.pay_money),
        '运费：': Number(order.shipping_money) ? `${order.shipping_money}元` : undefined,
        '订单编号：': { text: order.order_no, copy: true },
        '收件人：': order.receiver_name,
        '手机号：': order.receiver_mobile,
        '支付时间：': order.pay_time,
      },
    }),
    tabs: [
      { name: '订单明细' },
      {
        name: '商品排行',
        own: ledgerList({
          list: () => kelmontCourseApi.getRanking({ id }),
          unpaged: true,
          rows: (goods) => h(GoodsRanking, { goods }),
        }),
      },
    ],
  }),
)

import { defineLedger } from '@/modules/ledger/defineLedger'
import { leaseMallApi } from './api'
import { countLine } from './countLine'

export default defineLedger({
  title: '使用明细',
  list: leaseMallApi.counts,
  query: { change_type: 'sub' },
  emptyText: '暂无明细',
  row: (order) => ({
    lines: {
      订单编号: order.order_no,
      下单时间: order.order_time,
      支付金额: order.pay_money,
      ...countLine(order),
    },
  }),
})

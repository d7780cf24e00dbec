import { leaseApi } from '@/editions/lease/leaseApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { leaseMallApi } from './api'
import { countLine } from './countLine'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineLedger({
    title: '我的',
    info: leaseApi.account,
    head: ({ num = 0, settle_num = 0, unsettle_num = 0 }) => ({
      person: oneself(),
      buttons: [{ name: '使用明细', opens: './usageDetails' }],
      figures: [
        { title: '当前次数', value: num, meanwhile: '0' },
        { title: '已结算', value: settle_num, meanwhile: '0' },
        { title: '未结算', value: unsettle_num, meanwhile: '0' },
      ],
    }),
    tabs: [
      { name: '已结算', query: { status: 1 } },
      { name: '未结算', query: { status: 0 } },
    ],
    list: leaseMallApi.counts,
    emptyText: '暂无明细',
    row: (order) => ({
      lines: {
        订单编号: order.order_no,
        下单时间: handleTime(order.order_time),
        支付金额: order.pay_money,
        订单类型: order.type_text,
        ...countLine(order),
      },
    }),
  }),
)

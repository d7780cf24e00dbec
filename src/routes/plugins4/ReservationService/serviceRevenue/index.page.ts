import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { settledStatus } from '@/modules/records/recordParts'
import { told } from '@/utils/values/told'
import { RevenueFilter, workerApi } from '../api'

export default defineIncomeCentre({
  title: '服务收入',
  info: workerApi.revenue,
  tiles: ({ total, settled, unsettled }) => [
    incomeTile('累计收入', total, 0),
    incomeTile('已结算', settled, 1),
    incomeTile('未结算', unsettled, 2),
  ],
  tabs: [
    { name: '全部', query: { type: RevenueFilter.all } },
    { name: '已结算', query: { type: RevenueFilter.settled } },
    { name: '未结算', query: { type: RevenueFilter.unsettled } },
  ],
  list: workerApi.revenueList,
  row: ({ order_no, goods_name, commission, is_settled, created_at }) => ({
    title: goods_name || '服务订单',
    time: created_at,
    amount: { text: told`+${commission}`, tone: 'good' },
    status: settledStatus(is_settled === 1),
    lines: { 订单编号: { text: order_no, copy: true } },
  }),
})

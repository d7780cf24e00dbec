import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import type { RecordContent } from '@/modules/records/types'
import { dailyPrizeApi, type FlowRecordRow } from './api'

const row = ({ text, change_type, change_money = 0, commission, time }: FlowRecordRow): RecordContent => ({
  title: text,
  time,
  amount:
    change_type === 'sub'
      ? { text: `-${change_money}`, tone: 'bad' }
      : { text: `+${change_money}`, tone: 'good' },
  lines: commission?.goods_name
    ? { 商品名称: commission.goods_name, 商品件数: commission.num, 订单编号: commission.order_no }
    : {},
})

export default defineLedger({
  title: '流量记录',
  tabs: [
    { name: '已结算', own: ledgerList({ list: dailyPrizeApi.released, emptyText: '暂无已结算记录', row }) },
    { name: '未结算', own: ledgerList({ list: dailyPrizeApi.frozen, emptyText: '暂无未结算记录', row }) },
  ],
})

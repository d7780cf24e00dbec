import { defineLedger } from '@/modules/ledger/defineLedger'
import { moneyText } from '@/utils/values/money'
import { blueScoreApi } from './api'

export default defineLedger({
  title: '蓝色积分',
  head: (_, { total_integral }) => ({
    main: { title: '蓝色积分(个)', value: moneyText(total_integral, '') },
  }),
  list: blueScoreApi.changes,
  limit: 20,
  emptyText: '暂无明细',
  row: (change, { from_type: names }) => ({
    title: names?.[change.from_type] ?? '',
    amount: { text: String(change.change_num ?? 0), tone: change.change_type === 'add' ? 'good' : 'bad' },
    lines: { 订单编号: change.order_no, 创建时间: change.created_at },
  }),
})

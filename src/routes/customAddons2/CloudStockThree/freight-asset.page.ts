import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { cloudStockThreeApi } from './api'
import { dateFilter } from './dateFilter'

export default withQuery({ fee_name: '' }, ({ fee_name }) =>
  defineLedger({
    title: fee_name || '运费资产',
    list: cloudStockThreeApi.freightChanges,
    query: { date: '' },
    filters: [
      {
        kind: 'choice',
        title: '请选择库存明细类型',
        options: [
          { name: '全部', query: { record_type: '' } },
          { name: '资产增加', query: { record_type: 'add' } },
          { name: '资产减少', query: { record_type: 'sub' } },
        ],
      },
      dateFilter,
    ],
    row: ({ changes_text = '', changes_type, fee_money, order_no, created_at }) => ({
      title: `变动原因：${changes_text}`,
      time: handleTime(created_at),
      amount: ['add', 'sub'].includes(changes_type) ? signed(changes_type, fee_money) : undefined,
      lines: { 关联订单: order_no },
    }),
  }),
)

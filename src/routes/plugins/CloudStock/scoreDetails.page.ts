import { cloudStockApi } from '@/editions/cloudStock/api'
import { monthFilter } from '@/editions/cloudStock/monthFilter'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { withSign } from '@/modules/records/recordParts'

export default withQuery({ month: '' }, ({ month }) =>
  defineLedger({
    title: '积分明细',
    filters: [{ ...monthFilter, initial: month }],
    list: cloudStockApi.scoreDetails,
    query: { date: '' },
    limit: 10,
    row: ({ num, change_num, goods, created_at }) => ({
      title: `补货商品库存数量:${num ?? ''}:扣除积分`,
      time: handleTime(created_at),
      amount: withSign('-', change_num),
      lines: { 商品: goods?.goods_name },
    }),
  }),
)

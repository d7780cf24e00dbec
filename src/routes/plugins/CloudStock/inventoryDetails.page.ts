import { defineStockLog } from '@/editions/cloudStock/defineStockLog'
import { StockDirection } from '@/editions/cloudStock/ledgerApi'

export default defineStockLog(({ changes_dir, wait_result = '', from_user }) => ({
  lines: { [changes_dir === StockDirection.more ? '库存来源' : '库存去向']: wait_result },
  people: (from_user ?? []).map(({ id = '', mobile, num = 0, ...member }) => ({
    ...member,
    id,
    marks: [mobile || '--', `${num}件`],
  })),
}))

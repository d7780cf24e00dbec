import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { cloudStockThreeApi } from '../api'
import { dateFilter } from '../dateFilter'

const directions: Record<number, string> = { 1: 'add', 2: 'sub' }

export default defineLedger({
  title: '库存明细',
  list: cloudStockThreeApi.stockChanges,
  query: { keyword: '', date: '' },
  filters: [
    { kind: 'search', placeholder: '请输入商品名称', query: (keyword) => ({ keyword }) },
    {
      kind: 'choice',
      title: '请选择库存明细类型',
      options: [
        { name: '全部', query: { type: 'all' } },
        { name: '库存增加', query: { type: 'add' } },
        { name: '库存减少', query: { type: 'sub' } },
      ],
    },
    { ...dateFilter, placeholder: '点击筛选日期' },
  ],
  row: (
    { goods_name = '', changes_type, changes_dir, num, order_no, created_at },
    { stock_change_type_map },
  ) => ({
    title: `商品：${goods_name}`,
    time: handleTime(created_at),
    amount: directions[changes_dir] ? signed(directions[changes_dir], num) : undefined,
    lines: { 库存变动原因: stock_change_type_map?.[changes_type] ?? '', 关联订单: order_no },
  }),
})

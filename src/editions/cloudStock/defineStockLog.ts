import { defineLedger } from '@/modules/ledger/defineLedger'
import type { RecordContent } from '@/modules/records/types'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { StockDirection, stockLedgerApi, type StockChange } from './ledgerApi'
import { monthFilter } from './monthFilter'
import { withSign } from '@/modules/records/recordParts'

/** How an agent's stock has changed, of one goods item or of all; `details` tells further parts of a row. */
export const defineStockLog = (details?: (change: StockChange) => Pick<RecordContent, 'lines' | 'people'>) =>
  withQuery({ goods_id: 0 }, ({ goods_id }) =>
    defineLedger({
      title: '库存明细',
      filters: [
        monthFilter,
        {
          kind: 'choice',
          title: '请选择库存明细类型',
          placeholder: '全部库存明细',
          options: [
            { name: '全部库存明细', query: { type: StockDirection.all } },
            { name: '增加库存明细', query: { type: StockDirection.more } },
            { name: '减少库存明细', query: { type: StockDirection.less } },
          ],
        },
      ],
      list: stockLedgerApi.changes,
      query: { goods_id, date: '' },
      limit: 10,
      row(change, { stockChangeTypeMap }) {
        const isMore = change.changes_dir === StockDirection.more
        const { lines, people } = details?.(change) ?? {}
        return {
          title: `库存变动类型： ${stockChangeTypeMap?.[change.changes_type] ?? ''}`,
          time: handleTime(change.created_at),
          amount: isMore ? withSign('+', change.num, 'good') : withSign('-', change.num),
          lines: { ...lines, 商品: change.goods_name },
          people,
        }
      },
    }),
  )

/*
 * Lists the changes of the stock, filtered by dates and by kind. The kinds are loaded first
 * through `changeTypes`, and the filters are built from that reply.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, withSign } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { servicePointApi, type StockChange } from '../api'

/**
 * Direction 1 is a gain and 2 a loss: a `num` of 3 is signed '+' or '-'. Any other direction shows
 * no amount.
 */
function amountOf({ direction, num }: StockChange) {
  if (direction === 1) return withSign('+', num, 'good')
  return direction === 2 ? withSign('-', num) : undefined
}

export default defineLedger({
  title: '库存明细',
  info: servicePointApi.stock.changeTypes,
  // '全部明细' has an empty query and so sets no `type`. Without a list of kinds it is the only
  // choice.
  filters: ({ stockTypeList = [] }) => [
    {
      kind: 'range',
      placeholder: '点击筛选日期',
      query: ({ startDate, endDate }) => ({ start_date: startDate, end_date: endDate }),
    },
    {
      kind: 'choice',
      title: '请选择库存明细类型',
      options: [
        { name: '全部明细', query: {} },
        ...stockTypeList.map(({ name, type }) => ({ name, query: { type } })),
      ],
    },
  ],
  list: servicePointApi.stock.changes,
  row: (change) => ({
    title: told`库存变动类型：${change.from_desc}`,
    time: handleTime(change.created_at),
    amount: amountOf(change),
    person: personOf(change.contributor),
    lines: { 商品: change.goods_name },
  }),
})

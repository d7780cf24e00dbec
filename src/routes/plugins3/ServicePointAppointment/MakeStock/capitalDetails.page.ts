/*
 * Lists the income of the service point's stock, filtered by month, with the member and the goods
 * that each amount came from.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withSign } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { servicePointApi } from '../api'

export default defineLedger({
  title: '资金明细',
  filters: [{ kind: 'month', label: (month) => month || '点击筛选日期', query: (month) => ({ month }) }],
  list: servicePointApi.stock.capital,
  // The sign is '+' for each row, whatever the amount. An empty goods name or a quantity of 0
  // becomes undefined, while a missing source member leaves empty text.
  row: ({ created_at, sourceUser, goods_name, goods_num, desc, order_no, amount }) => ({
    title: handleTime(created_at),
    amount: withSign('+', amount, 'own'),
    lines: {
      来源会员ID: sourceUser?.id ?? '',
      来源会员昵称: sourceUser?.nickname ?? '',
      商品名称: goods_name || undefined,
      商品数量: goods_num || undefined,
      资金变动描述: desc,
      订单编号: order_no,
    },
  }),
})

import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/records/prizeRow'
import { handleTime } from '@/utils/values/dates'
import { ambrelApi } from './api'
import { marketPanel, orderLines } from './markets'

export default defineIncomeCentre({
  title: '市场订单统计',
  info: ambrelApi.centre,
  infoFirst: true,
  marks: () => [],
  tiles: () => [],
  panel: (member) => marketPanel(member, { names: ['一二号市场', '一号市场', '二号市场'] }),
  caption: '业绩订单明细',
  list: ambrelApi.orders,
  limit: 10,
  row: (order) => ({
    ...prizeRow.timed({ ...order, user_id: order.buy_user_id }),
    time: `下单时间: ${handleTime(order.created_at)}`,
    lines: orderLines(order),
  }),
})

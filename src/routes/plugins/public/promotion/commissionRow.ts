import { signed } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { showText } from '@/platform/modal'
import { formatAddress } from '@/platform/pages'
import type { CommissionLogRow } from '@/utils/api/records/team'
import { handleTime } from '@/utils/values/dates'

/** A commission, or what was taken out of it; `hidesOrder` where the order behind it is nobody's business. */
export function commissionRow(row: CommissionLogRow, hidesOrder: boolean): RecordContent {
  const { change_type, desc, order_no = '', show_detail = 0 } = row
  const hasOrder = !hidesOrder && [1, 2].includes(show_detail)
  const query = { order_no, type: show_detail }
  return {
    title: row.change_type_text,
    time: handleTime(row.created_at),
    amount: signed(change_type, row.change_num),
    lines: {
      [change_type === 'add' ? '来源' : '去向']: { text: desc, isBrief: true },
      订单编号: order_no || undefined,
    },
    tap: () => showText(desc),
    actions: hasOrder
      ? [{ name: '查看详情', opens: formatAddress({ route: '/plugins/public/promotion/listDetail', query }) }]
      : undefined,
  }
}

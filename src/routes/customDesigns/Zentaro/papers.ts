import type { LedgerFilter } from '@/modules/ledger/types'
import type { Action, RecordContent } from '@/modules/records/types'
import { formatAddress, openPage } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import type { InspectReportRow, PaperQuery, PrescriptionRow } from './api'

const folder = '/customDesigns/Zentaro/Outpatient'

/** "admin": staff look at a patient's papers, and what patients do with them is left out. */
export type Reader = '' | 'admin'

/** The last year, or days from the calendar. */
export const paperDays = {
  kind: 'period',
  options: [{ name: '近一年', query: { one_year: '1' } }],
  initial: 0,
  own: '选择日期',
  query: ({ startDate, endDate }) => ({ one_year: '0', start: startDate, end: endDate }),
} satisfies LedgerFilter<PaperQuery>

export const reportPage = (reportUrl = '') =>
  formatAddress({ route: `${folder}/inspect/detail`, query: { reportUrl } })

/** How examination reports are listed: `defineLedger({ list: inspectApi.list, ...inspectList })`. */
export const inspectList = {
  row: ({ shop, patient_name, recordDate, reportUrl }: InspectReportRow) => ({
    title: shop || '-',
    lines: { '患者名字：': patient_name, '报告时间：': handleTime(recordDate) },
    actions: [{ name: '查看体检报告', opens: reportPage(reportUrl) }],
  }),
}

/** -20: its order was closed, so that it can be paid anew. */
export const isUnpaid = (status: number) => [0, -20].includes(status)
export const isOrdered = (status: number) => status > 0

export function rp_status_text(status: number) {
  if (isUnpaid(status)) return '未支付'
  return isOrdered(status) ? '已下单' : '已失效'
}

/** Orders the drugs of a prescription, as a mall order that names it. */
export function payPrescription(id: number) {
  const params = JSON.stringify({ extra_info: { zentaro_rp_order_rp_id: id } })
  openPage(`${folder}/order/orderSubmit`, { type: 'buy_now', params })
}

/** The same for prescriptions: `...prescription('admin')`. */
export const prescription = (type: Reader = '') => ({
  key: ({ id }: PrescriptionRow) => id,
  row(rp: PrescriptionRow): RecordContent {
    const isPatient = type !== 'admin'
    const pay: Action = { name: '待支付', run: () => payPrescription(rp.id) }
    return {
      title: rp.name,
      status: isPatient ? { text: rp_status_text(rp.rp_status) } : undefined,
      lines: {
        '处方编号：': rp.prefixKey,
        '科室：': rp.sectionName,
        '医生：': rp.doctorName,
        '处方日期：': handleTime(rp.created_at),
      },
      actions: isPatient && isUnpaid(rp.rp_status) ? [pay] : [],
      opens: formatAddress({ route: `${folder}/rp/detail`, query: { id: rp.id, type } }),
    }
  },
})

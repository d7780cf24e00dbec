import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { inspectList, paperDays, prescription } from '../../papers'
import { reserveRecord } from '../../reserveRecord'
import { customerRecordApi } from './api'
import HealthCard from './HealthCard.vue'

/** All that the clinics have of a patient, without what patients do with it. */
export function patientRecords(patient_id: number) {
  const narrowed = { query: { patient_id }, filters: [paperDays], limit: 10 }
  return defineLedger({
    title: '客户详情',
    tabs: [
      {
        name: '体检报告',
        own: ledgerList({ ...narrowed, ...inspectList, list: customerRecordApi.inspects }),
      },
      {
        name: '预约记录',
        own: ledgerList({ ...narrowed, ...reserveRecord('admin'), list: customerRecordApi.reservations }),
      },
      {
        name: '处方档案',
        own: ledgerList({ ...narrowed, ...prescription('admin'), list: customerRecordApi.prescriptions }),
      },
      { name: '健康档案', content: () => h(HealthCard, { patientId: patient_id }) },
    ],
  })
}

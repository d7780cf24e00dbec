import { h } from 'vue'
import { ledgerList } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { useMall } from '@/utils/mall/mall'
import { staffPatientApi } from '../api'
import DatedRow from '../DatedRow.vue'
import { allDays, recordDays } from '../recordDays'
import { ExaminationSource } from '../records/health'

/** What is known of a patient: the visits here, and the reports of other institutions. */
export function patientLists(medical_no: string, { hidesFilters = false } = {}) {
  const filters = () => (hidesFilters && useMall().hiddenSpecialInfo ? [] : [recordDays(allDays.staff)])
  const query = { medical_no, day: allDays.staff, start_date: '', end_date: '' }
  return {
    visits: ledgerList({
      list: staffPatientApi.visits,
      query,
      filters,
      limit: 10,
      row: ({ created_at, illness = '--', main_order_id }) =>
        h(DatedRow, {
          date: created_at,
          lines: [illness],
          opens: formatAddress({
            route: '/customDesigns/Tovimar/doctorSide/medicalDetail',
            query: { order_id: main_order_id },
          }),
        }),
    }),
    elsewhere: ledgerList({
      list: staffPatientApi.examinations,
      query: { ...query, source: ExaminationSource.elsewhere },
      filters,
      limit: 10,
      row: ({ id, created_at, store_name = '', department = '', type }) =>
        h(DatedRow, {
          date: created_at,
          lines: [`${store_name} - ${department}${type?.name ? `（${type.name}）` : ''}`],
          opens: formatAddress({
            route: '/customDesigns/Tovimar/clientSide/healthAssets/otherDetail',
            query: { id, listType: 2, medical_no },
          }),
        }),
    }),
  }
}

import { defineLedger } from '@/modules/ledger/defineLedger'
import { prescriptionApi } from '../../api'
import { paperDays, prescription } from '../../papers'
import { patientPage } from '../patientPage'

export default patientPage({ title: '处方档案' }, (page, patient_id) =>
  defineLedger({
    ...page,
    ...prescription(),
    list: prescriptionApi.list,
    query: { patient_id },
    filters: [paperDays],
    limit: 10,
    // It may have been paid meanwhile.
    reload: 'list',
  }),
)

/*
 * Lists the current patient's reports, ten at a time, narrowed by clinic name and days;
 * patientPage() builds a new ledger for another patient.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { inspectApi } from '../../api'
import { inspectList, paperDays } from '../../papers'
import { patientPage } from '../patientPage'

export default patientPage({ title: '体检报告' }, (page, patient_id) =>
  defineLedger({
    ...page,
    ...inspectList,
    list: inspectApi.list,
    query: { patient_id, shop: '' },
    filters: [{ kind: 'search', placeholder: '搜索门诊名称', query: (shop) => ({ shop }) }, paperDays],
    limit: 10,
  }),
)

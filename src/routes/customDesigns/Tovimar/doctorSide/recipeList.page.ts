/*
 * Lists patients for the pharmacist, either those whose medicine is still to be prepared or those
 * who come to fetch it. `service_status` from the address decides the title, the query and how
 * `RecipeCard` draws a row.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { clinicSetting, pharmacyApi } from '../api'
import { expressTitles } from '../records/orders'
import { specialPage } from '../specialPage'
import { patientSearch } from './patientSearch'
import RecipeCard from './RecipeCard.vue'

export default specialPage(
  withQuery({ service_status: '0' }, ({ service_status }) => {
    const isPacked = service_status === '1'
    const ways = expressTitles(clinicSetting.get())
    return defineLedger({
      title: isPacked ? '取药患者列表' : '今日待执药列表',
      list: pharmacyApi.list,
      query: { service_status },
      limit: 10,
      filters: [patientSearch],
      // The first id that is neither missing nor 0 identifies the row.
      key: ({ medical_record_id, order_id, id }) => medical_record_id || order_id || id,
      reload: 'list',
      row: (record) => h(RecipeCard, { record, isPacked, ways }),
    })
  }),
)

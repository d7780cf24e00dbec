import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import type { PageRequest } from '@/utils/server/pagedReply'
import { registrationApi } from '../../api'
import { specialPage } from '../../specialPage'
import DepartmentCard from './DepartmentCard.vue'

export default specialPage(
  withQuery({ id: 0, name: '', patient_id: 0 }, ({ id: store_id, name, patient_id }) =>
    defineLedger({
      title: name || '科室',
      list: ({ keyword = '' }: PageRequest & { keyword?: string }, options) =>
        registrationApi.departments({ keyword, patient_id, store_id }, options),
      unpaged: true,
      filters: [
        { kind: 'search', placeholder: '搜索科室名称', clearWaits: true, query: (keyword) => ({ keyword }) },
      ],
      // The server names whom it registers where, also when nobody was chosen.
      row: (department, { patient, store }) =>
        h(DepartmentCard, {
          department,
          patientId: patient?.id ?? patient_id,
          storeId: store?.id ?? store_id,
        }),
    }),
  ),
)

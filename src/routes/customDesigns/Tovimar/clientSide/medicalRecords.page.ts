import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { medicalRecordApi } from '../api'
import DatedRow from '../DatedRow.vue'
import { specialPage } from '../specialPage'

export default specialPage(
  defineLedger({
    title: '就诊病历',
    list: medicalRecordApi.list,
    limit: 10,
    key: ({ id }) => id,
    filters: [
      {
        kind: 'search',
        placeholder: '搜索医生名/门诊名称',
        clearWaits: true,
        query: (keyword) => ({ keyword }),
      },
    ],
    row: ({ id, main_order_id, created_at, patient, store, doctor }) =>
      h(DatedRow, {
        date: handleTime(created_at),
        lines: [patient?.name, store?.store_name, doctor?.account],
        opens: formatAddress({
          route: '/customDesigns/Tovimar/clientSide/myReport',
          query: { record_id: id, id: main_order_id },
        }),
      }),
  }),
)

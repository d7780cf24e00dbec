/*
 * Lists the current patient's reservations, ten at a time, with a button for a new one at the
 * foot. patientPage() supplies the patient and the ledger does the loading.
 */
import { h } from 'vue'
import ActionButton from '@/components/ActionButton.vue'
import PageFoot from '@/components/PageFoot.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import type { PaperQuery } from '../../api'
import { paperDays } from '../../papers'
import { reserveRecord } from '../../reserveRecord'
import { whereNow } from '../../whereNow'
import { patientPage } from '../patientPage'
import { reservationApi } from './api'

const toReserve = () => openPage('/customDesigns/Zentaro/Outpatient/reserve/reserveStore')

export default patientPage({ title: '检查预约', emptyText: '暂无预约数据' }, (page, patient_id) =>
  defineLedger({
    ...page,
    ...reserveRecord(),
    // The button sits in the panel, so it is there even when the list is empty.
    panel: () =>
      h(
        'div',
        h(PageFoot, () => h(ActionButton, { onClick: toReserve }, () => '立即预约')),
      ),
    // The position is read anew for each request, not once for the page.
    list: (query: PaperQuery) => reservationApi.list({ ...query, ...whereNow() }),
    query: { patient_id },
    filters: [paperDays],
    limit: 10,
    // One may have been made or written off meanwhile.
    reload: 'list',
  }),
)

/*
 * Shows the current patient's health record as one panel, loaded by the number that patientPage()
 * hands over. The counts of reports and prescriptions double as links to their lists.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { h } from 'vue'
import { patientApi } from '../../api'
import { healthLines } from '../../healthLines'
import { patientPage } from '../patientPage'

export default patientPage({ title: '健康档案' }, (page, patient_id) =>
  defineLedger({
    ...page,
    info: () => patientApi.health({ patient_id }),
    infoFirst: true,
    // Takes the two counts out, 0 where they are missing, so that healthLines() gets only the
    // rest.
    panel: ({ inspect_num = 0, rp_num = 0, ...health }) =>
      h(RecordPanel, {
        record: {
          title: '健康信息',
          lines: {
            ...healthLines(health),
            体检报告: {
              text: `${inspect_num}份`,
              opens: '/customDesigns/Zentaro/Outpatient/inspect/list',
            },
            处方档案: { text: `${rp_num}份`, opens: '/customDesigns/Zentaro/Outpatient/rp/list' },
          },
        },
      }),
  }),
)

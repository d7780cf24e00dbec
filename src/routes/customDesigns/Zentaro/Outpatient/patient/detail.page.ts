import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import type { Amount } from '@/utils/values/money'
import { h } from 'vue'
import { patientApi } from '../../api'
import { patientPage } from '../patientPage'

const known = (value: Amount | undefined, unit = '') => (value ? `${value}${unit}` : '暂无记录')

export default patientPage({ title: '健康档案' }, (page, patient_id) =>
  defineLedger({
    ...page,
    info: () => patientApi.health({ patient_id }),
    infoFirst: true,
    panel: ({ inspect_num = 0, rp_num = 0, ...health }) =>
      h(RecordPanel, {
        record: {
          title: '健康信息',
          lines: {
            血型: known(health.blood_type),
            身高: known(health.height, 'cm'),
            体重: known(health.weight, 'kg'),
            过敏史: known(health.allergyDetail),
            既往病史: known(health.medical_history),
            家族病史: known(health.family_history),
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

import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import healthDataContent from '../clientSide/healthAssets/healthDataContent.vue'
import healthyCabinContent from '../clientSide/healthAssets/healthyCabinContent.vue'
import { patientLists } from './patientLists'

export default withQuery({ medical_no: '', name: '', user_id: '' }, (patient) => {
  const { visits, elsewhere } = patientLists(patient.medical_no)
  return defineLedger({
    title: `${patient.name} - 病情详情`,
    tabs: [
      { name: '查看详情', own: visits },
      { name: '其他医疗机构数据', own: elsewhere },
      { name: '手表健康', content: () => h(healthDataContent, patient) },
      { name: '智能医养', content: () => h(healthyCabinContent, patient) },
    ],
  })
})

import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { scaleApi } from './api'
import { useProfile } from './loadReport'
import { valueText } from './metrics'
import ReportRows from './ReportRows.vue'

const folder = '/plugins3/BodyFatScale'

/** The last weighing, and the ways to the next one and to all that belongs to it. */
export default withQuery({}, () => {
  const user = useProfile()
  return defineLedger({
    title: '体脂秤',
    reload: 'show',
    info: async () => ({ latest: await scaleApi.latest() }),
    head({ latest }) {
      const result = latest?.result
      return {
        main: {
          title: latest ? ['体重', latest.scale_at].filter(Boolean).join(' · ') : '体重',
          value: valueText(result, 'WeightDisplay', user.value),
        },
        buttons: [
          { name: '开始测量', opens: `${folder}/report/measurement` },
          ...(latest ? [{ name: '查看报告', opens: `${folder}/report/detail?id=${latest.id}` }] : []),
        ],
        figures: [
          { title: '体脂率', value: valueText(result, 'FatRateDisplay', user.value) },
          { title: 'BMI', value: valueText(result, 'BMIDisplay', user.value) },
        ],
        tiles: [
          { name: '测量记录', icon: 'notes-o', opens: `${folder}/report/index` },
          { name: '个人信息', icon: 'contact-o', opens: `${folder}/personalInformation` },
          { name: '我的体脂秤', icon: 'aim', opens: `${folder}/device/add` },
        ],
      }
    },
    panel: ({ latest }) => (latest ? h(ReportRows, { result: latest.result, user: user.value }) : undefined),
  })
})

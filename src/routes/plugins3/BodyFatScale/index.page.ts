import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { scaleApi } from './api'
import { loadProfile } from './loadReport'
import { valueText } from './metrics'
import ReportRows from './ReportRows.vue'

const folder = '/plugins3/BodyFatScale'

/** The last weighing, and the ways to the next one and to all that belongs to it. */
export default defineLedger({
  title: '体脂秤',
  reload: 'show',
  async info() {
    const [user, latest] = await Promise.all([loadProfile(), scaleApi.latest()])
    return { user, latest }
  },
  head({ user = {}, latest }) {
    const result = latest?.result
    return {
      main: {
        title: latest ? `体重 · ${latest.scale_at}` : '体重',
        value: valueText(result, 'WeightDisplay', user),
      },
      buttons: [
        { name: '开始测量', opens: `${folder}/report/measurement` },
        ...(latest ? [{ name: '查看报告', opens: `${folder}/report/detail?id=${latest.id}` }] : []),
      ],
      figures: [
        { title: '体脂率', value: valueText(result, 'FatRateDisplay', user) },
        { title: 'BMI', value: valueText(result, 'BMIDisplay', user) },
      ],
      tiles: [
        { name: '测量记录', icon: 'notes-o', opens: `${folder}/report/index` },
        { name: '个人信息', icon: 'contact-o', opens: `${folder}/personalInformation` },
        { name: '我的体脂秤', icon: 'aim', opens: `${folder}/device/add` },
      ],
    }
  },
  panel: ({ user = {}, latest }) => (latest ? h(ReportRows, { result: latest.result, user }) : undefined),
})

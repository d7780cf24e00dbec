import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { cloudClinicApi } from './api'
import { withTabBar } from './withTabBar'

const viewerOf = (reportUrl: string) =>
  formatAddress({ route: '/customDesigns/Zentaro/Outpatient/inspect/detail', query: { reportUrl } })

export default withTabBar(
  defineLedger({
    title: '查看报告',
    list: cloudClinicApi.reports,
    limit: 10,
    query: { name: '', phone: '', start_time: '', end_time: '' },
    filters: [
      { kind: 'search', placeholder: '检测人名字', query: (name) => ({ name }) },
      { kind: 'search', placeholder: '手机号', query: (phone) => ({ phone }) },
      {
        kind: 'range',
        placeholder: '开始时间 至 结束时间',
        query: ({ startDate, endDate }) => ({ start_time: startDate, end_time: endDate }),
      },
      { kind: 'clear', name: '清空' },
    ],
    row: ({ symptomName, constitutionNames, time, pdf, name = '', phone = '' }) => ({
      title: symptomName || constitutionNames || '--',
      time,
      status: pdf ? undefined : { text: '报告生成中', tone: 'over' },
      lines: { '检测人名字：': name, '手机号：': phone },
      actions: pdf ? [{ name: '查看报告', opens: viewerOf(pdf) }] : [],
    }),
  }),
)

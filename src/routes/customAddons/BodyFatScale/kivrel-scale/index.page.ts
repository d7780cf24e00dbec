import { defineComponent, h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { relaunch } from '@/platform/pages'
import { homeRoute } from '@/store/root'
import { useWayBack } from '@/utils/page/useWayBack'
import { pemroseApi } from '../api'
import { bodyReport } from '../bodyReport'
import { bodyShapes } from '../bodyShapes'
import { dateFilter } from '../dateFilter'

const Reports = defineLedger({
  title: 'OstrelAI体测仪',
  list: pemroseApi.reports,
  limit: 5,
  query: { keyword: '', start_date: '', end_date: '' },
  filters: [
    { kind: 'search', placeholder: '请输入门店ID/名称', query: (keyword) => ({ keyword }) },
    dateFilter,
  ],
  row: (report) => ({
    title: `检测门店：${report.store?.store_name ?? '--'}`,
    time: report.created_at,
    ...bodyReport(report, bodyShapes[report.bodyShape ?? -1]),
  }),
})

export default defineComponent(() => {
  // Who has scanned a station's code has no page before.
  useWayBack(homeRoute, { go: relaunch })
  return () => h(Reports)
})

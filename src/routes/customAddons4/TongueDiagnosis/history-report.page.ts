import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { tongueApi } from './api'
import ReportRow from './ReportRow.vue'

export default defineLedger({
  title: '历史报告',
  list: tongueApi.reports,
  row: (report) => h(ReportRow, { report }),
})

import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { PageQuery } from '@/utils/api/records/page'
import { explained, tongueApi } from './api'
import ReportRow from './ReportRow.vue'

export default defineLedger({
  title: '历史报告',
  list: (page: PageQuery) => explained(tongueApi.reports.reply(page), '获取报告失败'),
  limit: 10,
  row: (report) => h(ReportRow, { report }),
})

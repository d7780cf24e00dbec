import type { RecordContent, Shown } from '@/modules/records/types'
import { openPluginPage } from '@/platform/miniProgram'
import type { BodyTestReport } from './api'

/** What a test has found; a tap shows the whole report, which a plugin has. */
export function bodyReport({ report_id, weight, bmr, change }: BodyTestReport, shape: Shown): RecordContent {
  return {
    figures: [
      { title: '体重(kg)', value: weight ?? '-' },
      { title: '基础代谢', value: bmr ?? '-' },
      { title: '形体判定', value: shape || '-' },
    ],
    lines: { 较最近体重变化: change ?? '-' },
    tap: () => openPluginPage(`plugin://hello-plugin/health-report?id=${encodeURIComponent(report_id)}`),
  }
}

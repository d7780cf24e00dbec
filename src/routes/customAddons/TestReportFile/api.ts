import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface ReportFile {
  file_name: string
  created_at?: string
  url: string
}

/** The code of a reply to who may see no files; its data say why. */
export const notPermitted = 2

export const reportFileApi = coreApi('test-report-file/v1/file', {
  files: get<PageQuery & { name: string }, PageList<ReportFile>>('index'),
})

import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** One thing that was looked at, such as pores; 100 is the best. */
export interface SkinFinding {
  Name: string
  Score: number
  Advice?: string
}

export interface SkinAuditLog {
  id?: number
  /** The face that was checked. */
  image?: string
  created_at: string
  result: {
    detection: {
      /** Of 100. */
      TotalScore: { TotalScore: number }
      SkinAge?: number
      Findings?: SkinFinding[]
    }
  }
}

export const skinApi = coreApi('ai-skin-audit/v1', {
  numbers: ['Score', 'SkinAge', 'TotalScore'],
  check: post<{ image: string }, SkinAuditLog>('audit/create'),
  log: get<PageQuery, PageList<SkinAuditLog>>('audit/list'),
  report: getRecord<{ id: number }, SkinAuditLog>('audit/detail'),
})

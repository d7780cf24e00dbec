import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { ScaleResult, StoredResult } from './metrics'

/** Who weighs themselves, as reports name them. */
export interface ScaleProfile {
  /** 1 shows weights in kilograms, any other unit is half of one. */
  uint?: number
  uint_text?: string
  avatar_url?: string
  nickname?: string
}

export const Sex = { man: 1, woman: 2 }

/** What a weighing is graded by; a newcomer has none of it yet. */
export interface ScalePerson {
  avatar_url?: string
  sex?: number
  /** In cm. */
  height?: number
  /** "1990-01-05" */
  birthday?: string
}

export interface ReportRow {
  id: number
  scale_at: string
  result?: StoredResult
}

/** The server keeps one report for each `scale_at`, however often that comes. */
export interface NewWeighing {
  scale_at: string
  result: ScaleResult
}

export interface SavedWeighing {
  id: number
  created_at: string
  /** Not for a weight alone. */
  score?: number
}

export interface ScaleReport extends Partial<Omit<SavedWeighing, 'id'>> {
  result?: StoredResult
}

export const scaleApi = coreApi('body-fat-scale/v1/default', {
  numbers: ['height', 'uint'],
  head: get<{}, { user?: ScaleProfile } | null>('head'),
  report: getRecord<{ id: number }, ScaleReport>('data-detail'),
  reports: get<{ date: string; page: number }, { list: ReportRow[]; page_count: number }>('data-report'),
  /** The days with reports, in any form of a date. */
  markedDays: get<{ start_date: string; end_date: string }, (string | number)[]>('date-badge'),
  /** Nothing for who hasn't weighed themselves yet. */
  latest: get<{}, ReportRow | null>('data-latest', { singles: ['data'] }),
  save: post<NewWeighing, SavedWeighing>('save-data'),
  person: get<{}, ScalePerson | null>('user-info'),
  savePerson: post<Required<ScalePerson>, null>('save-user-info'),
})

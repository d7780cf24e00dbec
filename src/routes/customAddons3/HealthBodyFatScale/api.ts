import type { Figure } from '@/components/charts/figures'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'

/** The mall's settings of the add-on. */
export interface BodyScaleConfig {
  /** What the scale's maker knows the mall by. */
  app_id?: string
  app_secret?: string
  logo?: string
  center_bg_img?: string
  on_scale_bg_img?: string
}

export const Sex = { man: 1, woman: 2 } as const

/** Who is weighed; empty until they have filled it in. */
export interface BodyProfileRecord {
  id?: number
  user_id?: number
  avatar_url?: string
  nick_name?: string
  user_name?: string
  /** In cm. */
  height?: string | number
  /** "1990-01-05" */
  birthday?: string
  sex?: number
  /** A province's id. */
  province?: number
}

/** The latest weighing, and how steadily one weighs oneself. */
export interface WeighHeadRecord {
  created_at?: Moment
  weightScale?: Figure
  bodyFatRate?: Figure
  score?: Figure
  /** Days in a row with a weighing, now and at best. */
  keep_scale_num?: number
  max_scale_num?: number
  /** Points that this has earned. */
  score_num?: number
}

interface Measured {
  value?: number
  unit?: string
}

export interface WeighLogRecord {
  id: number
  created_at: Moment
  weightScale?: Measured
  /** 0 when the scale measured no fat. */
  bodyFatRate?: Measured
}

export interface AnalysisItem {
  reportName?: string
  reportType?: number
  value?: Figure
  unit?: string
  /** The grade's word and colour. */
  state?: string
  color?: string
  /** All grades in order, with their words. */
  colorRegion?: { color: string; value: string }[]
  /** Which of them it is, counted from 1, and where in it the value lies, in percent. */
  stateCode?: number
  statePersent?: number
  /** Advice. */
  messages?: string[]
}

export interface BodyReportRecord {
  created_at?: Moment
  score?: Figure
  compareData?: { compare_desc?: string }
  analysisItemMap?: AnalysisItem[]
  bodyType?: string
  bodyAge?: Figure
  bmi?: Figure
}

/** By days: "2027-01-05". */
export interface WeighStatistics {
  date?: string[]
  /** In kg. */
  weightScale?: Figure[]
  bodyFatScale?: Figure[]
  muscleScale?: Figure[]
  /** In %. */
  bodyFatRate?: Figure[]
  muscleRate?: Figure[]
}

export const healthBodyFatScaleApi = addonApi('health-body-fat-scale/v1/default', {
  numbers: ['province', 'reportType', 'stateCode', 'statePersent'],
  texts: ['app_id', 'score'],
  singles: ['compareData'],
  getConfigInfo: get<{}, BodyScaleConfig | null>('base'),
  /** Nothing of who hasn't been weighed yet. */
  getUserInfo: get<{}, WeighHeadRecord | null>('head'),
  /** The measurement as the maker's kit gave it. */
  toSaveLog: post<{ baseData?: object }, null>('save-log'),
  getLogList: get<PageQuery, PageList<WeighLogRecord>>('log-list', { numbers: ['value'] }),
  toDeleteLog: post<{ ids: number }, null>('log-delete'),
  getLogDetail: getRecord<{ id: number }, BodyReportRecord>('log-detail'),
  getUserCenter: get<{}, BodyProfileRecord | null>('user-center', {
    numbers: ['id', 'user_id', 'sex', 'province'],
    texts: ['avatar_url', 'nick_name', 'user_name', 'birthday'],
    asSent: 'others',
  }),
  editUserInfo: post<BodyProfileRecord, null>('save-user-info'),
  /** The first and the last day, joined by a comma; all days without. */
  getStatistics: get<{ datetime?: string }, WeighStatistics | null>('user-statistics'),
})

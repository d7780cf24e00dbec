import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** Who is tested, as the station wants it. */
export interface BodyTestForm {
  name: string
  /** "M" or "F". */
  sex: string
  age: string
  phone: string
  height: string
}

/** What a station is doing. */
export type ExamState = 'B' | 'O' | 'E' | 'W' | 'R'

export interface BodyTestReport {
  report_id: number | string
  created_at?: string
  weight?: number | string
  bmr?: number | string
  /** Since the latest test before. */
  change?: number | string
}

interface Days {
  start_date?: string
  end_date?: string
}
interface ReportQuery extends PageQuery, Days {
  keyword?: string
}

interface StoreScoreLog {
  store?: { store_name: string }
  /** Anything but "sub" adds. */
  change_type: string
  change_num: number | string
  capital_type: string
  created_at?: number | string
  desc?: string
}

export const pemroseApi = coreApi('pemrose/v1', {
  numbers: ['bodyShape'],
  texts: ['score'],
  station: post<{ code: string }, { store_id: number }>('device/get-content-by-code'),
  /** Nothing of a new customer. */
  bodyData: get<{}, Partial<Record<keyof BodyTestForm, string | number>> | null>('device/get-user-info'),
  startExam: post<BodyTestForm & { store_id: number | string }>('device/start-exam'),
  examState: getRecord<{ store_id: number | string }, { state: ExamState }>('device/get-exam-state'),
  cancelExam: get<{ store_id: number | string }>('device/cancel-exam', { once: true }),

  reports: get<
    ReportQuery,
    PageList<BodyTestReport & { bodyShape?: number; store?: { store_name: string } }>
  >('user/get-user-report'),
  scores: get<{}, { all_score?: number | string; config?: { rules?: string } }>('user/get-user-data'),
  storeScores: get<PageQuery, PageList<{ store?: { store_name: string }; score: number | string }>>(
    'user/get-store-score',
  ),
  scoreLog: get<
    PageQuery & Days & { capital_type?: string },
    PageList<StoreScoreLog> & { capital_type_map?: Record<string, string> }
  >('user/get-score-log'),

  /** The store that somebody manages; refused to who manages none. */
  managedStore: get<{}, { id: number }>('store/check-store'),
  storeReports: get<
    ReportQuery & { mobile?: string; store_id?: number },
    PageList<
      BodyTestReport & {
        bodyShapeText?: string
        user_id: number
        user?: { avatar_url?: string; nickname?: string; mobile?: string }
      }
    >
  >('store/get-store-report'),
  member: get<
    { keyword: string; store_id: number | string },
    { user?: { id: number; nickname: string; mobile?: string }; score?: number | string } | null
  >('store/search-user'),
  deduct: post<{ store_id: string; user_id: number; score: string; desc: string }>('store/sub-user-score'),
})

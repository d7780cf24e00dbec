import type { AccountLog } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { watchTaskApi } from '@/utils/api/watchTasks'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

/** What the mall calls the assets; empty names are the app's to fill. */
export interface AssetNames {
  grain_name?: string
  drinks_name?: string
}

export interface PubMethodConfig extends AssetNames {
  is_enable: number
  pub_name: string
  /** The number 1: assets can be converted. */
  trans_finance?: number | string
  /** The grain that a point gives. */
  trans_pre: Amount
  /** The points that one of the drinks gives, before the fee. */
  trans_score_pre: Amount
  /** The fee of drinks for points, in percent. */
  charge_pre?: Amount
}

export interface PubMethodUser {
  grain_num: Amount
  drinks_num: Amount
  score: Amount
  /** Grain and drinks. */
  total: Amount
  config: PubMethodConfig
}

export const LogType = { grain: 1, drinks: 2, settlement: 3 } as const
export const LogStatus = { unsettled: 0, settled: 1 } as const

interface LogQuery<Type> extends PageQuery {
  type: Type
  status: (typeof LogStatus)[keyof typeof LogStatus]
}

export interface PubDayTask {
  task_list?: { name?: string; is_complete: number }[]
  /** Videos watched today, and how many the tasks ask for. */
  complete_num?: number
  short_video_num?: number
  /** The picture of the button that leads to the tasks. */
  cover_pic?: string
}

interface PubCapitalData {
  /** 1: the member's drinks are told too. */
  is_show_bonus?: number
  settle_money: Amount
  frozen_money: Amount
  drinks_num: Amount
}

interface PubCapitalLogRow {
  desc?: string
  settle_money: Amount
  created_at: Moment
}

/** The member's pub: grain is thrown in by the barrel, and the drinks brewed of it are released with the daily tasks. */
export interface PubData extends AssetNames {
  pub_name: string
  grain_num: Amount
  barrel_num: number
  /** What a barrel takes and brews. */
  barrel_grain: Amount
  barrel_drinks: Amount
  wait_drinks: Amount
  release_drinks: Amount
}

interface PubBarrel {
  id: number
  created_at: Moment
  grain_num: Amount
  drinks_num: Amount
  release_num: Amount
}

export const pubMethodApi = {
  ...addonApi('pub-method/v1/user', {
    texts: ['drinks_num', 'from_type', 'grain_num', 'release_num', 'score'],
    asSent: ['trans_finance'],
    getPubMethodUser: get<{}, PubMethodUser>('get-user-data'),
    getFinanceList: get<LogQuery<(typeof LogType)[keyof typeof LogType]>, AccountLog>('get-finance-log'),
    getPubMethodData: get<{}, PubData>('get-pub-data'),
    getPubDetail: get<PageQuery, PageList<PubBarrel>>('get-user-pub-detail'),
    getThrowBarrel: post<{ num: number }, null>('user-throw-barrel'),
    getTransferGrain: post<{ score: string }, null>('transfer-grain'),
    getDrinksTransferGrain: post<{ drinks_num: string }, null>('drinks-transfer-grain'),
    getDrinksTransferScore: post<{ drinks_num: string }, null>('drinks-transfer-score'),
    getPubMethodVideo: get<{}, PubDayTask>('user-day-task'),
    getCapitalData: get<{}, PubCapitalData>('get-capital-data'),
    getUserCapitalList: get<PageQuery, PageList<PubCapitalLogRow>>('get-user-capital-log'),
  }),
  ...addonApi('v1/user/score', {
    texts: ['from_type'],
    getScoreList: get<LogQuery<3>, AccountLog>('list'),
  }),
  ...watchTaskApi,
}

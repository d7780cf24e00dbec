import type { Member } from '@/modules/records/recordParts'
import type { Place } from '@/platform/map'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** An operation centre and what it has earned. */
interface CentreInfo {
  avatar_url: string
  nickname: string
  user_id: number
  level_name: string
  /** What the amounts below are called, by their fields. */
  income: Record<string, string>
  today_income?: Amount
  unsettled_income?: Amount
  total_income?: Amount
}

/** What a centre got for the order of a member. */
interface CentreIncome {
  from_user_id: number
  nickname: string
  user?: Member | null
  fromUser?: { mobile?: string } | null
  /** In words, with the number that colours them. */
  status: string
  status_type: number
  order_no: string
  order_money: Amount
  money: Amount
  created_at: number
}

/** What somebody applies with. */
export interface CentreApplication {
  /** 0: a new one. */
  id: number
  center_name: string
  logo: string
  license_img: string
  place: Place | null
  detail_address: string
  name: string
  mobile: string
}

interface CentreStanding {
  /** `ApplyStep`; may be missing where nobody has applied. */
  apply_step?: number
  check_remark?: string
  sent?: CentreApplication
}

export interface CentreRow {
  id: number
  logo: string
  center_name: string
  province?: string
  city?: string
  district?: string
  address?: string
  /** In kilometres. */
  distance?: number | string
  /** 1: the member belongs to it. */
  is_selected: number
}

export const operationCenterApi = coreApi('operation-center/v1/default', {
  texts: ['status'],
  info: get<{}, CentreInfo>('index'),
  incomes: get<PageQuery, PageList<CentreIncome>>('income-list'),
  standing: get<{}, CentreStanding>('apply-status'),
  apply: post<CentreApplication, null>('apply', { showLoading: true }),
  centres: get<PageQuery & { longitude: number | string; latitude: number | string }, PageList<CentreRow>>(
    'center-list',
  ),
  choose: post<{ center_id: number }, null>('select-center', { showLoading: true, once: false }),
})

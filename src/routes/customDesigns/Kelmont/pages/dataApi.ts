import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'
import { kelmontStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import type { RankedGoods } from './api'
import type { Narrowed } from './listFilters'

/** What was sold at the courses that somebody has to do with. */
export interface SalesFigures {
  total_performance?: Amount
  order_num?: Amount
  goods_num?: Amount
  course_num?: Amount
  total_commission?: Amount
}

export interface CompanyStatistics extends SalesFigures {
  list?: RankedGoods[]
}

export interface LecturerSales {
  id: number
  user_name: string
  avatar_url?: string
  total_performance?: Amount
}

export interface TeamMember extends SalesFigures {
  id: number
  user_name: string
  /** The role's code. */
  group: number
}

export const kelmontDataApi = kelmontStaff.api('kelmont/v2/data', {
  numbers: ['group'],
  texts: ['course_num', 'order_num'],
  /** "company": figures with a ranking; "lecture": the lecturers. */
  getDataStatistics: get<Narrowed & { type: 'company' | 'lecture' }, CompanyStatistics | LecturerSales[]>(
    'statistics',
  ),
  getLecturerProductDetail: get<{ lecturer_id: number }, RankedGoods[] | null>('lecturer-product'),
  getBranchTeamPerformance: get<Narrowed & PageQuery & { role_type?: number }, PageList<TeamMember>>(
    'team-performance',
    { texts: ['goods_num'] },
  ),
})

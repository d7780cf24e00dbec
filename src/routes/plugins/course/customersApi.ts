import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface Person {
  user_id: number
  nickname?: string
  avatar_url?: string
}

/** Somebody whom a promoter has brought to the courses. */
export interface CustomerRow {
  user?: Person & { mobile?: string }
  /** How many courses they have. */
  course_num?: number
  created_at: string
}

export interface Customer {
  nickname?: string
  avatar_url?: string
  mobile?: string
  /** How likely they are to buy; its colour is a code. */
  intention?: { name: string; color: number }
}

export const CustomerStepKind = { bought: 1, watched: 2, commented: 3 } as const

/** What a customer has done with a course. */
export interface CustomerStep {
  id: number
  type: number
  course_name: string
  /** The chapter that was watched, or what was said. */
  content?: string
  created_at: string
  user?: { mobile?: string }
}

/** What a promoter learns of those whom they have brought. */
export const courseCustomerApi = coreApi('course/v1/promoter', {
  numbers: ['color', 'user_direct'],
  promoter: get<{}, Person & { user_direct?: number }>('index'),
  /** `is_bought`: 1 those who have courses, 0 the others. */
  customers: get<PageQuery & { is_bought?: 0 | 1 }, PageList<CustomerRow>>('customers'),
  customer: get<{ user_id: number }, Customer>('customer'),
  steps: get<PageQuery & { user_id: number; type?: number }, PageList<CustomerStep>>('progress'),
})

import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'

interface SchoolCategory {
  id: number
  name: string
}

/** A class that is held at a place and time. */
export interface SchoolCourse {
  id: number
  name?: string
  logo_img?: string
  /** As it is shown. */
  start_time?: string
  /** In lists. */
  address_text?: string
  /** On the course's own page. */
  address?: string
  /** HTML */
  intro?: string
}

export const businessSchoolApi = coreApi('business-school/v1/default', {
  category: get<{}, SchoolCategory[]>('category', { showLoading: true }),
  /** Category 0 is all of them. */
  list: get<PageQuery & { category_id: number; keyword?: string }, PageList<SchoolCourse>>('index', {
    showLoading: true,
  }),
  detail: getRecord<{ id: number }, SchoolCourse>('detail', { showLoading: true }),
})

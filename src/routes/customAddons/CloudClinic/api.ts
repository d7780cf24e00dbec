import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** Who is tested. */
export interface Tester {
  name: string
  mobile: string
  /** 1 for a man, 2 for a woman. */
  sex: number
  /** "2027-01-05" */
  birthday: string
}

export interface CloudClinicUser extends Partial<Tester> {
  custom_title?: string
  custom_desc?: string
  /** Tests that are left. */
  num?: number
}

export interface CloudClinicReport {
  symptomName?: string
  constitutionNames?: string
  time: string
  /** Empty while the report is being made. */
  pdf?: string
  name?: string
  phone?: string
}

export const cloudClinicApi = coreApi('cloud-clinic/v1/user', {
  user: get<{}, CloudClinicUser>('get-user-info'),
  /** What sells further tests. */
  goods: get<
    PageQuery,
    PageList<{
      id: number
      goods_id: number
      goods?: { cover_pic: string; goods_name: string; price: number | string }
    }>
  >('get-goods'),
  bought: get<PageQuery, PageList<{ order_no?: string; created_at?: number | string }>>('get-user-nums'),
  reports: get<
    PageQuery & { name?: string; phone?: string; start_time?: string; end_time?: string },
    PageList<CloudClinicReport>
  >('get-report'),
  /** Answers where the test itself is. */
  check: post<Tester, { url: string }>('user-check', { showLoading: true, once: true }),
})

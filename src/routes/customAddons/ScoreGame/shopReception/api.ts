import type { StaffScoreOrder } from '@/editions/scoreGame/orderApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface Days {
  start_date: string
  end_date: string
}

interface ShopStatistics {
  shop_name: string
  pay_money: Amount
  order_num: number
  user_num: number
  /** Today, whatever the days: orders that wait for a therapist, and those being served. */
  wait_num: number
  service_num: number
}

interface ProjectSales {
  project_id: number
  project_name: string
  cover_pic: string
  num: number
  pay_money: Amount
}

interface ManagedProject {
  id: number
  cover_pic: string
  /** 0: taken off sale. */
  is_on_sale: number
  project_name: string
  sales_volume?: number
}

/** Of a therapist and of a seat; 1, in service, comes and goes with the orders. */
export const WorkState = { free: 0, busy: 1, out: 2 } as const

export interface ManagedTherapist {
  id: number
  avatar_url?: string
  nickname: string
  /** `WorkState` */
  service_status: number
  service_status_text?: string
  wait_time?: string
  service_quantity?: number
  good_reviews?: number
  medium_reviews?: number
  bad_reviews?: number
  introduce?: string
}

export interface ManagedSeat {
  code: number
  /** `WorkState` */
  device_status: number
  wait_time?: string
}

export interface ManagedDevice {
  id: number
  device?: { cover_pic: string; device_name: string }
  shopDeviceDetail: ManagedSeat[]
}

/** The front desk of a shop: the server knows by the member's login which one. */
export const frontDeskApi = coreApi('score-game/v1/fd', {
  numbers: [
    'bad_reviews',
    'code',
    'device_code',
    'good_reviews',
    'medium_reviews',
    'remaining_time',
    'sales_volume',
    'service_end_time',
  ],
  orders: get<PageQuery, PageList<StaffScoreOrder>>('get-shop-order-page-data', { showLoading: true }),
  order: get<{ id: number }, StaffScoreOrder>('get-shop-order-detail', { showLoading: true }),
  statistics: get<Partial<Days>, ShopStatistics>('get-shop-statistics'),
  sales: get<PageQuery & Partial<Days>, PageList<ProjectSales>>('get-shop-project-sales'),
  projects: get<PageQuery, PageList<ManagedProject>>('get-shop-project-page-data'),
  therapists: get<PageQuery, PageList<ManagedTherapist>>('get-shop-pt-page-data'),
  devices: get<PageQuery, PageList<ManagedDevice>>('get-shop-device-page-data'),
  setTherapist: post<{ id: number; service_status: number }, null>('set-pt-status', { showLoading: true }),
  setSeat: post<{ id: number; code: number; device_status: number }, null>('set-device-status', {
    showLoading: true,
  }),
})

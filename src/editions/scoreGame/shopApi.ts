import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PlaceQuery } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A shop of the game, as lists show it. */
export interface ScoreShop {
  id: number
  shop_name: string
  pic_url?: string
  /** Set while it is open. */
  shop_status?: boolean | number
  business_time_start?: string
  business_time_end?: string
  /** In km from the place that the call has sent. */
  distance?: Amount
  address?: string
  latitude?: Amount
  longitude?: Amount
}

export interface ScoreShopDetail extends ScoreShop {
  logo_img?: string
  /** HTML. */
  shop_desc?: string
  /** What the shop calls its therapists. */
  physiotherapist_name?: string
  contact_number?: string[]
}

/** Who or what serves a project. */
export const ScoreProjectType = { therapist: 1, device: 2 } as const

export interface ScoreProject {
  id: number
  /** `ScoreProjectType` */
  type: number
  project_name: string
  cover_pic: string
  price: Amount
  sales_volume?: number
}

export interface ScoreProjectDetail extends Omit<ScoreProject, 'id' | 'type' | 'cover_pic'> {
  service_min?: number
  /** HTML. */
  detail?: string
  /** The server spells it so. */
  bannar_pic?: string[]
  video_url?: string
  video_cover_pic?: string
  physiotherapist_name?: string
}

/** Of a therapist and of a seat alike; any other state is out of service. */
export const ServingState = { free: 0, busy: 1 } as const

export interface ScoreTherapist {
  id: number
  nickname: string
  avatar_url?: string
  /** `ServingState` */
  service_status: number
  service_status_text?: string
}

/** One seat of a device. */
export interface ScoreDeviceSeat {
  id: number
  device_id: number
  device_name: string
  cover_pic?: string
  /** The seat's number. */
  code: number
  code_text?: string
  /** `ServingState` */
  device_status: number
  device_status_text?: string
  /** How long it may still take, while it is in use. */
  wait_time?: string
}

/** What is known of a score account before one has any: a picture and HTML, named by the account. */
export type ScoreIntroduction = 'shop_score' | 'gold_score' | 'cost_score' | 'partner_score' | 'score'

interface OfShop {
  project_id: number
  shop_id: number
}

export const scoreShopApi = coreApi('score-game/v1', {
  numbers: ['code', 'sales_volume'],
  list: get<PageQuery & PlaceQuery & { keyword?: string; tid: number | string }, PageList<ScoreShop>>(
    'shop/list',
    {
      showLoading: true,
    },
  ),
  detail: getRecord<PlaceQuery & { shop_id: number }, ScoreShopDetail>('shop/detail', { showLoading: true }),
  projects: get<PageQuery & { shop_id: number; type: number }, PageList<ScoreProject>>(
    'shop/get-shop-project-page-data',
    { showLoading: true },
  ),
  project: getRecord<OfShop, ScoreProjectDetail>('shop/get-shop-project-detail', { showLoading: true }),
  therapists: get<PageQuery & OfShop, PageList<ScoreTherapist>>('shop/project-pt', { showLoading: true }),
  seats: get<PageQuery & OfShop, ScoreDeviceSeat[]>('shop/project-device', { showLoading: true }),
  /** The shop whose code was scanned. */
  scanned: post<{ code: string }, { shop_id: number }>('user/get-content-by-code'),
  introduction: get<
    { type: ScoreIntroduction },
    { [Field in `${ScoreIntroduction}_${'img' | 'desc'}`]?: string } | null
  >('user/introduction'),
})

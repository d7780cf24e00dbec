import type { RatingRow } from '@/modules/booking/ratings'
import type { Appointment, ServiceDay } from '@/modules/booking/bookableDays'
import type { CommentFilter, GoodsRecord, SkuRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { Provider, TechnicianRow } from './providers'

/** A specification of a service; `lately_time` is the earliest that can be had. */
export interface ServiceSku extends Omit<SkuRecord, 'stock' | 'lately_time'> {
  stock?: number
  lately_time?: { time: string; time_id?: number; time_spec_id?: number }
}

export interface GoodsReserve {
  /** 1: somebody is booked for a minute; any other: one of the service's own times is taken. */
  reserve_type: number
  skus: ServiceSku[]
  /** How many days ahead can be booked where nobody's calendar tells. */
  days?: number
  /** 1: at the shopper's, 2: at the store, 3: as the shopper likes. */
  service_type: number
  /** 1: a notice has to be agreed to before buying. */
  agreement_confirmation?: number
}

export interface ReserveGoods extends Omit<GoodsRecord, 'attr'> {
  reserve?: GoodsReserve
  /** Of a service of the mall; stores tell theirs beside the goods. */
  employee_selection?: number
  mall_logo?: string
}

export interface StoreReserveGoods {
  goods: ReserveGoods
  reserve?: { reserve_setting?: { employee_selection: number } }
  /** Without an `id` the store no longer serves. */
  store?: { id?: number | ''; store_name?: string }
}

export interface TechnicianQuery extends PageQuery {
  goods_id?: number
  sku_id?: number
  store_id?: number
  /** The user id of somebody who has to be among them. */
  id?: number
  lat?: Amount
  lng?: Amount
  name?: string
  /** 1: male, 2: female. */
  gender?: Amount
  min_age?: Amount
  max_age?: Amount
  /** 1: nearest, 2: best rated, 3: with most orders. */
  sort?: Amount
  /** Who is free then: "2027-01-05", "09:30". */
  date?: string
  time?: string
  secondary_card_id?: number
}

/** Of the mall's own people `id` names one, of a store's staff `user_id`. */
export interface ProfileQuery {
  id?: number
  user_id?: number
  store_id?: number
  lat?: Amount
  lng?: Amount
}

export interface TechnicianProfile {
  id?: number
  user_id?: number
  name: string
  avatar?: string
  reserve_text?: string
  genderTxt?: string
  age?: number
  order_num?: number
  /** In metres. */
  distance?: Amount
  address?: string
  store_name?: string
  desc?: string
  is_qualification_certificate?: number
  is_real_name_authentication?: number
  /** Pictures of them. */
  certificates?: string[]
}

export interface ServiceProject {
  id: number
  cover_pic: string
  goods_name: string
  sales_num: number
  price: Amount
}

interface RatingQuery extends PageQuery {
  type?: CommentFilter
  store_id?: number
}

const technicians = (path: string) =>
  get<TechnicianQuery, PageList<TechnicianRow>>(path, { numbers: ['commentNum', 'orderNum'] })
const profile = (path: string) => get<ProfileQuery, TechnicianProfile>(path)
const projects = (path: string) => get<ProfileQuery & PageQuery, PageList<ServiceProject>>(path)
const ratings = (path: string) =>
  get<RatingQuery & { tech_id?: number; user_id?: number }, PageList<RatingRow>>(path, {
    numbers: [
      'aging_score',
      'attitude_score',
      'environment_score',
      'major_score',
      'service_score',
      'staff_score',
    ],
  })
const serviceTimes = (path: string) =>
  get<{ sku_id: number; store_id: number; id: number }, ServiceDay[]>(path, { texts: ['week_day'] })
/** What has to be agreed to before the service is bought. */
const notice = (path: string) =>
  get<{ goods_id: number }, { ordering_information?: string; information_detail?: string } | null>(path)

export const reserveApi = coreApi('', {
  numbers: [
    'aging_score',
    'agreement_confirmation',
    'attitude_score',
    'commentNum',
    'data',
    'employee_selection',
    'environment_score',
    'major_score',
    'orderNum',
    'service_score',
    'staff_score',
  ],
  texts: ['week_day'],
  /** The mall's own people, `pageType` 0. */
  platform: {
    technicianList: technicians('reservation-service/v1/technicians/search'),
    technicianSearch: technicians('reservation-service/v1/technicians/search'),
    technicianDetail: profile('reservation-service/v1/user/detail'),
    technicianProject: projects('reservation-service/v1/user/project'),
    technicianCommentList: ratings('reservation-service/v1/comment/list'),
    serviceTimeList: serviceTimes('reservation-service/v1/technicians/service-time-list'),
    reserveDetail: notice('v1/goods/goods/reserve-detail'),
  },
  /** The staff of one store, `pageType` 1. */
  store: {
    technicianList: technicians('store/v1/staff/index'),
    technicianSearch: technicians('store/v1/staff/search'),
    technicianDetail: profile('store/v1/staff/detail'),
    technicianProject: projects('store/v1/staff/projects'),
    technicianCommentList: ratings('store/v1/staff/comments'),
    serviceTimeList: serviceTimes('store/v1/staff/service-time-list'),
    reserveDetail: notice('store/v1/goods/reserve-detail'),
  },
  goods: getRecord<{ goods_id: number; addonsFields: string[] }, ReserveGoods>('v1/goods/goods/detail'),
  storeGoods: getRecord<
    { goods_id: number; store_id: number; latitude: Amount; longitude: Amount },
    StoreReserveGoods
  >('store/v1/goods/detail'),
  /** The few of a store's staff who are shown with its service. */
  storeTeam: get<
    { sku_id: number; id?: number },
    { list?: TechnicianRow[]; store_data?: { store_id: number; logo_img?: string } } | null
  >('store/v1/staff/top-fourth'),
  /** When a store serves, whoever does it. */
  storeTimes: get<{ sku_id: number; store_id: number; date?: string }, ServiceDay[]>(
    'store/v1/staff/store-reservation-time-list',
  ),
  /** The times of a service for which nobody is booked by name. */
  ownTimes: get<{ goods_id: number; sku_id: number; store_id?: number }, OwnServiceDay[] | null>(
    'reservation-service/v1/goods/service-time',
  ),
  goodsComments: get<RatingQuery & { goods_id: number }, PageList<RatingRow>>(
    'reservation-service/v1/comment/comments-list',
  ),
  /** `date` with its time: "2027-01-05 09:30". */
  checkReserveFull: post<
    { goods_reserve_sku_id: number; store_id: number; date: string },
    { is_full: boolean | number } | null
  >('reservation-service/v1/order/check-reserve-full'),
  /** The days on which somebody can serve, with their free times. */
  bookableDays: get<
    { goods_id: number; sku_id: number; store_id?: number; secondary_card_id?: number },
    ServiceDay[]
  >('reservation-service/v1/technicians/get-time'),
  employeeSelection: get<{ store_id: number }, number>('secondary-card/v1/default/get-employee-selection'),
  /** Books an order that was bought without a time, or one use of a service card. */
  reserve: post<ReservationRequest, null>('v1/order/reserve-order/reserve'),
})

/** A day of a service's own times. */
export interface OwnServiceDay {
  id: number
  /** "2027-01-05" */
  reserve_time: string
  week_day: string
  /** `spec_time` such as "09:00-11:00". */
  specs: { reserve_time_id: number; time_spec_id: number; spec_time: string; is_reserve: number }[]
}

export interface ReservationRequest {
  order_id: number
  tech_id?: number
  /** "2027-01-05 09:30" */
  select_time: string
  secondary_card_no?: string
  latitude?: Amount
  longitude?: Amount
  /** "1": at the card holder's, "2": at the store. */
  service_type?: string
  store_id?: number
}

/** What every page of the flow is opened with. */
export const bookingQuery = {
  /** 1: the staff of the store `store_id`; 0: the mall's own people. */
  pageType: 0,
  goods_id: 0,
  sku_id: 0,
  store_id: 0,
  coupon_id: 0,
  technicianId: 0,
  technicianUserId: 0,
}

/** What the choice of somebody is opened with besides; without order and card it is handed back. */
export const choiceQuery = {
  ...bookingQuery,
  /** The order that is booked. */
  order_id: 0,
  /** 1: a store is chosen, else a person. */
  service_type: 2,
  /** `EmployeeSelection` */
  employee_selection: 0,
  /** The service card that pays, with its number. */
  secondary_card_id: 0,
  order_no: '',
  /** "1": at the card holder's, "2": at the store. */
  reservation_service_type: '2',
  /** The entry that leaves the choice to the store. */
  storeData: '',
}

/** The server that knows the people, by `pageType`. */
export const backEnd = (pageType: number) => (pageType === 1 ? reserveApi.store : reserveApi.platform)

/** What the page of all providers answers with `update`. */
export interface ProviderChoice {
  selectedTech: Provider
  selectedDate: Appointment
}

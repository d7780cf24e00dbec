import type { CourseCard } from '@/decorate/courses'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { DiyLink } from '@/utils/page/links'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** 1: the course is valid; any other takes it from who has bought it. */
export const validCourse = 1

export interface CourseRecord extends CourseCard {
  /** Its title, where `course_name` is missing. */
  name?: string
  likes?: number
  /** 0: its chapters can't be saved to the phone. */
  can_download?: number
}

/** What watching a chapter earns. */
export interface RewardTerms {
  score?: Amount
  /** What the points are called; "积分" unless given. */
  score_diy_name?: string
  /** In seconds. */
  watch_time?: number | string
}

export interface ChapterRecord {
  id: number
  name: string
  /** As text. */
  video_length?: string
  /** 1: also without buying, in full or for some seconds. */
  can_see: number
  watch_reward?: number
  /** Some servers send a text where nothing is set. */
  extra?: RewardTerms | string | null
  /** Seconds that the person has watched on earlier visits. */
  watched?: number
}

export interface ChapterSection {
  id: number
  directory_name?: string
  chapter_list?: ChapterRecord[]
}

/** 0 is the id of what lies in no directory. */
export interface ChapterDirectory extends ChapterSection {
  sub_dir?: ChapterSection[]
}

export interface CourseDetail {
  course: CourseRecord
  /** The one to begin with. */
  chapter_list?: ChapterRecord
  goods_list?: GoodsRow[]
  is_likes?: number
  is_can_play?: number
  is_bought?: number
  /** 1: opens on the catalogue, and nothing plays. */
  is_show_dir?: number
}

export interface ChapterMedia {
  video_url: string
  /** Seconds of a chapter that may not be watched in full. */
  can_see_time?: number
}

export interface CourseCategory {
  id: number
  cate_name: string
  logo: string
}

export interface CourseGroup {
  id: number
  group_name?: string
  course_info?: CourseCard[]
}

/** What somebody has shared. */
export const RelayType = { course: 1 } as const

/** A bundle of courses, as lists show it. */
export interface CourseActivity {
  id: number
  logo: string
  name: string
  price: Amount
  original_price?: Amount
  views?: number
}

export interface CourseHome {
  banner?: { pic_path: string; link?: (DiyLink & { navigate?: string }) | null }[]
  cate?: CourseCategory[]
  group?: CourseGroup[]
  is_promoter?: number
  /** The second layout alone shows them. */
  activity?: CourseActivity[]
}

/** How a course of a bundle stands with the person who looks at it. */
export const PickState = { free: 0, bought: 1, chosen: 3 } as const

/** What is chosen from in a bundle, and which goods sells it. */
export interface ActivityReply {
  banners?: { pic_path: string }[]
  activity: { id: number; name: string; select_number: number; goods_id: number }
  courses: { id: number; logo: string; course_name: string; is_buy: number }[]
}

export interface CourseComment {
  id: number
  user?: { avatar_url?: string; nickname: string } | null
  /** Of who writes without an account of this mall, or anonymously. */
  nickname?: string
  score: number
  created_at: string
  content: string
}

export const mostStars = 5

interface OrderLine {
  id: number
  num: 1
}

export interface CourseOrderPreview {
  list: { id: number; logo: string; name: string; price: Amount; line_off_price?: Amount }[]
  total_price: Amount
}

export interface CourseOrder {
  transaction: { trade_no: string; trade_id?: number }
  orderno: string
}

export interface CourseOrderResult {
  status?: number
  pay_sucess_conf?: {
    is_pay_success_customize?: number
    pay_success_picture?: string
    pay_success_text?: string
  } | null
}

export interface BoughtCourse {
  /** Of the purchase. */
  id: number
  course_id: number
  amount: Amount
  created_at: number | string
  course?: { logo: string; name: string; introduce?: string; status: number }
}

export const BuyType = { alone: 1, withGoods: 2 } as const

export interface CourseOrderDetail {
  logo: string
  course_name: string
  introduce?: string
  real_pay: Amount
  buy_type: number
  main_order_detail?: { pic_url: string; goods_name: string; num: number; price: Amount }[]
  orderno: string
  pay_type?: string
  created_at: number | string
  pay_time?: number | string
}

export const courseApi = coreApi('course/v1', {
  numbers: ['likes', 'select_number', 'views', 'watch_reward', 'watched'],
  texts: ['pay_type', 'score'],
  singles: ['user'],
  /** The home in its first layout; the second has a call of its own. */
  index: get<{}, CourseHome>('default/index', { showLoading: true }),
  home: get<{}, CourseHome>('home/index', { showLoading: true }),
  /** 0: of all categories. */
  allCourseInCategory: get<
    PageQuery & { cate_id?: number; group_id?: number; keyword?: string },
    PageList<CourseCard>
  >('default/all-course-in-category'),

  detail: getRecord<{ course_id: number }, CourseDetail>('default/detail', {
    showLoading: true,
    singles: ['chapter_list'],
  }),
  chapters: get<{ course_id: number }, ChapterDirectory[]>('course/chapters'),
  play: get<{ course_id: number; chapter_id: number }, ChapterMedia>('default/play', { showLoading: true }),
  /** `duration`: whole seconds really watched since the last log. */
  addWatchLog: post<{ course_id: number; chapter_id: number; duration: number }, null>(
    'course/add-watch-log',
    { once: false },
  ),
  addDownloadLog: post<{ course_id: number; chapter_id: number }, null>('course/add-download-log', {
    once: false,
  }),
  thumbs: post<{ course_id: number }, null>('default/thumbs', { showLoading: true }),
  /** Told that the course was shared, the mall may open it. */
  courseRelay: get<{ course_id: number; relay_type: number }, { is_can_play?: number } | null>(
    'default/course-relay',
  ),

  comments: get<PageQuery & { course_id: number }, PageList<CourseComment> | null>('course/comments', {
    numbers: ['score'],
  }),
  addDiscuss: post<{ cid: number; content: string; score: number; is_anonymous: 0 | 1 }, null>(
    'default/add-discuss',
    { showLoading: true },
  ),

  toSubmitOrder: post<{ list: OrderLine[] }, CourseOrderPreview>('default/to-submit-order', {
    once: false,
    showLoading: true,
  }),
  doSubmitOrder: post<{ list: OrderLine[]; remark: string }, CourseOrder>('default/do-submit-order', {
    once: false,
    showLoading: true,
  }),
  orderSuccess: getRecord<{ orderno: string }, CourseOrderResult>('default/order-success'),
  boughtCourses: get<PageQuery, PageList<BoughtCourse>>('order/bought'),
  /** Takes a course that has lapsed out of the person's list. */
  removeBought: post<{ bought_id: number }, null>('order/remove-bought', { showLoading: true }),
  orderDetail: getRecord<{ bought_id: number }, CourseOrderDetail>('default/order-detail', {
    showLoading: true,
  }),

  activities: get<PageQuery, PageList<CourseActivity>>('activity/list'),
  activityIndex: getRecord<{ activity_id: number }, ActivityReply>('default/activity-index', {
    showLoading: true,
  }),
})

import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RegionReply } from '@/utils/api/records/region'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { levelRights, type LevelConfig } from './store'
import type {
  ActivityShareData,
  CommentDraft,
  CreatedRegistration,
  DatingActivity,
  DatingNotice,
  PostComment,
  PostDraft,
  PostRecord,
} from './community'
import type {
  FollowList,
  FollowRow,
  LevelRight,
  MemberCard,
  MemberDetail,
  MemberProfile,
  MembershipLevel,
  OptionKey,
  OptionMaps,
  PeopleListRow,
  PlanningInfo,
} from './members'

interface ById {
  id: number
}
interface ByMember {
  user_id: number
}

/** What the home's filters send; `page` and `sort` stand beside them. */
export interface MemberSearch {
  sex: '' | 1 | 2
  province_id: number | ''
  city_id: number | ''
  district_id: ''
  age_start: number
  age_end: number
  marriage: ''
  income: ''
}

/** What speed dating sends: the preferences, those without a wish as empty text. */
export interface PeopleSearch extends PageQuery {
  longitude: string
  latitude: string
  /** In cm. */
  height: string[]
  age: number[] | ''
  sex: string
  [preference: string]: unknown
}

export interface SentReport extends ByMember {
  /** The chosen reasons, joined by commas. */
  report_id: string
  reason: string
  photo: string[]
  /** The post that is reported. */
  cid?: number
}

/** A title and rules to read before one publishes something. */
type DynamicRules = Partial<Record<`dynamic_dialog_${'title' | 'rule' | 'type'}`, string>>
type CoupleRules = Partial<Record<`couple_dialog_${'title' | 'rule' | 'type'}`, string>>

const memberCalls = {
  getUserConfig: get<{}, OptionMaps>('user/get-user-config'),
  saveUserLatitude: post<{ longitude: string; latitude: string }, null>('user/save-user-latitude'),
  getPeopleList: post<PeopleSearch, PageList<PeopleListRow>>('user/get-people-list'),
  getPeopleDetail: getRecord<ByMember, MemberDetail>('user/get-people-detail', { showLoading: true }),
  getUserInfo: get<{}, MemberProfile>('user/get-user-info', {
    numbers: ['birthday', 'level_required_field_done'],
    texts: ['latitude', 'longitude'],
  }),
  userLike: post<ByMember, null>('fans/follow'),
  userUnLike: post<ByMember, null>('fans/un-follow'),
  /** Each call blocks the member, or no longer does. */
  userBlockUser: post<ByMember, null>('user/block-user'),
  userUpdateOnline: post<{}, null>('user/user-update-online'),
  getUserLevelConfig: get<{}, LevelConfig>('user/get-user-level-config', levelRights),
  userBlockAds: post<{ is_block_ads: 0 | 1 }, null>('user/user-block-ads'),
  sendReport: post<SentReport, null>('report/send-report'),
}

/** `getCoupleList` and `getUserCoupleList` list posts, in spite of their names. */
const postCalls = {
  getCoupleList: get<PageQuery, PageList<PostRecord> & DynamicRules>('dynamic/get-dynamic-list', {
    showLoading: true,
    texts: ['dynamic_dialog_type'],
  }),
  getUserCoupleList: get<PageQuery & ByMember, PageList<PostRecord>>('dynamic/get-user-dynamic-list'),
  getDynamicDetail: get<ById, PostRecord>('dynamic/get-dynamic-detail'),
  addDynamicData: post<PostDraft, null>('dynamic/add-dynamic-data'),
  /** Each call likes, or no longer does. */
  userLikeDynamic: post<ById, null>('dynamic/user-like-dynamic', { showLoading: true }),
  delUserDynamic: post<ById, null>('dynamic/del-user-dynamic', { showLoading: true }),
  submitComment: post<CommentDraft, null>('dynamic/submit-comment'),
  getDynamicComment: get<PageQuery & ById, PageList<PostComment>>('dynamic/get-dynamic-detail-comment'),
  delDynamicComment: post<ById, null>('dynamic/del-dynamic-detail-comment'),
}

const coupleWallCalls = {
  getWallList: get<PageQuery, PageList<PostRecord>>('couple/get-couple-list'),
  getUserWallList: get<PageQuery & ByMember, PageList<PostRecord> & CoupleRules>(
    'couple/get-user-couple-list',
    { texts: ['couple_dialog_type'] },
  ),
  getCoupleDetail: get<ById, PostRecord>('couple/get-couple-detail'),
  addWallData: post<PostDraft, null>('couple/add-couple-data'),
  /** Each call likes, or no longer does. */
  userWallLike: post<ById, null>('couple/user-like-couple', { showLoading: true }),
  delUserCouple: post<ById, null>('couple/del-user-couple', { showLoading: true }),
  submitWallComment: post<CommentDraft, null>('couple/submit-comment'),
  getCoupleComment: get<PageQuery & ById, PageList<PostComment>>('couple/get-couple-detail-comment'),
  delCoupleComment: post<ById, null>('couple/del-couple-detail-comment'),
}

interface ActivityQuery extends PageQuery {
  activity_status: number
}

const activityCalls = {
  getActivityList: get<ActivityQuery, PageList<DatingActivity>>('activity/index', {
    numbers: ['man', 'price', 'woman'],
  }),
  getUserActivityList: get<ActivityQuery, PageList<{ activity?: DatingActivity }>>('activity/my-activity', {
    numbers: ['man', 'price', 'woman'],
  }),
  getActivityDetail: get<ById, DatingActivity>('activity/detail', { numbers: ['man', 'price', 'woman'] }),
  activityPreview: post<ById, { price: number | string }>('activity/preview'),
  activityCreate: post<ById, CreatedRegistration>('activity/create'),
  activityShare: post<ById, ActivityShareData>('activity/share', { once: false }),
  /** `code`: the scene of a scanned poster; `pid` is who has shared it. */
  getContentByCode: post<{ code: string }, { id?: number; pid?: number | string }>(
    'activity/get-content-by-code',
  ),
}

export const brenquilApi = addonApi('brenquil/v1', {
  ...memberCalls,
  ...postCalls,
  ...coupleWallCalls,
  ...activityCalls,
})

/** What the mall has set for the whole community. */
export interface DatingSettings {
  banner_img?: { pic_path: string; pic_link?: string }[]
  /** Names of jobs, by key. */
  job?: Record<string, string>
  /** Reasons to report somebody, by key. */
  report?: Record<string, string>
  customer_questions?: (string | { question: string; answer?: string })[]
  /** The first is the code of a person to write to. */
  customer_img?: string[]
}

/** The calls that go without the add-on's token. */
export const datingApi = coreApi('brenquil/v1', {
  numbers: ['level_required_field_done', 'result'],
  texts: ['latitude', 'longitude'],
  settings: get<{}, DatingSettings>('default/get-config'),
  /** `type`: a page's address, or an action. */
  pageAccess: post<{ type: string }, { result: boolean | number }>('user/get-user-page-access'),
  members: post<MemberSearch & { page: number; sort: 'recommend' | 'newest' }, PageList<MemberCard>>(
    'user/member-list',
  ),

  unread: get<{}, { unread_count: number }>('system-message/index'),
  markRead: get<{}, null>('system-message/batch-read'),
  notices: get<{ page: number }, PageList<DatingNotice>>('system-message/list'),

  /**
   * `use_pending_audit_for_required_check`: what is under review counts as filled in. `is_cover_pending_audit`: it
   * stands in place of the approved values.
   */
  profile: get<{ use_pending_audit_for_required_check?: 1; is_cover_pending_audit?: 1 }, MemberProfile>(
    'user/get-user-info',
    { numbers: ['birthday', 'use_pending_audit_for_required_check'] },
  ),
  /** The whole record, or the photos alone. */
  saveProfile: post<MemberProfile, null>('user/save-user-info'),
  options: get<{}, OptionMaps>('user/get-user-config'),
  rights: get<{}, LevelRight[]>('user/get-user-level-right-list'),
  levels: get<{}, MembershipLevel[]>('level/get-level-list'),
  follows: get<{ type: FollowList; page: number }, PageList<FollowRow>>('fans/follow-list'),

  planning: get<
    {},
    {
      config: Record<'event_type' | 'scale' | 'is_need_service', Record<OptionKey, string>>
      user_info?: PlanningInfo
    }
  >('user/get-morvath-user-info'),
  savePlanning: post<PlanningInfo, null>('user/save-morvath-user-info'),
})

export const regionApi = coreApi('v1/user/user', {
  regions: get<{}, RegionReply>('address-info'),
})

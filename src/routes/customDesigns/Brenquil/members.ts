/** Who a member is to others, as posts, comments and lists show them. */
export interface MemberBrief {
  user_id?: number
  avatar_url?: string
  nickname?: string
  /** 1 a man, 2 a woman. */
  sex?: OptionKey
  level_name?: string
  /** The colour of the name. */
  level_font_color?: string
  /** The picture around the avatar. */
  level_img_frame?: string
}

/** A value of an option map: a number, which servers also write as text. */
export type OptionKey = number | string

/** What members tell of themselves, and ask of a partner. */
export interface ProfileFields {
  avatar_url?: string
  nickname?: string
  sex?: OptionKey
  marriage?: OptionKey
  mobile?: string
  /** "1995-06-18"; 0 when not set. */
  birthday?: string | number
  idcard?: string
  idcard_front?: string
  idcard_back?: string
  now_district?: OptionKey
  home_district?: OptionKey
  housing?: OptionKey
  housing_img?: string
  car?: OptionKey
  car_img?: string
  nation?: OptionKey
  child?: OptionKey
  object_child?: OptionKey
  height?: OptionKey
  weight?: OptionKey
  report_img?: string
  marriage_hope?: OptionKey
  qualification?: OptionKey
  qualification_img?: string
  true_name?: string
  img?: string[]
  place_type?: OptionKey
  job?: OptionKey
  income?: OptionKey
  employer?: string
  company_industry?: string
  work_proof?: string
  school?: string
  marriage_require?: OptionKey
  age_range?: OptionKey[]
  height_range?: OptionKey[]
  min_qualification?: OptionKey
  min_income?: OptionKey
  home_require?: string
  /** Ids of cities, whose names stand in `domicile_require_name`. */
  domicile_require?: OptionKey[]
  drinking?: OptionKey
  smoking?: OptionKey
  zodiac?: OptionKey
  /** 0 is an answer, too. */
  is_want_child?: OptionKey
  marriage_form?: OptionKey
  exercise_habit?: OptionKey
  live?: OptionKey
  routines?: OptionKey
  family?: OptionKey
  blood_type?: OptionKey
  pet?: OptionKey
  parent?: OptionKey
}

/** The member's own record. It is saved whole. */
export interface MemberProfile extends ProfileFields, Omit<MemberBrief, 'sex'> {
  level?: number
  age?: number
  domicile_require_name?: unknown[]
  now_province?: OptionKey
  now_city?: OptionKey
  home_province?: OptionKey
  home_city?: OptionKey
  now_province_name?: string
  now_city_name?: string
  now_district_name?: string
  home_province_name?: string
  home_city_name?: string
  longitude?: string
  latitude?: string
  fans_count?: number
  follow_count?: number
  mutual_count?: number
  /** 1: the member wants no adverts. */
  is_block_ads?: number
  /** 0: something that the level requires is missing. */
  level_required_field_done?: number
}

/** The text of each value, by profile field. */
export type OptionMaps = Record<string, Record<string, string> | undefined>

/** A card of the home's list. */
export interface MemberCard {
  id: number
  image?: string
  nickname?: string
  age?: number
  marriage_text?: string
  income_text?: string
  user?: Pick<MemberBrief, 'user_id' | 'level_name'>
}

/** Somebody whom speed dating recommends. */
export interface PeopleListRow extends MemberBrief {
  birthday_year?: number | string
  job?: OptionKey
  now_city_name?: string
  user_tab?: string[]
  sign?: string
}

/** What a member's page shows. */
export interface MemberDetail
  extends MemberBrief, Omit<ProfileFields, 'img' | 'sex' | 'avatar_url' | 'nickname'> {
  img?: { pic_path: string }[]
  age?: number
  now_province_name?: string
  now_city_name?: string
  now_district_name?: string
  home_province_name?: string
  home_city_name?: string
  domicile_require_name?: unknown[]
  user_tab?: string[]
  sign?: string
  /** 1: the one who reads follows them. */
  is_follow?: number
  /** 1: the one who reads has blocked them. */
  is_block?: number
}

/** The lists of who follows whom. */
export const FollowList = { fans: 1, followed: 2, mutual: 3 } as const
export type FollowList = (typeof FollowList)[keyof typeof FollowList]

export interface FollowRow {
  user?: MemberBrief & { last_login_time?: string | number }
  is_mutual?: number
  follow_time?: string | number
}

/** What a level allows. */
export interface LevelRight {
  title?: string
  icon?: string
  /** 0: not at the member's level, for the reason in `desc`. */
  is_active?: number
  desc?: string
  rule?: string
  description?: string
  pic_link?: { params?: { route?: string } }
}

export interface GiftPack {
  goods_ids: number | string
  name?: string
  price?: string
  cover_pic?: string
}

export interface MembershipLevel {
  level: number
  name?: string
  price?: string
  setting?: GiftPack[]
  right_list?: LevelRight[]
  /** The agreement. */
  service_rule?: string
  confirm_desc?: string
}

/** What a member says before a happy event is planned for them. */
export interface PlanningInfo {
  id?: number | string
  user_id?: number | string
  nickname?: string
  mobile?: string
  province_id?: number | string
  city_id?: number | string
  event_type?: OptionKey
  /** "2027-5-1" */
  event_time?: string
  event_scale?: OptionKey
  budget?: number | string
  /** 1: wanted. */
  is_need_service?: OptionKey
  status?: number | string
}

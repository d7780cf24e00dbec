import type { PageQuery } from '@/utils/api/records/page'
import type { Amount } from '@/utils/values/money'

/** Who may filter by department, and who may change video and covers only where the organisation allows it. */
export const CardUserRole = { manager: 1, member: 3 } as const

/** Industries, identities, resources: what the organisation offers has an id, and so has what a card has saved. */
export interface CardLabel {
  id?: number
  name: string
}

export interface CardDepartment {
  id: number
  name: string
  departmentPosition?: { id: number; name: string }[]
}

/** A business card; replies that list cards carry a part of it. */
export interface CardRecord {
  id?: number
  user_id?: number
  nickname?: string
  avatar_url?: string
  /** What a chat shows of a shared card. */
  share_pic?: string
  video?: string
  video_cover_pic?: string
  mobile?: string
  /** A second number, with the name that its owner gives it. */
  phone?: string
  phone_key_text?: string
  email?: string
  wechat?: string
  wechat_code?: string
  company?: string
  address?: string
  lat?: Amount
  lng?: Amount
  /** The introduction. */
  sign?: string
  images?: string[]
  tags?: string[]
  department_id?: number
  department_name?: string
  position_id?: number
  position_name?: string
  /** In rows of a list. */
  position?: { name?: string }
  /** 1: the owner may change department and position. */
  is_show_update_division?: number
  user_role?: number
  sex?: number
  marry_status?: number
  /** A key of the template's signs. */
  zodiac?: string | number
  /** "浙江省/杭州市" */
  active_city?: string
  education_id?: number
  industry?: CardLabel[]
  identity_tags?: CardLabel[]
  supply_resources?: CardLabel[]
  need_resources?: CardLabel[]
  logo?: string
  /** 0 or none: the classic layout; 1: the styled card. */
  style?: number
  is_show_alert?: number
  is_show_mall_nav?: number
  /** The organisation's own card, which those see who have none. */
  is_parent_card?: number
  created_at?: Amount
}

export const cardNumbers = [
  'id',
  'user_id',
  'department_id',
  'position_id',
  'is_show_update_division',
  'user_role',
  'sex',
  'marry_status',
  'education_id',
  'style',
  'is_show_alert',
  'is_show_mall_nav',
  'is_parent_card',
] as const

/** What the organisation offers and presets to who writes a card. */
export interface CardTemplate {
  industry?: CardLabel[]
  identity_tags?: CardLabel[]
  supply_resources?: CardLabel[]
  need_resources?: CardLabel[]
  education?: { tid: number; name: string }[]
  /** Keys to names. */
  zodiac?: Record<string, string>
  /** 1: a card needs the picture of a WeChat code. */
  collect_wechat?: number
  /** 1: personal data are asked for. */
  collect_info?: number
  /** 1: and have to be given. */
  is_required?: number
  company_show_label?: string
  department_show_label?: string
  sign?: string
  is_allow_edit_card_info?: number
  is_show_update_division?: number
  department?: CardDepartment[]
  /** The position, not the department, that a new card starts with. */
  default_department_id?: number
  images?: string[]
  company?: string
  address?: string
  lat?: Amount
  lng?: Amount
  video_url?: string
  video_cover_pic?: string
  share_pic?: string
}

export interface CardSaveRequest {
  /** Empty for a new card. */
  id: number | ''
  /** What an accepted command has brought, else empty. */
  card_token: string
  nickname: string
  mobile: string
  phone: string
  phone_key_text: string
  avatar_url: string
  share_pic: string
  video_cover_pic: string
  video: string
  email: string
  wechat: string
  wechat_code?: string
  company: string
  address: string
  lat?: Amount
  lng?: Amount
  sign: string
  department_id: number
  position_id: number
  tags: string[]
  images: string[]
  sex: number | ''
  marry_status: number | ''
  zodiac: string | number
  education_id: number | ''
  active_city: string
  /** Only those of a city that was picked since the editor opened. */
  province_id: number | ''
  city_id: number | ''
  industry: CardLabel[]
  identity_tags: CardLabel[]
  supply_resources: CardLabel[]
  need_resources: CardLabel[]
  delete_tag: never[]
}

/** The member's own card, if there is one, and what became of it. */
export interface CardCentreData {
  card?: CardRecord
  data?: { browse_num?: Amount; today_browse_num?: Amount; share_num?: Amount }
}

export interface CardGoods {
  goods_id: number
  cover_pic?: string
  goods_name?: string
  price?: Amount
}

/** How many like a card or one of its labels, and whether the visitor does. */
export interface CardStars {
  star_num?: number
  is_star?: number
  tag_stars?: { name: string; num: number; is_star: number }[]
}

/** A card as its visitors see it. */
export interface CardView extends CardStars {
  card: CardRecord
  goods_list?: CardGoods[]
  browse_num?: number
  /** 1: the visitor has a card. */
  is_exists?: number
  /** 1: the visitor may make one. */
  is_show_create_btn?: number
  /** What the organisation calls its command. */
  add_command_show_title?: string
}

/** Whoever looked at a card lately. */
export interface CardVisitorRow {
  user_id?: number
  nickname?: string
  avatar_url?: string
  mobile?: string
}

/** What a visitor did. */
export interface CardBehaviourRow extends CardVisitorRow {
  /** The day; it is the same for all that belongs to it. */
  date: string
  time?: string
  /** HTML */
  remark?: string
}

/** By days, the newest first. */
export interface CardBehaviourPage {
  list?: CardBehaviourRow[][]
  page: number
  page_count: number
}

/** The days that figures are asked for. */
export type CardPeriod = 'all' | 'today' | 'week' | 'month'

export interface CardVisitorDetail {
  user: CardVisitorRow
  /** How interested they are, up to 100. */
  score?: number
  browse_num?: number
  goods_num?: number
  star_num?: number
  log?: CardBehaviourRow[][]
}

/** Of a period, beside the card that they are about. */
export interface CardStatistics {
  card?: CardRecord
  browse_num?: Amount
  visitor_num?: Amount
  goods_num?: Amount
  star_num?: Amount
  clue_num?: Amount
}

/** A visitor whom the card's owner may win as a customer. */
export interface CardClue extends CardVisitorRow {
  time: Amount
}

export interface CardVisitorHeat extends CardVisitorRow {
  /** How interested they are, up to 100. */
  score?: number
  browse_num?: number
}

/** What a visitor has become. */
export const CustomerType = { visitor: 0, opportunity: 1, followed: 2, dealt: 3 } as const

export interface CardCustomer extends CardVisitorRow {
  customer_type?: number
}

export interface CardCustomerQuery extends PageQuery {
  /** All when it is left out. */
  customer_type?: number
  /** 1: whom the member has brought themselves; 2: whom those have brought. */
  relation?: number
  keyword?: string
}

export interface CardCustomerSummary {
  /** All of them. */
  deal_customer?: Amount
  follow_customer?: Amount
  deal_count?: Amount
  /** Fans, members of one's channel, their orders and what these cost. */
  count?: Amount
  team_count?: Amount
  order_num?: Amount
  order_money?: Amount
  direct_count?: Amount
  second_count?: Amount
}

export interface SalespersonRow {
  user?: { avatar_url?: string; nickname?: string }
  share_num?: Amount
  card?: { browse_num?: Amount }
}

export interface CardGoodsFigures {
  goods?: { cover_pic?: string; goods_name?: string }
  total_views?: Amount
  total_visitors?: Amount
}

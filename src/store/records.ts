import type { Tab } from '@/platform/pages'

/** The mall's configuration as its server sends it. Every field may be missing on an older server. */
export interface MallConfig {
  mall_name?: string
  copyright?: string
  /** Tags of goods lines, by marketing type. */
  marketing_type_map?: Record<string, string>
  is_show_huifu?: number
  /** The mall's accent colour. */
  theme_color?: string
  default_avatar?: string
  default_avatar2?: string
  /** The add-ons that the mall has installed, each an `AddonKey`: what belongs to others is hidden. */
  addons?: string[]
  app_share_url?: string
  pay_success_page?: string | { route: string }
  basic?: {
    logo?: string
    dollars_symbol?: string
    is_real_time_location?: number
    is_write_name?: number
  }
  store?: { dollars_symbol?: string }
  global_text?: { score_name?: string; balance_name?: string }
  user_setting?: {
    check_sms_code?: number
    check_agreement?: number
    preferred_login_type?: number
    invite_mobile_required?: number
    is_invite_register?: number
    is_show_report?: number
    is_show_logoff?: number
  }
  become_child_way?: number[]
  balance_pay_setting?: { pay_password_status?: number; is_setting_pay_password?: number }
  domain?: { h5_url?: string }
  share?: { share_title?: string; share_desc?: string; share_pic?: string }
  /** Switches of single add-ons, by add-on name. */
  addons_config?: Record<string, Record<string, unknown> | undefined>
  tabbar?: Tab[]
  /** How the category page is laid out, 1 to 4, and its switches. */
  cat_style?: number
  cat_config?: {
    cats_third_style?: { is_hidden_first_all_type?: number; is_hidden_second_all_type?: number }
  }
  service_name?: string
  is_hidden_special_info?: number
}

export interface UserInfo {
  user_id: number
  id?: number
  nickname?: string
  avatar_url?: string
  /** Empty while no mobile is bound. */
  mobile?: string
  level?: number
  level_name?: string
  /** False when the session is over. */
  is_login?: boolean
  /** What the caller asked for with `capital`: the balance, points and other assets; read with `capitalOf`. */
  capital?: { code: string; value: number | string }[]
  [asset: string]: unknown
}

export interface LocationInfo {
  latitude: number
  longitude: number
  address: string
  province: string
  city: string
  district: string
}

/** The form in which storage `comLocation` keeps the location; pages of many add-ons read it there. */
export interface StoredLocation {
  lat: number
  lng: number
  address?: string
  curAddress?: string
  province?: string
  city?: string
  district?: string
}

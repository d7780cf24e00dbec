import type { Amount } from '@/utils/values/money'

/** How far somebody's application for a shop of their own has come. */
export const ApplyStep = { none: 0, underReview: 1, approved: 2, refused: 3 } as const

/** What somebody applies with. */
export interface ShopApplication {
  /** 0: a new one. */
  id: number
  shop_owner: string
  shop_mobile: string
  /** The code that was sent to that mobile. */
  vcode: string
  /** The category, and its name. */
  c_id: number | ''
  storetype: string
  store_name: string
  address: string
  detail_address: string
  longitude: string
  latitude: string
  store_desc: string
  logo_img: string
  license_img: string
  store_background: string
}

/** One of the goods that admit whoever buys it. */
export interface EntryGoods {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

export interface RecruitSettings {
  /** HTML */
  recruit_content?: string
  /** `EntryMode` */
  mode?: number
  /** 1: the person meets the condition. */
  is_can_enter?: number
  good_list?: EntryGoods[]
  recruit_btn_text?: string
  /** 1: nobody applies without a business licence. */
  upload_license_image?: number
  /** HTML: what has to be agreed to. */
  dow_center_agreement?: string
}

/** What has to be done first: nothing, what the mall says, or one of some goods has to be bought. */
export const EntryMode = { free: 1, described: 3 } as const

/** How a mall takes in shops, and where the person stands. */
export interface Recruitment {
  /** `ApplyStep` */
  apply_step: number
  settings: RecruitSettings
  categorys?: { id: number; name: string }[]
}

/** What somebody has applied with, and why it was refused. */
export type Sent<Application> = Application & { check_remark?: string }

export interface StoreApplication extends ShopApplication {
  /** The share of each sale that the store grants, in per cent. */
  new_rate: string
  /** The mall's part in its profits. */
  store_service_ratio: number
}

export interface StoreRecruitment extends Recruitment {
  settings: RecruitSettings & {
    /** With `EntryMode.described`: the condition, and where it is met. */
    mode_3?: {
      text: string
      /** 1: the stores' home; 2: the page about the conditions. */
      url_type?: number
      other_condition_text?: string
      /** 1: the person has to agree first to whom they will belong. */
      is_agree?: number
      recommend_user?: { text: string }
    }
  }
  max_platform_ratio: number
  reduce_profit_config?: { is_enable: number }
  store?: Sent<StoreApplication>
  /** The back office of an approved store. */
  store_account?: { store_login_url: string; account: string }
}

export interface MerchantRecruitment extends Recruitment {
  mch?: Sent<ShopApplication>
  /** The back office of an approved merchant: a web page outside the app. */
  mch_account?: { mch_login_url: string; account: string }
}

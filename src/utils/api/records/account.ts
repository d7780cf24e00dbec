/** What tells the mall which phone somebody logs in on. */
export interface DeviceFields {
  device_type?: string
  device_mac?: string
}

export interface LoginReply {
  /** Absent while the account still has to bind a mobile. */
  access_token?: string
  /** Names the WeChat account to the mall. */
  openid?: string
}

export type LoginQuery = DeviceFields & { username: string; captcha?: string; password?: string }

export interface AppAuthLoginQuery extends DeviceFields {
  /** The WeChat account's record as JSON text. */
  userData: string
  platform: 'app'
}

export interface AuthLoginQuery {
  code: string
  mall_id: string
  device_type?: string
}

export interface BindQuery {
  mobile: string
  captcha: string
  invite_mobile: string
}

export interface Registration {
  mobile: string
  password: string
  confirm_password: string
  captcha: string
  invite_mobile: string
  nickname?: string
}

export interface NewPassword {
  mobile: number | string
  captcha: number | string
  password: string
  confirm_password: string
}

export interface PolicyTexts {
  user_agree: string
  privacy_agree: string
  /** What add-ons that aren't installed show in place of their own agreement. */
  content?: string
}

/** One delivery address of a person's book. */
export interface AddressRecord {
  id: number
  name: string
  mobile: string
  province: string
  province_id: number
  city: string
  city_id: number
  district: string
  district_id: number
  /** Empty where none was chosen. */
  town: string
  town_id: number
  community: string
  community_id: number
  /** The street address. */
  detail: string
  /** 1: the person's default address. */
  is_default: number
  latitude?: number
  longitude?: number
}

/** What a pasted text says of the receiver; what wasn't found is empty. */
export interface RecognizedAddress {
  name: string
  mobile: string
  province: string
  city: string
  district: string
  town: string
  detail: string
}

/** Another member, as a search by id or mobile finds them. */
export interface FoundMember {
  id: number
  nickname: string
  avatar_url?: string
  mobile?: string
}

/** The mall's signature for one address in the WeChat browser. */
export interface JssdkConfig {
  appId: string
  timestamp: number | string
  nonceStr: string
  signature: string
  jsApiList?: string[]
  debug?: boolean | number
}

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
  mobile: string
  captcha: string
  password: string
  confirm_password: string
}

export interface PolicyTexts {
  user_agree: string
  privacy_agree: string
  /** What add-ons that aren't installed show in place of their own agreement. */
  content?: string
}

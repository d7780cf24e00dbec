/*
 * Describes the calls for login, the person, addresses, uploads and posters as data: a path with
 * the types of its query and reply, under a group and a key. Nothing is sent from here; `mallApi`
 * spreads these groups into one table with those of other topics, and `defineEndpoints` makes
 * typed calls of them that go out through `sendToMall`. The spread doesn't merge groups, so a
 * group name used again in a later table would replace the whole group. `numbers` and `texts`
 * stand beside the calls in a group, so neither name is free for a call.
 */
import type { UserInfo } from '@/store/records'
import { get, getRecord, post } from '@/utils/server/contract'
import type { RechargeSettings } from './recharge'
import type { PayTypesReply } from './records/payment'
import type { PosterQuery, PosterReply, SceneReply } from './records/poster'
import type { RegionReply, TownRecord } from './records/region'
import type { PageList, PageQuery } from './records/page'
import type {
  AddressRecord,
  AppAuthLoginQuery,
  AuthLoginQuery,
  BindQuery,
  JssdkConfig,
  FoundMember,
  LoginQuery,
  LoginReply,
  NewPassword,
  PolicyTexts,
  Registration,
} from './records/account'

/**
 * What `user.smsCode` sends. Only the mobile is required by the type; the other fields may be left
 * out.
 */
export interface SmsCodeQuery {
  /**
   * Text keeps a leading zero that a number would lose: "0791" stays as it is, while the number is
   * 791.
   */
  mobile: string | number
  area_code?: string | number
  /** What the code is for: "register", "update_pass", "pay_pass" ... */
  sms_type?: string
}

/**
 * The call may also answer null, and the field itself may be missing, so a caller has to allow for
 * both before it passes the code's name on, as in `reply?.unique_code`.
 */
export interface SmsCodeReply {
  /** Names this code to the call that confirms it. */
  unique_code?: string
}

/** Login, the person and their addresses, files and posters. */
export const accountEndpoints = {
  default: {
    numbers: ['MIXED_TYPE', 'period'],
    texts: ['trade_type'],
    getImgBase64: post('v1/mall/get-img-base64'),
    login: post<LoginQuery, LoginReply>('v1/user/passport/login'),
    logout: get<{}, null>('v1/user/passport/logout'),
    payType: get<{ source: number | string; trade_no?: string }, PayTypesReply>('v1/payment/pay-type'),
    posterIndex: getRecord<PosterQuery, PosterReply>('v1/poster/index'),
    posterUpload: post<{ file: string }, { url: string }>('v1/poster/upload-poster', { once: false }),
    privacyPolicy: post<{}, PolicyTexts>('v1/mall/privacy-policy', { once: false }),
    register: post<Registration, null>('v1/user/passport/register'),
    /** As a form, with the picture or film in `file`. */
    upload: post<{ upload_type: 'images' | 'videos' }, { url: string; id: number }>('v1/mall/upload'),
  },
  user: {
    numbers: ['debug', 'give_cond', 'total'],
    texts: ['min_recharge_num'],
    address: get<PageQuery & { page_size?: number }, PageList<AddressRecord> & { total?: number }>(
      'v1/user/address/list',
    ),
    addressDetail: get<{ id: number }, AddressRecord>('v1/user/address/detail'),
    addressInfo: post<{}, RegionReply>('v1/user/user/address-info'),
    appAuthLogin: post<AppAuthLoginQuery, LoginReply>('v1/user/passport/app-auth-login'),
    authLogin: get<AuthLoginQuery, LoginReply>('v1/user/passport/auth-login', {
      texts: ['device_type', 'mall_id'],
    }),
    bind: post<BindQuery, LoginReply>('v1/user/passport/bind-mobile'),
    jssdkConfig: get<{ url: string }, { config: JssdkConfig }>('v1/mall/jssdk-config'),
    loginPwd: post<NewPassword, null>('v1/user/user/set-login-password', { once: true }),
    rechargeConfig: get<{}, RechargeSettings>('v1/user/balance/recharge-config'),
    searchUser: get<{ user_id: number | string; type: 0 | 1 }, FoundMember>('v1/user/user/search-user'),
    smsCode: post<SmsCodeQuery, SmsCodeReply | null>('v1/mall/sms-code'),
    townList: get<{ district_id: number }, { list: TownRecord[] }>('v1/user/user/town-list'),
    transactionPwd: post<NewPassword, null>('v1/user/user/set-transaction-password', { once: true }),
    updateInfo: post<UserInfo, null>('v1/user/user/update-info'),
  },
  poster: {
    posterCodeDetail: post<{ scene: string }, SceneReply>('v1/poster/code-detail', {
      header: { contentType: 'application/x-www-form-urlencoded' },
    }),
  },
}

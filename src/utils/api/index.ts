import { defineEndpoints, get } from '@/utils/server/contract'
import { sendToMall } from '@/utils/server/request'
import type { MallConfig, UserInfo } from '@/store/records'
import { accountEndpoints } from './account'
import { assetsEndpoints } from './assets'
import { decorationEndpoints } from './decoration'
import { tradeEndpoints } from './trade'

/** The mall's core endpoints by group and key, each a typed call. */
export const mallApi = defineEndpoints(
  '',
  { ...accountEndpoints, ...decorationEndpoints, ...tradeEndpoints, ...assetsEndpoints },
  sendToMall,
)

const configNumbers = [
  'cat_style',
  'check_agreement',
  'check_sms_code',
  'invite_mobile_required',
  'is_hidden_first_all_type',
  'is_hidden_second_all_type',
  'is_hidden_special_info',
  'is_invite_register',
  'is_real_time_location',
  'is_setting_pay_password',
  'is_show_huifu',
  'is_show_logoff',
  'is_show_report',
  'is_write_name',
  'pay_password_status',
  'preferred_login_type',
] as const

/** What the frame itself asks the mall. */
export const frameApi = defineEndpoints(
  'v1',
  {
    config: get<{}, MallConfig>('mall/config', { numbers: configNumbers }),
    userInfo: get<Record<string, unknown>, UserInfo>('user/user/get-user', { numbers: ['user_id', 'level'] }),
  },
  sendToMall,
)

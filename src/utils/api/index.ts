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

/** What the frame itself asks the mall. */
export const frameApi = defineEndpoints(
  'v1',
  {
    numbers: ['become_child_way', 'check_agreement', 'check_sms_code', 'invite_mobile_required'],
    config: get<{}, MallConfig>('mall/config'),
    userInfo: get<Record<string, unknown>, UserInfo>('user/user/get-user'),
  },
  sendToMall,
)

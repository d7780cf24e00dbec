import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const valetOrderApi = coreApi('valet-order/v1/default', {
  numbers: ['sms_code'],
  /** `sms_code` 1: the member confirms the order by a code. */
  setting: get<{}, { sms_code: number }>('setting'),
})

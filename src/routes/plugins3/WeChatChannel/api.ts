import type { WeChatPayment } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const weChatChannelApi = coreApi('we-chat-channel/v1/default', {
  payment_parameter: get<{}, WeChatPayment & { user_id: number | string }>('payment-parameter'),
})

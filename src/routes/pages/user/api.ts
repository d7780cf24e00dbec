import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** How many orders wait in each state, by order status; `refund` counts the after-sales cases. */
export type OrderCounts = Record<string, number | string>

export const userCentreApi = coreApi('', {
  withdrawReminder: get<{ withdraw_source: 2 }, { is_wechat_withdraw: boolean }>(
    'v1/user/user/wechat-withdraw-remind',
    { numbers: ['withdraw_source'] },
  ),
  orderCounts: get<{}, OrderCounts>('v1/order/order/order-statistics'),
  serviceOrderCounts: get<{}, OrderCounts>('reservation-service/v1/order/statistics'),
})

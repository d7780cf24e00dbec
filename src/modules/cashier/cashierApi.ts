import { mallApi } from '@/utils/api'
import { coreApi } from '@/utils/server/addonApi'
import type { PayTypesReply } from '@/utils/api/records/payment'
import { get } from '@/utils/server/contract'

const { payTypes: scoreGamePayTypes } = coreApi('score-game/v1/shop-order', {
  numbers: ['MIXED_TYPE', 'period'],
  texts: ['trade_type'],
  payTypes: get<{ source: number; pay_money: string | number }, PayTypesReply>('get-pay-type', {
    numbers: ['source'],
  }),
})

export const cashierApi = {
  payTypes: mallApi.default.payType,
  scoreGamePayTypes,
  /** A fresh trade for orders that aren't paid yet. */
  trade: mallApi.order.toPay,
  pay: mallApi.order.payment,
  applyForCard: mallApi.tlbank.payapplyagree,
}

import { defineEndpoints, get, post } from '@/utils/server/contract'
import { sendToMall } from '@/utils/server/request'
import type { CreatedOrder } from './records/checkout'
import type { RefundRequest, RefundTerms } from './records/refund'
import { campaignEndpoints } from './campaigns'
import { programmeEndpoints } from './programmes'
import { shopEndpoints } from './shops'

/** Calls of add-ons by group and key, each a typed call. */
export const addonCalls = defineEndpoints(
  '',
  {
    ...shopEndpoints,
    ...campaignEndpoints,
    ...programmeEndpoints,
    krJuhe: {
      create: post<Record<string, unknown>, CreatedOrder>('kr-juhe/v1/default/create'),
      doRefundSubmit: post<RefundRequest, { id: number }>('kr-juhe/v1/default/do-refund-submit'),
      toRefundSubmit: get<{ order_detail_id: number }, RefundTerms>('kr-juhe/v1/default/to-refund-submit'),
    },
    jsTanErp: {
      create: post<Record<string, unknown>, CreatedOrder>('js-tan-erp/v1/default/create'),
    },
    juheShop: {
      create: post<Record<string, unknown>, CreatedOrder>('juhe-shop/v1/default/create'),
    },
    StarChain: {
      create: post<Record<string, unknown>, CreatedOrder>('star-chain/v1/default/create'),
    },
  },
  sendToMall,
)

import { defineEndpoints, post } from '@/utils/server/contract'
import { sendToMall } from '@/utils/server/request'
import type { CreatedOrder } from './records/checkout'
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

/*
 * Gathers the calls of the fission goods: their detail, and the order calls under the same add-on
 * name.
 */
import { orderCalls } from '@/modules/orderKinds/checkoutRules'
import type { FissionConfig } from '@/utils/api/records/decoration'
import type { GoodsRecord } from '@/utils/api/records/goods'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface FissionGoodsRecord extends GoodsRecord {
  /** How often the person may still take part. */
  activity_num: number
  /**
   * May be missing, so readers need a fallback for rule, title and picture.
   */
  config?: FissionConfig
}

export const superFissionApi = {
  ...coreApi('super-fission/v1/goods', {
    detail: get<{ goods_id: number }, FissionGoodsRecord>('detail'),
  }),
  order: orderCalls('super-fission'),
}

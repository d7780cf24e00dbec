import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const orderLimitApi = coreApi('operation-center/v1/default', {
  /** `is_limit` 1: the shopper has to choose an operation centre before ordering. */
  orderLimit: get<{}, { is_limit: number; msg?: string } | null>('order-limit'),
})

export const signingApi = coreApi('electronic-sign/v1/sign', {
  signLink: post<
    { id: number; signer_name: string; signer_phone: string; goods_ids: number[] },
    { signUrl: string }
  >('get-sign-url'),
})

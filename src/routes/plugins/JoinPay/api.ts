import { quickPayCalls } from '@/modules/cards/quickPay'
import type { FaceDemand, SignedCard, SigningRequest } from '@/utils/api/records/bankCards'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export const joinPayCardApi = coreApi('join-pay/v1/default', quickPayCalls)
/** The UnionPay add-on's cards are signed and pay on the same pages. */
export const unionPayCardApi = coreApi('v1/user/tl-bank', quickPayCalls)

export const joinPaySigningApi = coreApi('join-pay/v1/default', {
  addCardAndSign: post<SigningRequest, SignedCard | FaceDemand>('add-card-and-sign'),
  toSign: post<SigningRequest, SignedCard | FaceDemand>('to-sign'),
})

export const unionPaySigningApi = coreApi('v1/user/tl-bank', {
  bindCard: post<SigningRequest, SignedCard>('bind-card'),
})

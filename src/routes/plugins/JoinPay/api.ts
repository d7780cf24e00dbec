import { quickPayCalls } from '@/modules/cards/quickPay'
import { coreApi } from '@/utils/server/addonApi'

export const joinPayCardApi = coreApi('join-pay/v1/default', quickPayCalls)
/** The UnionPay add-on's cards are signed and pay on the same pages. */
export const unionPayCardApi = coreApi('v1/user/tl-bank', quickPayCalls)

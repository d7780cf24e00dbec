import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** Whose withdrawals are meant. */
export const WithdrawSource = { commission: 1, balance: 2 } as const

export const receiptApi = coreApi('v1/user/user', {
  /** Whether a payment through WeChat waits to be accepted. */
  reminder: get<{ withdraw_source: number }, { is_wechat_withdraw: boolean }>('wechat-withdraw-remind', {
    numbers: ['withdraw_source'],
  }),
})

import type { PayoutRequest } from '@/utils/api/records/assets'
import { defineEndpoints, get, post, type Sender } from '@/utils/server/contract'
import { defineWithdrawal } from './defineWithdrawal'

// Read by the type check alone: each of these mistakes has to stop a definition from compiling.

declare const send: Sender
const api = defineEndpoints(
  '',
  {
    setting: get<{}, { amount: string; rate: number }>('setting'),
    withdraw: post<PayoutRequest, { id: number }>('withdraw'),
  },
  send,
)
const calls = { load: api.setting, send: api.withdraw.reply }
const terms = () => ({ holding: 5, ways: [{ type: 'balance', name: '余额' }] })

defineWithdrawal({
  ...calls,
  terms: ({ amount, rate }) => ({ ...terms(), holding: amount, ratio: rate }),
  next: ({ id }) => `/plugins/pages/assets/withdraw/detail?id=${id}`,
})

// @ts-expect-error: the setting has no such field
defineWithdrawal({ ...calls, terms: ({ amout }) => ({ ...terms(), holding: amout }) })
// @ts-expect-error: nor has the reply to what was sent
defineWithdrawal({ ...calls, terms, next: ({ no }) => `/a?no=${no}` })
// @ts-expect-error: nobody is told that
defineWithdrawal({ ...calls, terms, words: () => ({ button: '提现' }) })
const fields = [{ name: 'iban', kind: 'text' }] as const
// @ts-expect-error: the mall takes no such field
defineWithdrawal({ ...calls, terms: () => ({ holding: 5, ways: [{ type: 'a', name: 'A', fields }] }) })

import type { NewBankCard } from '@/utils/api/records/bankCards'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const bankApi = coreApi('v1/user/bank', {
  bindCard: post<NewBankCard, { id: number } | null>('bind-card'),
  hasIdcard: get<{}, { has_bank_idcard: boolean | number }>('has-idcard'),
})

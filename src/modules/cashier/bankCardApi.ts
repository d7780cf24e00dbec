import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** A bank card that the person has bound. */
export interface BankCardRecord {
  id: number
  bank_name: string
  bank_card_no: string
  card_type_name: string
  payer_name: string
  icon?: string
}

export const bankCardApi = coreApi('v1/user/bank', {
  /** The cards that a kind of payment can use. */
  list: get<{ type?: 'bank' | 'huifu' }, { list: BankCardRecord[] }>('card-list'),
})

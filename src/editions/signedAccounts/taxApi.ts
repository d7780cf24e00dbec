import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** An account at the outside platform by which people are paid out. */
export interface TaxSignRecord {
  id: number
  name: string
  mobile: string
  id_card: string | number
  /** Missing where the person is paid out to Alipay. */
  bank_card: string | number | null
  /** Above 0 for the one that withdrawals go to. */
  default: number
}

export interface TaxSignList {
  list: TaxSignRecord[]
  /** What the mall has to say of signing. */
  show_data?: { pic_url?: string; text?: string }
}

/** Who signs, with the addresses of the uploaded pictures. */
export interface TaxSigning {
  name: string
  mobile: string
  bank_card: string
  id_card: string
  id_card_front_path: string
  id_card_back_path: string
  face_auth_path: string
  /** Where the platform leads back to. */
  redirect_url: string
}

const calls = {
  numbers: ['default'],
  authList: get<{}, TaxSignList>('auth-list'),
  createAccount: post<TaxSigning, { h5_url?: string } | null>('create-account'),
  setDefault: get<{ id: number }, null>('set-default'),
}

/** Signs an Alipay account for payouts. */
export const avoidTaxApi = coreApi('avoid-tax/v1/default', calls)
/** Signs a bank card. */
export const bankTaxApi = coreApi('bank-tax/v1/default', calls)

import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RegionBranch } from '@/utils/api/records/region'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** How long a certificate holds: for good, or until its end date. */
export const Validity = { forGood: '1', limited: '0' } as const

/** Days are written as "20270105"; the end date of what holds for good is 0. */
export type CertificatePeriod<Name extends string> = Record<
  `${Name}_validity_type` | `${Name}_begin_date` | `${Name}_end_date`,
  string | number
>

/** A bank card signed to an account. */
export interface HuifuBankSigning {
  id: number
  card_no: string
}

export interface KnownAccount {
  /** Missing until the account exists. */
  id?: number
  /** The account's id at the provider. */
  huifu_id?: string
  bankSigning?: HuifuBankSigning[]
}

export interface HuifuPerson extends CertificatePeriod<'cert'> {
  name: string
  mobile_no: string
  cert_no: string
}

export interface HuifuRegion {
  reg_prov_id: number | string
  reg_prov_name: string
  reg_area_id: number | string
  reg_area_name: string
  reg_district_id: number | string
  reg_district_name: string
}

export interface HuifuCompany
  extends HuifuRegion, CertificatePeriod<'license'>, CertificatePeriod<'legal_cert'> {
  contact_name: string
  contact_mobile: string
  reg_name: string
  license_code: string
  reg_detail: string
  legal_name: string
  legal_cert_no: string
}

export type HuifuPersonalAccount = KnownAccount & HuifuPerson
export type HuifuEnterpriseAccount = KnownAccount & HuifuCompany

export interface HuifuAccountInfo {
  /** The kinds of account that the mall allows, "0" for people and "1" for companies; all when missing. */
  sel_sign_type?: (string | number)[]
  personal?: Partial<HuifuPersonalAccount> | null
  enterprises?: Partial<HuifuEnterpriseAccount> | null
}

export interface HuifuQueriedAccount {
  indv_base_info?: Partial<HuifuPerson> | null
  ent_base_info?: Partial<HuifuCompany> | null
}

export interface HuifuWithdrawData {
  withdrawal_text: string
  withdrawal_pic_list: string[]
  /** How many pictures may come with a withdrawal. */
  picture_num: number
}

export interface HuifuBank {
  bank_code: string
  bank_name: string
}

/** The certificate of the person in whose name a card is signed. */
export interface HuifuHolder extends CertificatePeriod<'cert'> {
  cert_no: string
}

export interface HuifuCard extends Partial<HuifuBank> {
  /** 1: a person's account; 2: a company's. */
  type: number
  card_no: string
  prov_id: number | string
  area_id: number | string
  /** Of a company's card alone. */
  account_type?: string
  card_name?: string
}

/** What identifies a person or company can't be changed. */
type ChangedPerson = Omit<HuifuPerson, 'name' | 'cert_no'>
type ChangedCompany = Omit<
  HuifuCompany,
  | 'reg_name'
  | 'license_code'
  | 'legal_name'
  | 'legal_cert_no'
  | 'reg_prov_name'
  | 'reg_area_name'
  | 'reg_district_name'
>

export const huifuSigningApi = addonApi('huifu-pay/v1', {
  getAccountInfo: get<{}, HuifuAccountInfo>('signing/default/account-info'),
  personalAccount: post<HuifuPersonalAccount, null>('signing/personal-account/open'),
  enterprisesAccount: post<HuifuEnterpriseAccount, null>('signing/enterprises-account/open'),
  getAccountIdInfo: get<{ huifu_id: string }, HuifuQueriedAccount>('signing/default/query-account'),
  getRegionList: get<{}, RegionBranch[]>('signing/region/list'),
  addBankInfo: post<HuifuCard, null>('signing/bank-signing/business-open'),
  deleteBankInfo: post<{ id: number }, null>('signing/bank-signing/del'),
  getSearchBankList: get<PageQuery & { bank_name: string }, PageList<HuifuBank>>('signing/bank/list'),
  editPersonalAccount: post<Partial<ChangedPerson>, null>('signing/personal-account/edit'),
  editEnterprisesAccount: post<Partial<ChangedCompany>, null>('signing/enterprises-account/edit'),
  getWithdrawData: getRecord<{}, HuifuWithdrawData>('default/withdraw-data'),
  getPersonalCertInfo: get<{}, HuifuHolder>('signing/personal-account/get-cert-info'),
  getEnterprisesCertInfo: get<{}, HuifuHolder>('signing/enterprises-account/get-cert-info'),
})

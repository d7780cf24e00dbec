import { get, post } from '@/utils/server/contract'
import { wageEarner } from '@/utils/session/backOffices'

export const SignStatus = { rejected: -1, contractSent: 1, passed: 2 } as const

export interface Application {
  name: string
  mobile: string
  code: string
  company_name: string
  company_credit_code: string
  corporation: string
  corporation_phone: string
  business_license: string
}

/** What was sent last, and what became of it. */
export interface Standing extends Partial<Application> {
  sign_status?: number
  /** 1: it is a company that signs. */
  is_open_company?: number
  sign_name?: string
  /** Why it was rejected. */
  reason?: string
  bg_img?: string
  agreement_id?: number
}

export const solmarekApi = wageEarner.api('solmarek/v1/default', {
  application: get<{}, Standing>('apply'),
  /** Refused with code 1 and `is_open_company`, the company's fields are missing. */
  apply: post<Standing, { is_open_company?: boolean } | null>('apply'),
})

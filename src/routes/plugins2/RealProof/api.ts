import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const ProofKind = { person: 1, company: 2 } as const
export const ProofStatus = { none: 0, proven: 1, underReview: 2, rejected: 3 } as const

export interface PersonProof {
  name: string
  id_card: string
  /** Both sides of the ID card. */
  front_pic: string
  back_pic: string
}

export interface CompanyProof {
  company_name: string
  credit_code: string
  legal_name: string
  legal_id_card: string
  license_pic: string
}

/** What somebody has sent last to prove who they are. */
export interface Proof extends Partial<PersonProof & CompanyProof> {
  status: number
  auth_type: number
  reason?: string
}

export const realProofApi = coreApi('real-auth/v1/user', {
  proof: get<{}, Proof>('auth-detail'),
  provePerson: post<PersonProof, null>('auth'),
  proveCompany: post<CompanyProof, null>('enterprise-auth'),
})

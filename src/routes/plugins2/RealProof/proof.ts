import { noReviewResult } from '@/modules/result/reviewResult'
import type { Result } from '@/modules/result/types'
import { ProofKind, ProofStatus, type Proof } from './api'

export const pages = {
  person: '/plugins2/RealProof/index',
  company: '/plugins2/RealProof/enterprise_authentication',
  result: '/plugins2/RealProof/authentication_details',
}

/** The first and last digits of an ID number. */
const masked = (id = '') => id.replace(/^(.{4}).+(.{4})$/, '$1**********$2')

/** What became of a proof; nothing while none was sent. */
export function resultOf(proof: Partial<Proof>): Result | undefined {
  const isCompany = proof.auth_type === ProofKind.company
  switch (proof.status) {
    case ProofStatus.proven:
      return {
        look: 'done',
        title: '已认证',
        lines: isCompany
          ? { 企业名称: proof.company_name, 统一社会信用代码: proof.credit_code, 法人姓名: proof.legal_name }
          : { 真实姓名: proof.name, 身份证号: masked(proof.id_card) },
        buttons: [{ name: '返回' }],
      }
    case ProofStatus.underReview:
      return { look: 'waiting', title: '审核中', text: '请耐心等待审核结果', buttons: [{ name: '返回' }] }
    case ProofStatus.rejected:
      return {
        look: 'failed',
        title: '认证未通过',
        text: proof.reason,
        buttons: [{ name: '重新认证', leads: `${isCompany ? pages.company : pages.person}?again=1` }],
      }
    default:
      return proof.status ? noReviewResult : undefined
  }
}

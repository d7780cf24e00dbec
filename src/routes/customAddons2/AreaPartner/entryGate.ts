import { formatAddress } from '@/platform/pages'
import { AuditStatus, type PartnerStatus } from './api'

export const folder = '/customAddons2/AreaPartner'

/** Where a member belongs who opens the add-on; who may apply stays. */
export function pageFor(status: PartnerStatus, appliesAgain: boolean) {
  const { is_jump_goods, is_audit, audit_status, desc } = status
  if (is_jump_goods === 1) return `${folder}/goodsList`
  if (is_audit !== 1) return undefined
  if (audit_status === AuditStatus.approved) return `${folder}/performanceReview`
  if (appliesAgain) return undefined
  return formatAddress({ route: `${folder}/applyPending`, query: { audit_status, desc } })
}

import type { ShareholderApplication } from '@/routes/plugins3/ShareholderRecruit/api'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { slice, type Visit } from '../../engine'
import { Applications } from './applications'
import { hasTeam } from './teamOrders'

/** Who wants to become a shareholder. */
export const shareholderApplications = slice(
  (mall) => new Applications<ShareholderApplication>(() => true, mall),
)

/** Who has a team holds a share from the start. */
export function shareStanding(visit: Visit) {
  if (hasTeam(visit)) return { step: ApplyStep.approved }
  return visit.of(shareholderApplications).of(visit.user.user_id)
}

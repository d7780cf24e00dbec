import { ApplyStep } from '@/utils/api/records/recruitment'
import { slice, type Visit } from '../../engine'
import { Applications } from './applications'
import { memberLevels } from './people'

/** Who wants to earn by what friends buy. */
export const distributorApplications = slice((mall) => new Applications<{ id: number }>(() => true, mall))

/** Members of the highest level earn from the start, others once the mall has taken them in. */
export const isDistributor = ({ mall, user }: Visit) =>
  memberLevels[user.level].earns > 0 ||
  mall.of(distributorApplications).of(user.user_id).step === ApplyStep.approved

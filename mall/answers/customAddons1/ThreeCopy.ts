/*
 * Answers the calls of a team bonus programme in which customers count once they have ordered. The
 * shared team bonus and entrance answers are registered first; the centre and the agent list are
 * then answered here on top of them. Both draw on the same filter of buying customers.
 */
import { threeCopyApi } from '@/routes/customAddons1/ThreeCopy/api'
import { answer, type Visit } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { memberLevels } from '../../stock/people/people'
import { answerEntrance, answerTeamBonus, clientRecord } from '../teamBonus'

for (const page of ['index', 'bonusDetail', 'myClient', 'agentList']) {
  sample(`/customAddons1/ThreeCopy/${page}`, {}, { as: 'promoter' })
}
sample('/customAddons1/ThreeCopy/goods/list', {}, { as: 'newcomer' })

const { centreOf } = answerTeamBonus(threeCopyApi, { rate: 6, key: 'ThreeCopy' })
answerEntrance(threeCopyApi)

const target = 3
/** Who has bought their way into the programme. */
const membersOf = (visit: Visit, tier: 1 | 2) =>
  customersOf(visit, tier).filter(({ orders }) => orders.length)

answer(threeCopyApi.centre, (_, visit) => {
  // Only first-tier buyers count towards the target; at 3 or more is_thaw turns to 1, at 2 it is
  // 0.
  const brought = membersOf(visit, 1).length
  return {
    ...centreOf(visit),
    copy_num: brought,
    target_num: target,
    is_thaw: Number(brought >= target),
    is_show_target: 1,
  }
})

answer(threeCopyApi.agents, ({ level, ...page }, visit) =>
  paged(
    membersOf(visit, level === 1 ? 1 : 2)
      .filter(({ level_name }) => level_name !== memberLevels[1].name)
      .map(clientRecord),
    page,
  ),
)

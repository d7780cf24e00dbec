import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import type { Action } from '@/modules/records/types'
import { membersOnly } from '@/modules/distribution/membership'
import type { TeamBonusApi, TeamCentre } from './calls'
import { teamBonusRow } from './records'

interface Programme {
  title: string
  api: Pick<TeamBonusApi, 'centre' | 'bonuses'>
  /** Ways to the programme's other pages. */
  ways(member: Partial<TeamCentre>): Action[]
}

/** The centre of a programme that pays a member for the orders of their team. */
export function defineTeamCentre({ title, api, ways }: Programme) {
  return defineIncomeCentre({
    title,
    info: api.centre,
    infoFirst: true,
    gate: membersOnly,
    ways,
    tiles: ({ total_bonus, settled_bonus, unsettled_bonus }) => [
      incomeTile('累计分红', total_bonus),
      incomeTile('已结算', settled_bonus, 0),
      incomeTile('未结算', unsettled_bonus, 1),
    ],
    tabs: [{ query: { status: 1 } }, { query: { status: 0 } }],
    list: api.bonuses,
    limit: 10,
    row: teamBonusRow,
  })
}

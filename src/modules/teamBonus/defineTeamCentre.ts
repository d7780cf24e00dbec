import { defineIncomeCentre, incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { prizeRow } from '@/modules/ledger/prizeRow'
import { filled, withUnit } from '@/modules/ledger/recordParts'
import type { Action } from '@/modules/ledger/types'
import { membersOnly } from '@/modules/distribution/membership'
import { handleTime } from '@/utils/values/dates'
import type { TeamBonusApi, TeamCentre } from './calls'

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
    row: ({ buyuser, ...bonus }) => ({
      ...prizeRow.client({ buyuser }, bonus, 'index'),
      lines: filled({
        商品名称: { text: bonus.goods_name, isBrief: true },
        订单金额: withUnit(bonus.money),
        分红金额: { text: withUnit(bonus.bonus_money), tone: 'good' },
        订单编号: bonus.order_no,
        下单时间: handleTime(bonus.created_at),
      }),
    }),
  })
}

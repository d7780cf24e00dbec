import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf, withUnit } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { agentApi } from './api'
import { headOf } from './headOf'

/** The service providers below one, by layer. */
export default withQuery({ userData: '' }, ({ userData }) =>
  defineLedger({
    title: '服务商',
    head: headOf(userData),
    tabs: [
      { name: '全部服务商', query: { deep: 'all' } },
      { name: '一层服务商', query: { deep: '1' } },
      { name: '二层服务商', query: { deep: '2' } },
    ],
    filters: [
      {
        kind: 'range',
        placeholder: '选择起始时间 - 选择结束时间',
        query: ({ startDate, endDate }) => ({ date: startDate && `${startDate},${endDate}` }),
      },
    ],
    list: agentApi.getAgentList,
    query: { date: '' },
    row: ({ rank, user, ...member }) => ({
      title: `贡献服务商 ${withUnit(rank, '层') ?? ''}`,
      person: personOf(user),
      figures: [
        { title: '累计层次激励', value: member.total_pipe_award ?? 0 },
        { title: '个人归属业绩', value: member.total_self_pipe ?? 0 },
        { title: '统计归属业绩', value: member.total_team_pipe ?? 0 },
        { title: '升级业绩', value: member.total_referral_upgrade ?? 0 },
        { title: '统计升级业绩', value: member.total_team_upgrade ?? 0 },
      ],
    }),
  }),
)

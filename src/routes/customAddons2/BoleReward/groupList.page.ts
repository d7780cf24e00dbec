import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { boleRewardApi, TeamType } from './api'

/** The team of the member who is named in the address, not of who looks at it. */
export default withQuery({ userId: 0 }, ({ userId }) =>
  defineLedger({
    title: '团队成员',
    info: () => boleRewardApi.getTeamData({ user_id: userId }),
    whenOff: 'notice',
    tabs: ({ user_direct_total, user_indirect_total }) => [
      { name: `直推用户(${user_direct_total || 0})`, query: { type: TeamType.direct } },
      { name: `间推用户(${user_indirect_total || 0})`, query: { type: TeamType.indirect } },
    ],
    filters: [{ kind: 'search', placeholder: '请输入用户ID/昵称/手机号', query: (keyword) => ({ keyword }) }],
    list: boleRewardApi.getTeamAchievement,
    query: { user_id: userId },
    limit: 10,
    row: ({ mobile, achievement, ...member }) => ({
      icon: 'calendar-o',
      title: '贡献业绩',
      amount: { text: `+${achievement || 0}`, tone: 'good' },
      person: personOf(member, `手机号：${mobile || '--'}`),
    }),
  }),
)

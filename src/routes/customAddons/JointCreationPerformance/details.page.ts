import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { Generation, jointPerformanceApi } from './api'

export default withQuery({ type: 0, id: '', cid: '' }, ({ type, id, cid }) =>
  defineLedger({
    title: type === Generation.indirect ? '间接业绩' : '二代业绩',
    head: (_, { status_text = '', total_achievement = 0 }) => ({
      main: { title: `${status_text}总业绩`, value: total_achievement },
    }),
    list: jointPerformanceApi.members,
    query: { id, type, cid, size: 10 },
    // The mall tells the first ten only.
    unpaged: true,
    emptyText: '暂无数据',
    row: ({ user, achievement = '', ...member }) => ({
      person: personOf(
        { nickname: user?.nickname, avatar_url: member.avatar_url, user_id: member.user_id },
        `会员等级: ${user?.level_text ?? ''}`,
      ),
      amount: { text: `业绩:${achievement}` },
    }),
  }),
)

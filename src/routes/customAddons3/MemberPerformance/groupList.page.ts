import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { memberPerformanceApi } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineLedger({
    title: '业绩贡献',
    list: memberPerformanceApi.getChildAwardLog,
    query: { grant_id: id, keyword: '' },
    limit: 10,
    filters: [{ kind: 'search', placeholder: '请输入用户ID/昵称/手机号', query: (keyword) => ({ keyword }) }],
    caption: (_, { row_count }) => `直推用户 ${row_count || 0}`,
    row: ({ user, avatar_url, is_detach, achievement_sum }) => ({
      person: user && {
        ...personOf(user, `会员等级：${user.level_name || '--'}`, user.mobile || '--'),
        avatar_url,
      },
      lines: { [is_detach === 1 ? '贡献奖励' : '贡献业绩']: achievement_sum || 0 },
    }),
  }),
)

/*
 * Lists the people behind one reward, which the address names by `award_id`, and lets them be
 * searched. The caption is made from the reply of the list itself.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { performanceCycleRewardApi } from './api'

export default withQuery({ award_id: 0 }, ({ award_id }) =>
  defineLedger({
    title: '渠道人员',
    filters: [{ kind: 'search', placeholder: '请输入用户ID/昵称', query: (keyword) => ({ keyword }) }],
    caption: (_, { topData = [] }) =>
      topData.map(({ name, value }) => `${name || '--'}(${value ?? ''})`).join('　'),
    list: performanceCycleRewardApi.getUserList,
    query: { award_id },
    limit: 10,
    row: ({ is_out, user, level_name, perform }) => ({
      person: personOf(user, `等级：${level_name || '--'}`),
      status: is_out ? { text: '已脱离', tone: 'over' } : undefined,
      lines: { 贡献业绩: `+${perform || 0}` },
    }),
  }),
)

import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { withQuery } from '@/utils/page/withQuery'
import { cardRightsApi } from '../api'

/** The sub cards that were given away of a held card, and what has become of them. */
export default withQuery({ id: 0, isSub: '0' }, ({ id, isSub }) =>
  defineLedger({
    title: '赠送记录',
    list: isSub === '0' ? cardRightsApi.getTransferLog : cardRightsApi.getTransferSubLog,
    query: { id },
    limit: 10,
    tabs: [
      { name: '全部' },
      { name: '已使用', query: { use_status: 1 } },
      { name: '未使用', query: { use_status: 2 } },
    ],
    row: ({ id: subId, is_use, user, created_at }) => ({
      title: `子卡ID：${subId || '-'}`,
      status: is_use ? { text: '已使用', tone: 'over' } : { text: '未使用', tone: 'good' },
      lines: { 持有用户: user && (user.nickname ?? ''), 赠送时间: handleTime(created_at) },
    }),
  }),
)

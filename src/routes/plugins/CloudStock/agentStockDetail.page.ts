import { stockAgentApi } from '@/editions/cloudStock/agentApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'

/** The goods that one of the agents below holds. */
export default withQuery({ user_id: 0 }, ({ user_id }) =>
  defineLedger({
    title: '代理库存明细',
    head: (_, { user, level_name, total_stock_num }) => ({
      person: personOf(user ?? {}, level_name),
      figures: [{ title: '总库存数量', value: total_stock_num }],
    }),
    list: stockAgentApi.stock,
    query: { user_id },
    limit: 10,
    row: ({ goods_name, cover_pic, num }) => ({ goods: [{ goods_name, pic_url: cover_pic, num }] }),
  }),
)

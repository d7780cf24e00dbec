import { personOf } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { defineMarketClients } from './markets'

export default defineMarketClients({
  title: '业绩统计',
  total: { title: '直推渠道总业绩' },
  row: ({ user, achievement, ...client }) => ({
    person: personOf({ ...client, avatar_url: user?.avatar_url }),
    lines: { 当前业绩: achievement ?? 0 },
    actions: [
      {
        name: '业绩明细',
        opens: formatAddress({ route: './performance_details', query: { user_id: client.id } }),
      },
    ],
  }),
})

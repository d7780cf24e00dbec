import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { bossApi } from './api'

/** How a shareholder's cap of extra dividends came about. */
export default withQuery({ id: 0 }, ({ id }) =>
  defineLedger({
    title: '股东管理',
    info: bossApi.getUserData,
    head: ({ level_name, extra_limit_price }) => ({
      person: oneself(level_name || '--', `额外分红上限：${extra_limit_price ?? ''}`),
    }),
    list: bossApi.getBonusList,
    query: { id },
    limit: 5,
    row: (change, { money_change_type_map: names = {} }) => ({
      icon: change.type === 0 ? 'friends-o' : 'orders-o',
      title: `${names[change.type] ?? ''} (额外分红来源)`,
      figures: [
        { title: '变动前上限', value: change.old_money || 0 },
        { title: '收入/支出', value: `${change.money || 0} ${Number(change.money) < 0 ? '↓' : '↑'}` },
        { title: '变动后上限', value: change.after_money || 0 },
      ],
      actions: [
        {
          name: '查看详情',
          opens: `/plugins/partner/${change.type === 0 ? 'userDetail' : 'userOrderDetail'}?id=${change.id}`,
        },
      ],
    }),
  }),
)

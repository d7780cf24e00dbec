import type { QueryOf } from '@/utils/server/contract'
import { earningsApi, type CommissionLogRow } from './earningsApi'
import { ledgerTimeFilter } from './ledgerTimeFilter'

const states = ['全部', '未结算', '已结算', '已到账', '已退款']

/** What orders have brought: with `showsShop` also in which shop. */
export const commissionLog = (
  about: Pick<QueryOf<typeof earningsApi.log>, 'type' | 'store_id' | 'agent_id'>,
  showsShop: boolean,
) => ({
  tabs: states.map((name, index) => ({ name, query: { commission_status: index - 1 } })),
  filters: () => [ledgerTimeFilter()],
  caption: '明细',
  list: earningsApi.log,
  query: about,
  limit: 10,
  emptyText: '暂无数据~',
  row: (order: CommissionLogRow) => ({
    lines: {
      小店名称: showsShop ? (order.store_name ?? '') : undefined,
      用户昵称: order.user?.nickname,
      商品名称: order.goods_name,
      获取佣金: order.money,
      下单时间: order.created_at,
      结算状态: order.commission_status_text,
    },
  }),
})

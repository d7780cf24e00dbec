import { defineLedger } from '@/modules/ledger/defineLedger'
import type { QueryOf } from '@/utils/server/contract'
import { pensionApi } from './api'
import { ledgerTimeFilter } from './ledgerTimeFilter'

/** Lists take a `total` for the number of their rows. */
async function log(query: QueryOf<typeof pensionApi.log>) {
  const { list, total } = await pensionApi.log(query)
  return { list, sums: total }
}

export default defineLedger({
  title: '养老金',
  head: (_, { sums }) => ({
    person: false,
    figures: [
      { title: '未结算', value: sums?.no_settle },
      { title: '待确认', value: sums?.no_send },
      { title: '已确认', value: sums?.is_send },
    ],
  }),
  tabs: [
    { name: '全部', query: { type: '' } },
    { name: '未结算', query: { type: 'no_settle' } },
    { name: '待打款', query: { type: 'is_settle' } },
    { name: '已打款', query: { type: 'is_entry' } },
    { name: '已退款', query: { type: 'cancel' } },
  ],
  filters: () => [ledgerTimeFilter()],
  caption: '明细',
  list: log,
  limit: 10,
  emptyText: '暂无数据~',
  row: (reward) => ({
    lines: {
      用户昵称: reward.user?.nickname,
      商品名称: reward.goods_name,
      获取养老金: reward.money,
      下单时间: reward.created_at,
      结算状态: reward.settle_status_text,
    },
  }),
})

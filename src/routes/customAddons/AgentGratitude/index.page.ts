import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { agentGratitudeApi, IncomeFilter } from './api'

export default defineLedger({
  title: '感恩收入',
  info: async () => (await agentGratitudeApi.info()) ?? {},
  infoFirst: true,
  gate: ({ code, data }) =>
    code === 0 && !data?.is_enable ? { content: '暂无权限', showCancel: false } : undefined,
  head: ({ settled_money, unsettled_money, total_money }) => ({
    person: oneself(),
    figures: [
      incomeTile('已结算', settled_money),
      incomeTile('未结算', unsettled_money),
      incomeTile('累计收入', total_money),
    ],
  }),
  tabs: [
    { name: '全部', query: { type: IncomeFilter.all } },
    { name: '已结算', query: { type: IncomeFilter.settled } },
    { name: '未结算', query: { type: IncomeFilter.unsettled } },
  ],
  list: agentGratitudeApi.incomes,
  row: ({ user, created_at, goods_name, goods_price, money, order_no, award_name }) => ({
    person: user ? { ...personOf(user), id: user.id ?? '' } : undefined,
    time: user && `下单时间：${handleTime(created_at)}`,
    lines: {
      商品名称: goods_name || '-',
      商品金额: `${goods_price || 0}元`,
      订单收入: `${money || 0}元`,
      订单编号: order_no ?? '',
      收入类型: award_name ?? '',
    },
  }),
})

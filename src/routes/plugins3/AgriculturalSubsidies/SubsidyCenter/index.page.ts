import { incomeTile } from '@/modules/ledger/defineIncomeCentre'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { withUnit } from '@/modules/records/recordParts'
import { subsidyApi } from './api'

export default defineLedger({
  title: '补贴中心',
  info: subsidyApi.summary,
  head: ({ total_subsidy, paid_subsidy, unpaid_subsidy }) => ({
    figures: [
      incomeTile('累计补贴', total_subsidy, 0),
      incomeTile('已发放', paid_subsidy, 1),
      incomeTile('待发放', unpaid_subsidy, 2),
    ],
  }),
  tabs: [{ query: {} }, { query: { status: 1 } }, { query: { status: 0 } }],
  list: subsidyApi.subsidies,
  limit: 10,
  emptyText: '暂无补贴',
  row: (subsidy) => ({
    title: `订单编号：${subsidy.order_no ?? ''}`,
    status: { text: subsidy.status_text },
    goods: subsidy.goods,
    lines: {
      商品金额: withUnit(subsidy.goods_price),
      补贴比例: withUnit(subsidy.subsidy_ratio, '%'),
      补贴金额: { text: withUnit(subsidy.subsidy_money), tone: 'good' },
      下单时间: subsidy.created_at,
    },
  }),
})

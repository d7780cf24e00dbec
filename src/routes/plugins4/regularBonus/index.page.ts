import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { accountFigure, interestTip, withUnit } from '@/modules/records/recordParts'
import { regularBonusApi, returnedWhole } from './api'

export default defineIncomeCentre({
  title: '定期分红',
  info: regularBonusApi.info,
  infoFirst: true,
  whenOff: 'notice',
  marks: (info) => [interestTip(info)],
  tiles: ({ accounts = [] }) => accounts.map((account, tab) => ({ ...accountFigure(account), tab })),
  tabs: ({ accounts = [] }) => accounts.map(({ type }) => ({ query: { type } })),
  caption: '结算记录',
  list: regularBonusApi.settlements,
  limit: 10,
  filters: ({ sources = [] }) => [
    {
      kind: 'choice',
      title: '佣金类型',
      placeholder: '佣金类型',
      options: [
        { name: '全部类型', query: {} },
        ...sources.map(({ type, text }) => ({ name: text, query: { source: type } })),
      ],
    },
  ],
  row: ({ settlement_status, settlement_status_text, commissionInfo, ...bonus }) => ({
    title: `订单编号：${bonus.order_no ?? ''}`,
    status: {
      text: settlement_status_text,
      tone: settlement_status === returnedWhole ? 'over' : 'bad',
    },
    lines: {
      商品名称: bonus.goods_name,
      商品金额: withUnit(bonus.order_amount),
      佣金类型: bonus.source_text,
      返佣总金额: withUnit(commissionInfo?.total_commission),
      已返金额: withUnit(commissionInfo?.unfreeze_commission),
      待返金额: withUnit(commissionInfo?.freeze_commission),
    },
  }),
})

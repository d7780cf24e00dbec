import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { interestTip } from '@/modules/records/recordParts'
import { weightPerformanceApi } from './api'
import { weightRecord } from './weightRecord'

export default defineIncomeCentre({
  title: '加权业绩',
  info: weightPerformanceApi.centre,
  infoFirst: true,
  marks: (info) => [interestTip(info)],
  rights: 'WeightPerformance',
  tiles: ({ accountList = [] }) =>
    accountList.map(({ text, price }, tab) => ({ title: text, value: price, tab })),
  tabs: ({ accountList = [] }) => accountList.map(({ type }) => ({ query: { status: type } })),
  keepsFilters: true,
  caption: '结算记录',
  filters: ({ award_list = [] }) => [
    {
      kind: 'choice',
      title: '奖励类型',
      placeholder: '奖励类型 请选择',
      options: [
        { name: '全部类型', query: {} },
        ...award_list.map(({ label, value }) => ({ name: label, query: { award_type: value } })),
      ],
    },
  ],
  list: weightPerformanceApi.records,
  limit: 10,
  row: weightRecord,
})

import { defineLedger } from '@/modules/ledger/defineLedger'
import { eightOutTwoApi, income } from './api'

export default defineLedger({
  title: '收益明细',
  filters: (_, { balance_type = [] }) => [
    { kind: 'month', query: (month) => ({ month }) },
    {
      kind: 'choice',
      title: '收益类型',
      placeholder: '类型',
      options: [
        { name: '全部类型', query: {} },
        ...balance_type.map(({ type, name }) => ({ name, query: { type } })),
      ],
    },
  ],
  list: eightOutTwoApi.earnings,
  limit: 10,
  emptyText: '',
  row: ({ created_at, type_text, desc, money_type, commission = 0 }) => ({
    title: created_at,
    amount:
      money_type === income
        ? { text: `+${commission}`, tone: 'good' }
        : { text: `-${commission}`, tone: 'bad' },
    lines: { 来源: type_text, 说明: desc },
  }),
})

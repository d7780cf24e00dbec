import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { told } from '@/utils/values/told'
import { scoreCardApi } from './api'

const validity = 1

export default defineLedger({
  title: '积分明细',
  info: scoreCardApi.summary,
  head: ({ num, used_num, failure_num }) => ({
    person: false,
    figures: [
      { title: '积分余额', value: num },
      { title: '累计消费积分', value: used_num },
      { title: '已失效积分', value: failure_num },
    ],
  }),
  filters: ({ from_type_list = [] }) => [
    { kind: 'month', query: (month) => ({ month }), info: (month) => ({ month }) },
    {
      kind: 'choice',
      title: '筛选类型',
      placeholder: '点击筛选类型',
      options: [
        { name: '全部类型', query: { from_type: '' as const } },
        ...from_type_list.map(({ name, type }) => ({ name, query: { from_type: type } })),
      ],
    },
  ],
  caption: ({ incomeTotal }) =>
    [told`收入：${incomeTotal?.add?.total_money}元`, told`支出：${incomeTotal?.sub?.total_money}元`]
      .filter(Boolean)
      .join('　'),
  list: scoreCardApi.list,
  row: (change) => ({
    title: `说明：${change.desc ?? ''}`,
    time: change.created_at,
    amount: signed(change.change_type, change.change_num),
    note:
      change.from_type === validity && change.start_at
        ? `有效期：${change.start_at}至${change.end_at ?? ''}`
        : undefined,
  }),
})

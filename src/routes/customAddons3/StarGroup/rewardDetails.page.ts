/*
 * Lists the awards that a member's groups have brought, with an optional period as the filter.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { starGroupApi } from './api'
import { goodsLine, starMoney } from './starMoney'

export default defineLedger({
  title: '奖励明细',
  list: starGroupApi.awards,
  query: { date: '' },
  filters: [
    {
      kind: 'range',
      placeholder: '开始日期 至 结束日期',
      // No start date gives an empty `date`, the same as the initial query, so clearing the range
      // lists everything again.
      query: ({ startDate, endDate }) => ({ date: startDate && `${startDate},${endDate}` }),
    },
  ],
  row: ({ title, goods, success_money, sub_money, money, success_date }) => ({
    title,
    goods: goods ? [goodsLine(goods)] : [],
    lines: {
      成团奖励: starMoney(success_money),
      扣除奖励: starMoney(sub_money),
      到账奖励: starMoney(money),
      成团时间: success_date,
    },
  }),
})

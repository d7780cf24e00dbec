import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountFigure, memberLine, oneself, personOf, settledStatus } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { groupedAmount } from '@/utils/values/money'
import { allowanceApi } from './api'

export default defineLedger({
  title: '辅导津贴',
  info: allowanceApi.summary,
  whenOff: 'notice',
  head({ user, user_id, level_name = '', last_commission, commission }) {
    const level = `辅导津贴等级：${level_name}`
    return {
      person: user ? personOf({ ...user, user_id }, level) : oneself(level),
      figures: [
        accountFigure({ text: '昨日津贴', price: last_commission, company: '元' }),
        accountFigure({ text: '累计津贴', price: commission, company: '元' }),
      ],
    }
  },
  tabs: [
    { name: '全部', query: { status: '' } },
    { name: '待结算', query: { status: 0 } },
    { name: '已结算', query: { status: 1 } },
  ],
  keepsFilters: false,
  filters: [
    {
      kind: 'range',
      placeholder: '选择起始时间 — 选择结束时间',
      query: ({ startDate, endDate }) => ({ start: startDate, end: endDate }),
    },
  ],
  list: allowanceApi.allowances,
  query: { start: '', end: '' },
  emptyText: '暂无数据',
  row: ({ rewardUser, status, commission = 0, product_time }) => ({
    title: '产生时间',
    time: handleTime(product_time),
    status: settledStatus(status === 1),
    amount: { text: `¥${groupedAmount(commission)}`, tone: settledStatus(status === 1).tone },
    lines: {
      提现用户: memberLine(rewardUser, (name, id) => `${name}(${id})`),
    },
  }),
})

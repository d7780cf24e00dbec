import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountFigure, memberLine, oneself, personOf } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { groupedAmount } from '@/utils/values/money'
import { allowanceApi } from './api'

const tones: Record<number, Tone> = { 0: 'waiting', 1: 'good' }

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
    status: { text: status === 1 ? '已结算' : '未结算', tone: tones[status] },
    amount: { text: `¥${groupedAmount(commission)}`, tone: tones[status] },
    lines: {
      提现用户: memberLine(rewardUser, (name, id) => `${name}(${id})`),
    },
  }),
})

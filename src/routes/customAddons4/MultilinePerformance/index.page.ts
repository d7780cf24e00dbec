import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import { noAmount } from '@/utils/values/money'
import { multilinePerformanceApi, type MonthFigures } from './api'

const monthFigures = (of: MonthFigures, missing: string | number = 0) => [
  { title: '本月业绩(元)', value: of.current_month_performance || missing },
  { title: '上月业绩(元)', value: of.last_month_performance || missing },
]

export default defineLedger({
  title: '本月业绩',
  info: multilinePerformanceApi.userData,
  whenOff: 'notice',
  head: (user) => ({ person: personOf({ user_id: '', ...user }) }),
  panel: (user) =>
    h(RecordPanel, {
      record: { title: '分享数据', figures: monthFigures(user, user.user_id ? 0 : noAmount) },
    }),
  tabs: ({ level_list = {} }) => [
    { name: '全部' },
    ...Object.entries(level_list).map(([level_id, name]) => ({ name, query: { level_id } })),
  ],
  filters: [
    {
      kind: 'search',
      placeholder: '请输入用户昵称/手机号',
      query: (keyword) => (keyword ? { keyword } : {}),
    },
  ],
  list: multilinePerformanceApi.referrals,
  limit: 10,
  key: ({ user_id }) => user_id,
  row: ({ user_id, avatar_url, nick_name, mobile, register_time, ...figures }) => ({
    person: personOf({ avatar_url, nickname: nick_name, user_id }, mobile, register_time),
    figures: monthFigures(figures),
  }),
})

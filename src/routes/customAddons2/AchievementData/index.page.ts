import type { DateRange } from '@/components/calendar'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { exactAdd } from '@/utils/values/exact'
import { achievementDataApi } from './api'
import { cutDecimal } from './cutDecimal'

const always = { start: '', end: '' }
const between = ({ startDate, endDate }: DateRange) => ({ start: startDate, end: endDate })

export default defineLedger({
  title: '业绩数据',
  info: (range: Partial<typeof always>) => achievementDataApi.getUserData({ ...always, ...range }),
  whenOff: 'notice',
  head: ({ person_achievement, team_achievement, small_area_achievement }) => ({
    figures: [
      { title: '总业绩', value: cutDecimal(exactAdd(person_achievement || 0, team_achievement || 0)) },
      { title: '个人业绩', value: person_achievement || 0 },
      { title: '渠道业绩', value: team_achievement || 0 },
      { title: '其它业绩', value: small_area_achievement || 0 },
    ],
  }),
  filters: [{ kind: 'range', placeholder: '选择起始时间 - 选择结束时间', query: between, info: between }],
  caption: '业绩分布',
  list: achievementDataApi.getCapitalList,
  query: always,
  limit: 5,
  row: ({ user, total_achievement }) => ({
    person: personOf(user),
    lines: { 会员等级: user ? user.level_name || '--' : '', 总业绩: total_achievement || 0 },
  }),
})
